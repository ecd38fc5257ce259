/*
 * Runs a banner across the battle: Build makes the object once and leaves it inactive, and Play
 * resets it, slides its words through an opening band and switches it off again.
 */
namespace Trovanites.Game;

/// Announces the boss across the battle.
sealed class BossMessage : Component
{
    const float Away = 1200, In = 0.25f, Stay = 1.1f;

    RectTransform band = null!, words = null!;

    public void Play()
    {
        // A run that is still going must end here, or its completion would switch the object off
        // in the middle of the new one. A full run takes 0.25 + 1.1 + 0.25 = 1.6 seconds.
        Tweens.Kill(this);
        GameObject.SetActive(true);
        band.LocalScale = new(1, 0, 1);
        words.AnchoredPosition = new(Away, 0);
        Tweens.Sequence().Unscaled().Id(this).Append(band.ScaleYTo(1, In)).Join(words.AnchorXTo(0, In).Ease(Ease.OutQuart)).Interval(Stay)
            .Append(words.AnchorXTo(-Away, In).Ease(Ease.InQuart)).Join(band.ScaleYTo(0, In)).OnComplete(() => GameObject.SetActive(false));
    }

    public static BossMessage Build(Transform parent)
    {
        var root = parent.Group("Boss message", 0, 330);
        var message = root.GameObject.Add<BossMessage>();
        message.band = root.Picture("reveal/band", 0, 0, 1080, 190).Rectangle;
        message.band.Get<Image>()!.KeepsAspect = false;
        message.words = root.Group("Words");
        message.words.Picture("icons/boss", -230, 0, 120, 120);
        message.words.Label(Language.Get("UI_BOSS", "game"), 50, 0, 92, Palette.Gold);
        root.GameObject.SetActive(false);
        return message;
    }
}
