namespace Trovanites.Game;

/// Any record of granted goods, without a chest.
public sealed class ClaimEventRewardPopUp : RewardPages<ClaimEventRewardPopUp.Data>
{
    public sealed record Data(ShopReturnData returnData);

    public ClaimEventRewardPopUp() => (TITLE_GAP, CountsBelowPets) = (40, true);

    public override void OpenThePop()
    {
        base.OpenThePop();
        OpenBand(() => Show(PopUpData.returnData));
    }

    public static ClaimEventRewardPopUp Build() => Build<ClaimEventRewardPopUp>();
}
