namespace Trovanites.Game;

/// Costs something. While the price is out of reach it is grey, and a tap may tell why.
public sealed class PriceButton : AlertImageButton
{
    public Text Words { get; internal set; } = null!;
    public Text Price { get; internal set; } = null!;

    public void Show(Util.SpriteType currency, string price, bool isAffordable = true)
    {
        Util.SetTextWithSprite(Price, currency, price);
        isDear = currency != Util.SpriteType.Gold;
        IsEnabled = isAffordable;
    }
}
