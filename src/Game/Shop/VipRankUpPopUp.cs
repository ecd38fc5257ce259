namespace Trovanites.Game;

/// Tells what a new VIP level brings.
public partial class VipRankUpPopUp : PopUp<VipRankUpPopUp.Data>
{
    public readonly record struct Data(int previousLevel, int newLevel);
}
