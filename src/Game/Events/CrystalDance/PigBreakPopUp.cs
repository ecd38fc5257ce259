/*
 * Plays a timed scene of 4.5 seconds in which a hammer cracks and then breaks a pig, and pays the
 * gems of the offer. ReadyThePop makes the promise payGems; OpenThePop starts the sequence, which
 * calls Crack, Break and at last CloseThePop. Break, CloseThePop and TerminatePop each call
 * payGems, so this adds up only if a promise pays a single time.
 */
namespace Trovanites.Game;

/// A hammer breaks the bought pig, and its gems burst out. Who doesn't wait for them has them all the same.
public sealed partial class PigBreakPopUp : PopUp
{
    const int MostPieces = 50, SprayRadius = 600;
    const float HammerUp = 40;

    Action payGems = null!;
    Sequence? sequence;

    /// The server has booked them with the purchase.
    internal static long Gems => ShopManager.Instance.FindItem(EVENT_GEMDANCE_OFFER_PRODUCT_ID)!.Contents.HiddenGems;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // Gems is read when the promise is kept, not here, and Break reads it again to subtract
        // it. The product must stay in the shop with the same amount until then.
        payGems = Pending.Promise(static () => PlayerManager.Instance.AddGem(Gems));
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        foreach (var hidden in (GameObject[])[breakEffect, lightEffect, .. pigHitObjects]) hidden.SetActive(false);
        hammer.AnchoredPosition = new(0, HammerUp);
        gemText.Alpha = 0;
        // Times are seconds from the start. The hammer swings back at 0.5, strikes from 0.8 to 1
        // and meets Crack at 1; it lifts at 2, strikes from 2.6 to 2.7, and Break falls at 2.65,
        // within the blow. Move a blow and its callback together. The id lets Tweens.Kill(pig)
        // stop the whole sequence.
        sequence = Tweens.Sequence().Id(pig)
            .Insert(0, hammer.AnchorYTo(0, 0.2f))
            .Insert(0, pig.AnchorYTo(40, 0.1f)).Insert(0.1f, pig.AnchorYTo(0, 0.1f))
            .Insert(0.2f, pig.ShakeAnchor(0.8f, new(-2, -2), 10, 40))
            .CallAt(0.5f, static () => AudioManager.Instance.PlayAudio(AudioItem.SFX_EVENT_CRYSTAL_PIG_HIT))
            .Insert(0.5f, hammer.LocalRotateTo(-20, 0.3f)).Insert(0.8f, hammer.LocalRotateTo(20, 0.2f).Ease(Ease.OutSine))
            .CallAt(1, Crack)
            .Insert(1, pig.ShakeAnchor(2, new(-15, -15), 30, 40)).Insert(1, hammer.LocalRotateTo(0, 0.3f))
            .Insert(2, hammer.LocalRotateTo(-60, 0.5f).Ease(Ease.OutSine)).Insert(2, hammer.AnchorTo(new(70, 120), 0.5f).Ease(Ease.OutSine))
            .CallAt(2.5f, static () => AudioManager.Instance.PlayAudio(AudioItem.SFX_CRYSTAL_CRACK_BURST))
            .Insert(2.6f, hammer.LocalRotateTo(80, 0.1f).Ease(Ease.OutCubic)).Insert(2.6f, hammer.AnchorTo(Vector2.Zero, 0.1f).Ease(Ease.OutCubic))
            .CallAt(2.65f, Break)
            .Insert(2.7f, hammerIcon.FadeTo(0, 0.3f)).Insert(2.7f, gemText.FadeTo(1, 0.3f))
            .CallAt(4.5f, CloseThePop);
    }

    void Crack()
    {
        lightEffect.SetActive(true);
        foreach (var crack in pigHitObjects) crack.SetActive(true);
    }

    void Break()
    {
        foreach (var gone in (GameObject[])[pig.GameObject, starEffect, lightEffect]) gone.SetActive(false);
        breakEffect.SetActive(true);
        // From now on each piece pays its share.
        payGems();
        // The promise has given the full sum, so it is taken off again before the pieces bring it:
        // with 500 gems, +500, -500, then 500 spread over the pieces. Without this line they would
        // count twice.
        PlayerManager.Instance.AddGem(-Gems);
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(
            CurrencyManager.CurrencyType.Gem, Gems, MostPieces, pig.Position, pig.Position, SprayRadius, gemCounter, isUI: true, unscaledTime: true, 0);
    }

    public override void CloseThePop()
    {
        // While isAnimating holds, the call neither closes nor pays, and the promise stays open
        // for a later call.
        if (isAnimating) return;
        base.CloseThePop();
        sequence?.Kill();
        Tweens.Kill(pig);
        payGems();
    }

    public override void TerminatePop()
    {
        // Doesn't wait for isAnimating as CloseThePop does, so the promise is kept even when the
        // window goes in the middle of the scene.
        Tweens.Kill(pig);
        payGems();
        base.TerminatePop();
    }
}
