namespace Trovanites.Game;

partial class OfferPopUp<T>
{
    const float ButtonY = 128, CountdownY = 266;

    /// Light behind the goods; below them the time left and the price. What is sold is laid out by `add`, above the lowest 300.
    protected static TOffer Offer<TOffer>(string title, float height, Color light, Action<TOffer> add, bool countsInCapitals = false) where TOffer : OfferPopUp<T>, new() =>
        PopUpFrame.Create<TOffer>(title, 940, height, pop =>
    {
        pop.Panel.Glow("reveal/rays", 0, PopUpFrame.ContentY - 270, 800, 620).Color = light.WithAlpha(0.5f);
        pop.countdown = OfferCountdown.Build(pop.Panel, 0, CountdownY - height, countsInCapitals);
        var buy = pop.Panel.TextButton("", 0, ButtonY - height, 620, 140, "price");
        (pop.buyButton, pop.priceText) = (buy, buy.LabelOf());
        add(pop);
        pop.vipPointReward = VipPointReward.Build(buy.Transform, 230, 78, 0);
    });
}
