/*
 * A card with a talent's name, description and select button, opened and closed by tweens. `Build`
 * leaves it hidden; `Show` sets the words, then `Open` unfolds it and `Close` folds it up and
 * hides it. The tweens carry the caller's `owner` as their id, so that the caller can finish them
 * together with its own.
 */
namespace Trovanites.Game;

/// The card that offers a talent: it unfolds sideways, then upwards, then fills.
public sealed class GodTalentUnlockInfo : Component
{
    const float Width = 262, Height = 236, Step = 0.2f, Thin = 0.05f;

    Text unlockTalentNameText = null!, unlockTalentText = null!;
    internal ImageButton selectButton = null!;

    public void Show(string name, string description) => (unlockTalentNameText.Value, unlockTalentText.Value) = (name, description);

    public void Open(object owner)
    {
        GameObject.SetActive(true);
        // Starts as a flat line without width. The texts and the button are reset too, since an
        // earlier opening left them fully visible.
        Transform.LocalScale = new(0, Thin, 1);
        selectButton.Transform.LocalScale = Vector3.Zero;
        unlockTalentNameText.Color = unlockTalentNameText.Color.WithAlpha(0);
        unlockTalentText.Color = unlockTalentText.Color.WithAlpha(0);
        // Four steps of 0.2 seconds: width, height, both texts together, then the button, 0.8 in
        // all. Unscaled, so it runs even while game time stands still.
        Tweens.Sequence().Unscaled().Id(owner).Append(Transform.ScaleXTo(1, Step)).Append(Transform.ScaleYTo(1, Step))
            .Append(unlockTalentNameText.FadeTo(1, Step)).Join(unlockTalentText.FadeTo(1, Step)).Append(selectButton.Transform.ScaleTo(1, Step));
    }

    /// <summary>
    /// Height first, then width, the reverse of opening. The card is deactivated only at the end,
    /// after 0.4 seconds.
    /// </summary>
    public void Close(object owner) =>
        Tweens.Sequence().Unscaled().Id(owner).Append(Transform.ScaleYTo(Thin, Step)).Append(Transform.ScaleXTo(0, Step)).OnComplete(() => GameObject.SetActive(false));

    /// `side`: -1 grows to the left of `x`, 1 to the right.
    public static GodTalentUnlockInfo Build(Transform tree, int side, float x, float y, Action chosen)
    {
        var card = tree.Picture("kit/panel", x, y, Width, Height);
        // The pivot is the edge that stays put while the width grows: the right one for side -1,
        // the left one for side 1.
        card.Rectangle.Pivot = new(side < 0 ? 1 : 0, 0.5f);
        var info = card.GameObject.Add<GodTalentUnlockInfo>();
        info.unlockTalentNameText = card.Transform.Label("", 0, 82, TextKind.Label, Palette.Gold, width: Width - 30);
        info.unlockTalentText = card.Transform.Label("", 0, 12, 28, width: Width - 34, height: 104);
        info.selectButton = card.Transform.TextButton(Language.Get("UI_SELECT", "game"), 0, -74, Width - 50, 74).Dear();
        info.selectButton.enabledAudio = AudioItem.NONE;
        info.selectButton.OnClick += chosen;
        return info.Hidden();
    }
}
