/*
 * Plays the awakening of a charm and raises OnAnimateDone when its effect should take hold.
 * OpenThePop picks the show by perkType: gold shakes and bursts in place, while kill and buff send
 * the picture to an icon in the battle through JumpTo and Arrive. Each show reaches Done and then
 * CloseThePop. Openers subscribe after PopUpManager.Show has returned, so Done must not run while
 * the pop-up is still opening.
 */
namespace Trovanites.Game;

/// The moment in which a charm awakes. One that acts in the battle jumps to its place there.
public sealed partial class ActivatePerkPopUp : PopUp<ActivatePerkPopUp.Data>
{
    /// Without a perk it is the Empress. `popUpPerkPos` is where the picture was before.
    public readonly record struct Data(Perk? perk, PerkType perkType, Vector2 popUpPerkPos);

    const float ShakeTime = 0.2f, ShakeAngle = 1, Faster = 0.6f, Harder = 2.2f, GoldBursts = 0.5f, GoldFades = 0.3f;
    const float RattleAngle = 10, RattleTime = 0.025f, KillJumps = 0.7f, KillFlash = 0.15f;
    const float BuffFades = 1.1f, BuffJumps = 1.4f;
    const float JumpHeight = 300, JumpTime = 0.4f, HopHeight = 50, HopTime = 0.3f, HopPause = 0.15f;
    const int Rattles = 5, LightQuake = 4, HeavyQuake = 5;

    bool isDone;

    /// It acts now.
    public event Action? OnAnimateDone;

    static GameViewManager View => GameViewManager.Instance;

    public ActivatePerkPopUp() => (popUpMethod, appearAudio, isCancellable) = (PopUpMethod.DIRECT, AudioItem.NONE, false);

    public override void OpenThePop()
    {
        base.OpenThePop();
        Show();
        switch (PopUpData.perkType)
        {
            case PerkType.Gold: PlayGoldPerkAnimation(); break;
            case PerkType.Kill: PlayKillPerkAnimation(); break;
            default: PlayBuffPerkAnimation(); break;
        }
    }

    void Done()
    {
        // Both the show and TerminatePop come through here; the flag keeps subscribers from being
        // called twice.
        if (isDone) return;
        isDone = true;
        OnAnimateDone.Raise();
    }

    /// What cuts the show short doesn't take what was paid for.
    public override void TerminatePop()
    {
        // Must come before the base ends the pop-up, so that subscribers get their call even if
        // the show hasn't reached Done.
        Done();
        base.TerminatePop();
    }

    void PlayGoldPerkAnimation()
    {
        Shake(ShakeTime, ShakeAngle);
        // Both fades start at 0.1 s and last 0.4 s, so they are full at 0.5 s, just when the burst
        // comes.
        perkFlashImage.FadeTo(0.5f, 0.4f).Delay(0.1f).Unscaled().Id(this);
        glowImage.FadeTo(1, 0.4f).Delay(0.1f).Unscaled().Id(this);
        Tweens.AfterReal(GoldBursts, () =>
        {
            // Shake restarts itself without end and has to be killed here. Its tweens carry pivot
            // as their id, so the fades with the id of the pop-up aren't touched.
            Tweens.Kill(pivot);
            pivot.GameObject.SetActive(false);
            Burst();
            View.Strike(HeavyQuake);
            Done();
            popBlackBg!.FadeTo(0, GoldFades).Unscaled().OnComplete(CloseThePop);
        }).Id(this);
    }

    /// <summary>
    /// Each round is shorter and wider than the last: 0.2 s and 1 degree become 0.12 s and 2.2,
    /// then 0.072 s and 4.84. A round is two swings, so the rounds add up towards 0.6 s, and
    /// GoldBursts has to come before that.
    /// </summary>
    void Shake(float duration, float angle)
    {
        (duration, angle) = (duration * Faster, angle * Harder);
        float from = pivot.LocalEuler.Z;
        Tweens.Sequence().Unscaled().Id(pivot).Append(pivot.LocalRotateTo(from + angle, duration))
            .Append(pivot.LocalRotateTo(from - angle, duration)).OnComplete(() => Shake(duration, angle));
    }

