/*
 * Builds the boss announcement's objects and hands them to the fields that its playing code
 * animates. Particles hang on the root and all that is read on the Words group, so the words can
 * shrink away while the particles die out.
 */
namespace Trovanites.Game;

partial class BossMessageEffect
{
    const float AboveHeads = 590, PictureSize = 190;
    /// Where the word goes once he stands.
    static readonly Vector3 BesidePicture = new(70, 26, 0);

    public static BossMessageEffect Build(Transform parent) => Templates.Build(() =>
    {
        var root = parent.Group("Boss message", 0, AboveHeads);
        var message = root.GameObject.Add<BossMessageEffect>();
        message.fightBossEffect = root.Effect("boss-fight", playsWhenShown: true);
        var words = root.Group("Words");
        message.bossTextObject = words.GameObject;
        // The cloth is made twice: this copy swells and fades as the ripple, the next one keeps
        // still.
        message.bossRippleImage = words.Picture("reveal/boss-cloth");
        words.Picture("reveal/boss-cloth");
        message.bossPicture = words.Picture("icons/boss", -270, 6, PictureSize, PictureSize);
        // Both labels share this group, so the flash stays on the gold when the word moves aside.
        message.word = words.Group("Word");
        message.word.Label(Language.Get("UI_BOSS", "game"), 0, 0, 92, Palette.Gold);
        // A flash of light that fades over the gold.
        message.bossTextImage = message.word.Label(Language.Get("UI_BOSS", "game"), 0, 0, 92);
        message.bossTextImage.Style = TextStyle.Plain;
        message.bossNameText = words.Label("", 70, -52, 46);
        root.GameObject.SetActive(false);
        return message;
    });
}
