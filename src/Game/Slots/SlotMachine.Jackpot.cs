/*
 * Plays the jackpot's show on one unscaled sequence, whose steps are placed by absolute seconds.
 * PresentJackpot builds it, and its callbacks crash the beams, reveal the panel behind the flash
 * and at last offer the button. HideJackpot clears the panel on collecting, while LeaveIcon keeps
 * a picture of the prize in its place for the flight. The tweens here carry the machine's id, so
 * OnDestroyed ends them together.
 */
namespace Trovanites.Game;

partial class SlotMachine
{
    const float BeamsStart = 200, BeamsWide = 300, CrashAt = 1.3f, FlashAt = 1.6f, OpaqueAt = 2.1f, ClearAt = 2.6f, IconAt = 3.6f, JackpotVeil = 0.7f;

    /// Light gathers on both sides and crashes together; out of the flash comes one large prize.
    void PresentJackpot(SlotType type, AudioItem sound)
    {
        // Empty is drawn as gold, and a type without a picture as a star.
        jackpotRain.Settings = ParticleSettings.Load("slot-jackpot-rain") with { Pictures = [PrizePicture.NameOf(type == SlotType.Empty ? SlotType.Gold : type) ?? "icons/star"] };
        AudioManager.Instance.PlayAudio(sound);
        HideVeil();
        jackpotRays.GameObject.SetActive(false);
        flashBg.Color = Color.White.WithAlpha(0);
        var show = Tweens.Sequence().Unscaled().Id(this).Append(rewardOverlay.FadeTo(JackpotVeil, 1).Ease(Ease.InSine));
        foreach (var (beam, side) in jackpotBeams.Zip([-1, 1]))
        {
            beam.GameObject.SetActive(true);
            beam.Transform.LocalPosition = new(side * BeamsStart, 0, 0);
            beam.Transform.LocalScale = new(0, 1, 1);
            // Each beam widens for 1 s at 200, draws back to 300 by 1.2 and reaches the centre at
            // 1.3, which is CrashAt. Change these times together.
            show.Insert(0, beam.Transform.ScaleTo(1, 1)).Insert(1, beam.Transform.LocalMoveXTo(side * BeamsWide, 0.2f)).Insert(1.2f, beam.Transform.LocalMoveXTo(0, 0.1f).Ease(Ease.InCubic));
        }
        // The flash is fully white at 2.1, which hides the switch to the panel. The button appears
        // at 3.6 and takes clicks only once it has grown, at 3.9.
        show.CallAt(CrashAt, Crash).Insert(CrashAt, cabinet.ShakePosition(0.5f, new(34), 24))
            .Insert(FlashAt, flashBg.FadeTo(1, OpaqueAt - FlashAt)).CallAt(OpaqueAt, ShowJackpot).Insert(OpaqueAt, flashBg.FadeTo(0, ClearAt - OpaqueAt))
            .CallAt(IconAt, OfferJackpot).Insert(IconAt, resultButton.Transform.ScaleTo(1, 0.3f)).OnComplete(() => resultButton.IsEnabled = true);
    }

    void Crash()
    {
        foreach (var burst in jackpotBursts) burst.Play();
    }

    void ShowJackpot()
    {
        foreach (var beam in jackpotBeams) beam.GameObject.SetActive(false);
        jackpotRays.GameObject.SetActive(true);
        jackpotResultPanel.SetActive(true);
        jackpotTitle.Transform.LocalScale = Vector3.Zero;
        jackpotTitle.Transform.ScaleTo(1, 0.5f).Ease(Ease.OutElastic).Unscaled().Id(this);
        foreach (var tile in (ReadOnlySpan<SlotRewardDisplayItem>)[jackpotResult, .. jackpotPerkResults]) if (tile.GameObject.ActiveSelf) tile.BounceEffect();
        jackpotRain.Play();
    }

    void OfferJackpot() => resultButton.GameObject.SetActive(true);

    void HideJackpot()
    {
        jackpotResultPanel.SetActive(false);
        jackpotRays.GameObject.SetActive(false);
        // The veil lies outside the panel, so switching the panel off does not remove it.
        rewardOverlay.Color = rewardOverlay.Color.WithAlpha(0);
        jackpotRain.Stop();
    }

    public Transform StartIcon => startIcon.Transform;

    /// Where the prize stood it waits until it flies off: at once, or piece by piece.
    public void LeaveIcon(SlotType type, float stays = 0.4f)
    {
        startIcon.Show(type);
        startIcon.GameObject.SetActive(true);
        Tweens.AfterReal(stays, () => startIcon.GameObject.SetActive(false)).Id(this);
    }

    /// Up to six tiles in two rows.
    public void PlacePerks(int count)
    {
        const float Near = 175, Far = 350, Row = 300;
        float[] places = count switch
        {
            2 => [-Near, Near],
            3 => [-Far, 0, Far],
            4 => [-Far, 0, Far, 0],
            5 => [-Far, 0, Far, -Near, Near],
            6 => [-Far, 0, Far, -Far, 0, Far],
            _ => [0],
        };
        float raised = count > 3 ? Row / 2 : 0;
        // With 5 tiles the rows are raised by 150: tiles 0 to 2 stand at 60 + 150 = 210, tiles 3
        // and 4 at -90. The division is whole-numbered and gives the row.
        foreach (var (i, x) in places.Index()) jackpotPerkResults[i].Rectangle.AnchoredPosition = new(x, JackpotY + raised - i / 3 * Row);
    }
}