    void PlayKillPerkAnimation()
    {
        // One rattle is four turns of 0.025 s; five make 0.5 s, so the picture is still again
        // before it jumps at 0.7 s.
        Tweens.Sequence().Unscaled().Id(this).Append(pivot.LocalRotateTo(RattleAngle, RattleTime)).Append(pivot.LocalRotateTo(0, RattleTime))
            .Append(pivot.LocalRotateTo(-RattleAngle, RattleTime)).Append(pivot.LocalRotateTo(0, RattleTime)).Loops(Rattles);
        glowImage.FadeTo(1, 0.4f).Delay(0.1f).Unscaled().Id(this);
        Tweens.AfterReal(KillJumps, () => JumpTo(View.killPerk).Append(View.killPerkGlow.FadeTo(0.9f, KillFlash)).Join(View.killPerkFlash.FadeTo(0.9f, KillFlash)).OnComplete(Hunt)).Id(this);
    }

    void Hunt()
    {
        View.killPerkParticleEffect.Play();
        View.killPerk.GameObject.SetActive(false);
        View.Strike(HeavyQuake);
        View.ShowWhiteOverlay(0).OnComplete(() => View.HideWhiteOverlay(GoldFades));
        Done();
        CloseThePop();
    }

    void PlayBuffPerkAnimation()
    {
        perkImage.Transform.PunchScale(new(0.1f), 0.4f, 1, 0).Ease(Ease.OutCubic).Unscaled().Id(this);
        buffGlowEffect.Play();
        glowImage.FadeTo(1, 0.2f).Unscaled().Id(this);
        // Starts at 1.1 s and takes 0.3 s, so the glow is gone when the jump begins at 1.4 s.
        glowImage.FadeTo(0, 0.3f).Delay(BuffFades).Unscaled().Id(this);
        var icon = PopUpData.perk is { } perk ? perk.InGamePerk! : View.empressPerk;
        Tweens.AfterReal(BuffJumps, () => JumpTo(icon).OnComplete(() =>
        {
            foreach (var other in AllIcons) ReplayInGamePerk(other);
            CloseThePop();
        })).Id(this);
    }

    /// The picture becomes the one in the battle.
    Sequence JumpTo(PerkInGame icon)
    {
        // The picture shrinks to the icon's size in flight: an icon half as large gives 0.5.
        float size = icon.Size / PictureSize;
        buffGlowEffect.Stop();
        return Tweens.Sequence().Unscaled().Id(this).Append(PerkInGame.Squash(pivot, 0.1f)).Append(pivot.ScaleTo(1, 0.1f))
            .Append(pivot.Jump(OrbsRailUIView.OnCanvas(icon.Home), JumpHeight, 1, JumpTime)).Join(pivot.ScaleTo(size, JumpTime)).Call(() => Arrive(icon))
            .Append(PerkInGame.Squash(icon.PerkPivot, PerkInGame.SquashTime)).Append(icon.PerkPivot.ScaleTo(1, PerkInGame.ReleaseTime));
    }

    void Arrive(PerkInGame icon)
    {
        HideBlackBg();
        pivot.GameObject.SetActive(false);
        // The kill charm isn't done on landing. Its glow and flash start from 0 here, the sequence
        // fades them to 0.9, and then Hunt calls Done.
        if (icon == View.killPerk)
        {
            View.killPerkGlow.SetAlpha(0);
            View.killPerkFlash.SetAlpha(0);
            icon.GameObject.SetActive(true);
            return;
        }
        Done();
        icon.PlayParticleEffect();
        View.Strike(LightQuake);
        View.BlessHeroes(ColorOf(PopUpData.perkType));
        // The landing icon is left out because JumpTo squashes and releases it itself.
        foreach (var other in AllIcons) if (other != icon) PauseInGamePerk(other);
    }

    static IEnumerable<PerkInGame> AllIcons => View.perkInGames.Append(View.empressPerk);
    static bool IsAtHome(PerkInGame icon) => icon is { GameObject.ActiveSelf: true, IsDeactivating: false };

    /// Those that are there make room.
    static void PauseInGamePerk(PerkInGame icon)
    {
        if (!IsAtHome(icon)) return;
        icon.StopEffect();
        PerkInGame.Squash(icon.PerkPivot, PerkInGame.SquashTime).Id(icon.PerkPivot);
    }

    static void ReplayInGamePerk(PerkInGame icon)
    {
        if (!IsAtHome(icon)) return;
        var pivot = icon.PerkPivot;
        // Hop and turn start together with the release. The effect plays again after 0.3 s and a
        // pause of 0.15 s, so at 0.45 s unless the release takes longer.
        Tweens.Sequence().Id(pivot).Append(pivot.ScaleTo(1, PerkInGame.ReleaseTime))
            .Insert(0, pivot.LocalJump(Vector3.Zero, HopHeight, 1, HopTime)).Insert(0, pivot.LocalRotateTo(0, HopTime))
            .Interval(HopPause).OnComplete(icon.PlayEffect);
    }
}
