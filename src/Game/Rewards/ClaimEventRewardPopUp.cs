/*
 * Shows the goods of a ShopReturnData straight away, with no chest to open first. OpenThePop has
 * the band unfold through OpenBand, whose callback fades in the rays behind it and hands the
 * record to Show.
 */
namespace Trovanites.Game;

/// Any record of granted goods, without a chest.
public sealed class ClaimEventRewardPopUp : RewardPages<ClaimEventRewardPopUp.Data>
{
    public sealed record Data(ShopReturnData returnData);

    const float RaysSize = 1500, RaysAlpha = 0.22f, RaysTime = 0.6f;

    Image rays = null!;

    public ClaimEventRewardPopUp() => (TITLE_GAP, CountsBelowPets, appearAudio) = (40, true, AudioItem.SFX_REWARD_GET);

    public override void OpenThePop()
    {
        base.OpenThePop();
        OpenBand(() =>
        {
            rays.FadeTo(RaysAlpha, RaysTime).Unscaled().Id(this);
            Show(PopUpData.returnData);
        });
    }

    public static ClaimEventRewardPopUp Build() => Build<ClaimEventRewardPopUp>(static pop =>
    {
        pop.rays = pop.popMain.Picture("reveal/rays", 0, RoomY, RaysSize, RaysSize).Turning(60);
        // Starts fully transparent, because OpenThePop only ever fades the rays up to RaysAlpha.
        pop.rays.Color = Color.Hex("#FFE9B0").WithAlpha(0);
    });
}
