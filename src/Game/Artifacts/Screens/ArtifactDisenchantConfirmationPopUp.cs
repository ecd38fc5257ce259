/*
 * Asks before a relic is sold, showing the souls that come back and the price in gems. SetData
 * fills in both for the relic in PopUpData. Yes checks the gems, sends the sale through
 * ArtifactsManager and, once it has succeeded, tells the opener through OnYesClicked and closes.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game;

/// A relic goes for gems, and its souls come back.
public sealed class ArtifactDisenchantConfirmationPopUp : PopUp<Artifact>
{
    Image artifactIcon = null!;
    Text disenchantCostText = null!;
    internal PriceButton yesButton = null!;

    /// When it has gone.
    public Action? OnYesClicked;

    /// <summary>
    /// Worked out at each reading from the present number of relics and the level, so the check in
    /// Yes_OnClick doesn't rest on an old price.
    /// </summary>
    long disenchantCost => FormulaCalculations.CalculateArtifactDisenchantCost(ArtifactsManager.Instance.ArtifactsCount, PopUpData.Level);

    protected override void OnStart()
    {
        base.OnStart();
        yesButton.OnClick += Yes_OnClick;
    }

    public override void SetData(Artifact popUpData)
    {
        base.SetData(popUpData);
        artifactIcon.Sprite = popUpData.Icon;
        // One less than are owned now, because the last purchase was priced before it counted:
        // with five owned, the fifth cost the price for four. The sum is only shown here; what is
        // paid out comes with the server's answer.
        long souls = FormulaCalculations.CalculateSellArtifactSoulsRegained(popUpData.SoulsUsed,
            FormulaCalculations.CalculateArtifactDiscoverCost(ArtifactsManager.Instance.ArtifactsCount - 1));
        Util.SetTextWithSprite(disenchantCostText, Util.SpriteType.Souls, "x" + NumberUtils.ToGameDisplayString(souls));
        yesButton.Show(Util.SpriteType.Gem, disenchantCost.ToString());
    }

    void Yes_OnClick()
    {
        // Without enough gems nothing is sent.
        if (!NotEnoughGemPoUp.CanPay(disenchantCost)) return;
        this.Ask(done => ArtifactsManager.Instance.SellArtifact(PopUpData, done), _ =>
        {
            AudioManager.Instance.PlayAudio(AudioItem.UI_RELIC_DISENCHANT);
            // The opener hears of it before this window closes itself.
            OnYesClicked.Raise();
            CloseThePop();
        });
    }

    public static ArtifactDisenchantConfirmationPopUp Build() => PopUpFrame.Small<ArtifactDisenchantConfirmationPopUp>(Language.Get("UI_ARTIFACT_SELL_TITLE", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -264);
        pop.artifactIcon = pop.Panel.Place(-200, -420, 200, 200);
        pop.disenchantCostText = pop.Panel.Amount(Util.SpriteType.Souls, "", -60, -420, TextKind.Title, width: 420);
        pop.Panel.Label(Language.Get("UI_ARTIFACT_SELL_DESC", "game"), 0, -570, TextKind.Words, Palette.Soft, width: 720, height: 90);
        pop.yesButton = pop.Panel.PriceButton(Language.Get("UI_ARTIFACT_SELL", "game"), Util.SpriteType.Gem, "", 0, -700, 480, 150);
    }, 830);
}
