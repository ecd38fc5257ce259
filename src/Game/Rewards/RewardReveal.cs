/*
 * Plays the reveal of a large reward and answers taps on it. A pop-up calls `UpdateSetting` to
 * choose the look, `ReadyThePop` hides the parts, and `OpenThePop` runs one timeline that calls
 * `Appear` at the height of the flash. Until `isRevealing` falls, taps are ignored; after that
 * `UpdateInfo` opens one bubble at a time, with `selectedReward` remembering whose it is.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// Light gathers, a flash, and there it is, under a title in its colour. The player has it already.
public abstract partial class RewardReveal<T> : PopUp<T>
{
    const float BubbleOverlap = 30, FlashTime = 0.2f;

    SingleRewardItem? selectedReward;

    /// Taps tell nothing yet.
    protected bool isRevealing { get; private set; } = true;
    protected override bool IsArriving => isRevealing || base.IsArriving;
    /// <summary>
    /// Kept by `UpdateSetting` for `Appear`, which takes the sound from it.
    /// </summary>
    protected SingleRewardType look { get; private set; }
    /// How far the title grows before it settles.
    protected float TitleSwing { get; init; } = 1;
    /// <summary>
    /// Moves only the flash and `Appear`; the other times in `OpenThePop` are fixed. With 0.6 the
    /// screen is white at 0.6 + 0.2 = 0.8, just when `item` starts to grow.
    /// </summary>
    protected float FlashAt { get; init; } = 0.6f;

    protected RewardReveal() => (isCancellable, appearAudio) = (false, AudioItem.UI_REWARD_GET);

    /// `glowScale`: beyond the look's own.
    protected void UpdateSetting(SingleRewardType type, float glowScale = 1)
    {
        look = type;
        var setting = RewardLook.Of(type);
        var pale = Color.Lerp(setting.Color, Color.White, 0.6f);
        (titleText.GradientTop, titleText.GradientBottom, smallTitleText.Color) = (Color.White, setting.Color, pale);
        // The two scales multiply: a legendary mask at 1.3 with `glowScale` 2 glows at 2.6.
        foreach (var tile in rewardItems) tile.UpdateGlowImages(setting.Color, setting.GlowScale * glowScale);
        gathering.Settings = ParticleSettings.Load(setting.Gathering);
        gathering.StartColor = flashEffect.StartColor = fireFliesEffect.StartColor = pale;
        spotLight.Color = pale.WithAlpha(0.5f);
        halo.Color = setting.Color.WithAlpha(0.7f);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        closeButton!.Hidden().Transform.LocalScale = Vector3.Zero;
        effects.SetActive(false);
        foreach (var part in (ReadOnlySpan<Transform>)[item, halo.Transform, titleText.Transform, smallTitleText.Transform, .. rewardItems.Select(static t => t.Transform)])
            part.LocalScale = Vector3.Zero;
        foreach (var tile in rewardItems) tile.ItemOnClick += UpdateInfo;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        gathering.Play();
        // With `FlashAt` at 0.6: halo from 0, flash at 0.6, `Appear` at 0.8, title at 0.9, taps
        // from 1.2, button at 2.2. Only when it has fully grown, at 2.4, may the pop-up be
        // cancelled.
        Tweens.Sequence().Unscaled().Id(this).Append(halo.Transform.ScaleTo(1, 0.8f).Ease(Ease.InQuad))
            .CallAt(FlashAt, () => flashEffect.Play()).Insert(FlashAt, flashBg.FadeTo(1, FlashTime))
            .CallAt(FlashAt + FlashTime, Appear).Insert(FlashAt + FlashTime, flashBg.FadeTo(0, FlashTime)).Insert(0.8f, item.ScaleTo(1, 0.1f))
            .CallAt(0.9f, () => effects.SetActive(true)).Insert(0.9f, titleText.Transform.ScaleTo(TitleSwing, 0.2f)).Insert(1.1f, titleText.Transform.ScaleTo(1, 0.1f))
            .Insert(1, smallTitleText.Transform.ScaleTo(1, 0.2f))
            .CallAt(1.2f, () => isRevealing = false)
            .CallAt(2.2f, () => closeButton!.GameObject.SetActive(true)).Insert(2.2f, closeButton!.Transform.ScaleTo(1, 0.2f))
            .OnComplete(() => isCancellable = true);
    }

    protected virtual void Appear()
    {
        AudioManager.Instance.PlayAudio(RewardLook.Of(look).Sound);
        // `ReadyThePop` left the tiles at scale 0 and the bounce is what brings them to 1, so an
        // override that skips it must scale them itself.
        foreach (var tile in rewardItems) tile.BounceEffect();
    }

    void UpdateInfo(SingleRewardItem tile)
    {
        if (isRevealing)
        {
            Input.IgnoreClick();
            return;
        }
        // Read before `HideInfo`, which clears the selection. A second tap on the same tile thus
        // only closes its bubble.
        bool isSame = tile == selectedReward;
        HideInfo();
        if (isSame) return;
        // 330 / 2 - 30 = 135 above the tile's middle, a little inside its upper edge.
        var place = tile.Transform.ToWorld(new(0, SingleRewardItem.Size / 2 - BubbleOverlap, 0));
        if (tile.AssignedMaskData is { } mask)
        {
            maskInfo.PointAt(place);
            maskInfo.AssignMask(mask);
            maskInfo.Toggle(true);
        }
        else if (Details(tile) is var (text, size)) info.Show(place, text, size);
        else return;
        // Reached only when a bubble was opened, so `CloseOverlay` has nothing to close after a
        // tap on a tile without details.
        selectedReward = tile;
    }

    /// What the bubble says of anything but a mask, and how large it is.
    protected virtual (string Text, Vector2 Size)? Details(SingleRewardItem tile) => tile.AssignedRuneData is { } rune ? (rune.StatText, InfoBubble.Long) : null;

    public override Action? CloseOverlay => selectedReward != null ? HideInfo : null;

    void HideInfo()
    {
        selectedReward = null;
        maskInfo.Toggle(false);
        info.Toggle(false);
    }
}
