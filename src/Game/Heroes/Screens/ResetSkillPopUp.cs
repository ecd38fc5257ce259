/*
 * Offers to take back a hero's spent talent points for gems, or for free when the cost is below 1.
 * SetData fills in the hero and must come before the price is read, since Cost depends on his
 * spent points. Accepting checks the gems, asks HeroesManager for the reset, then reports the
 * points through OnReset and closes.
 */
namespace Trovanites.Game;

/// Asks whether all talent points of a hero should come back.
public sealed class ResetSkillPopUp : PopUp<HeroData>
{
    Text talentPointAmountText = null!;
    internal PriceButton yesButton = null!;

    /// With the points that have come back.
    public Action<int>? OnReset;

    int Cost => FormulaCalculations.CalculateTalentResetCost(PopUpData.SpentPassiveSkillPoints, GlobalStatManager.Instance);

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += YesButton_OnClick;
        // The cost also depends on global stats, so it can change while the window is open.
        Follower.Attach(this, () => Cost, ShowPrice);
    }

    public override void SetData(HeroData popUpData)
    {
        base.SetData(popUpData);
        ShowPrice();
        Util.SetTextWithSprite(talentPointAmountText, Util.SpriteType.TalentPoint, popUpData.SpentPassiveSkillPoints.ToString());
        // With no points spent there is nothing to give back, so the button is off.
        yesButton.IsEnabled = popUpData.SpentPassiveSkillPoints > 0;
    }

    void ShowPrice()
    {
        if (Cost < 1) yesButton.Price.Value = Language.Get("UI_FREE", "game");
        else Util.SetTextWithSprite(yesButton.Price, Util.SpriteType.Gem, Cost.ToString());
    }

    void YesButton_OnClick()
    {
        if (!NotEnoughGemPoUp.CanPay(Cost)) return;
        // Kept before the request, because after the reset the hero's spent points no longer tell
        // how many came back.
        int points = PopUpData.SpentPassiveSkillPoints;
        this.Ask(done => HeroesManager.Instance.ResetTalents(PopUpData, done), _ =>
        {
            OnReset.Raise(points);
            CloseThePop();
        });
    }

    public static ResetSkillPopUp Build() => PopUpFrame.Small<ResetSkillPopUp>(Language.Get("UI_HERO_RESET_TITLE", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -272);
        pop.Panel.Label(Language.Get("UI_HERO_RESET_DESC", "game"), 0, -372, TextKind.Number, width: 720, height: 110);
        pop.talentPointAmountText = pop.Panel.Amount(Util.SpriteType.TalentPoint, "", 0, -472, TextKind.Heading, TextAlign.Center, 400);
        pop.yesButton = pop.Panel.PriceButton(Language.Get("UI_HERO_RESET", "game"), Util.SpriteType.Gem, "", 0, -600, 480, 150);
    }, 730);
}
