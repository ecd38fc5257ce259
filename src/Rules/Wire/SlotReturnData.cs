namespace Trovanites.Rules;

/// One spin, decided before the reels turn. A jackpot has its whole reward at the first reel.
public sealed class SlotReturnData
{
    public SlotType[] slotTypeList = [];
    public bool isJackpot;
    public ShopReturnData? returnData;
    public SlotRewardReturnData[] rewardDataList = [];
}
