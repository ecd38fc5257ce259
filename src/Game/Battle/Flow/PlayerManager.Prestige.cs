namespace Trovanites.Game;

partial class PlayerManager
{
    /// Takes what the shown results will bring off the balances.
    public void HidePrestigeSlotDatas(bool hideItems) { }
    public void HideIapSlotDatas() { }
}
