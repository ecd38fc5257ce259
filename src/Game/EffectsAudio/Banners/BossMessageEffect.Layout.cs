/*
 * Builds the boss announcement under a given parent: a fight effect and a group of words with two
 * bands, an icon and a label. The root is switched off at the end, so the effect, which plays when
 * shown, waits until the message is activated.
 */
namespace Trovanites.Game;

partial class BossMessageEffect
{
    public static BossMessageEffect Build(Transform parent) => Templates.Build(() =>
    {
        var root = parent.Group("Boss message", 0, 330);
        var message = root.GameObject.Add<BossMessageEffect>();
        message.fightBossEffect = root.Effect("boss-fight", playsWhenShown: true);
        var words = root.Group("Words");
        message.bossTextObject = words.GameObject;
        // This band is 20 taller than the one laid after it, so its edge shows round the other.
        message.bossRippleImage = words.Picture("reveal/band", 0, 0, 900, 210);
        words.Picture("reveal/band", 0, 0, 900, 190).KeepsAspect = message.bossRippleImage.KeepsAspect = false;
        words.Picture("icons/boss", -190, 4, 150, 150);
        message.bossTextImage = words.Label(Language.Get("UI_BOSS", "game"), 60, 0, 104, Palette.Gold);
        root.GameObject.SetActive(false);
        return message;
    });
}
