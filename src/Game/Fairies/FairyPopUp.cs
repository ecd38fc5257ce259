/*
 * Shows one fairy's bonus and has it granted once the offer is accepted. The base class handles
 * the buttons, the video and retries; this class supplies the names, the request to the server and
 * the way of closing.
 */
namespace Trovanites.Game;

/// Gold, gems or a boost.
public sealed partial class FairyPopUp : FairyOffer<FairyPopUp.Data>
{
    public readonly record struct Data(Fairy.Type fairy, FairyBonus bonus);

    /// So that what flies off is seen leaving its box.
    const float BuffLeaves = 0.15f;

    /// <summary>
    /// Read once, so that the amount shown and the amount asked for agree even if the event ends
    /// meanwhile.
    /// </summary>
    readonly float times = FairyManager.EventMultiplier;

    protected override string AnalyticsName => "Koi:" + PopUpData.bonus;
    protected override string Placement => FairyManager.PlacementOf(PopUpData.fairy);
    bool IsBuff => PopUpData.bonus is FairyBonus.Skill_OrbSpeed or FairyBonus.Skill_UltiCharge or FairyBonus.Modifier_GoldenMonster;

    public override void SetData(Data popUpData)
    {
        // Comes first, as both updates read `PopUpData`.
        base.SetData(popUpData);
        UpdateFairyName();
        UpdateDescription();
    }

    protected override void Give(Action<ServerManager.PlayerActionResult> callback) =>
        FairyManager.Instance.GiveFairyBonus(PopUpData.bonus, caughtAt, times, IsBuff ? CentreIconPosition : FairyImagePosition, callback);

    /// <summary>
    /// A buff waits 0.15 seconds of real time before closing; gold and gems close at once.
    /// </summary>
    protected override void Leave()
    {
        if (IsBuff) Tweens.AfterReal(BuffLeaves, CloseThePop).Id(this);
        else CloseThePop();
    }
}
