/*
 * Shows the reward that a claimed gift link has brought, always in the first reward slot.
 * `ReadyThePop` takes it from the data that `DeeplinkManager` still holds, so that data must not
 * be cleared before it has run.
 */
using static Trovanites.Game.SingleRewardItem;

namespace Trovanites.Game;

/// What a link has brought.
public sealed class DeeplinkGiftPopUp : RewardReveal<object?>
{
    public Transform LegendaryMaskContainer => rewardItems[0].Transform;

    public DeeplinkGiftPopUp() => FlashAt = 0.7f;

    public override void ReadyThePop()
    {
        var given = DeeplinkManager.Instance.GetDeeplinkData<DeeplinkManager.DeeplinkGiftData>()?.giftShopReturnData;
        // The first match wins: 50 gems with 20 dust show only the gems. Without held data `given`
        // is null, and the last arm gives None, 0 and an empty name.
        var (type, amount, name) = given switch
        {
            { gemsQuantity: > 0 } => (SingleRewardType.Gem, (int)given.gemsQuantity, "UI_GEM_CAP"),
            { maskDustQuantity: > 0 } => (SingleRewardType.Dust, (int)given.maskDustQuantity, "UI_DUST_CAP"),
            { tokenQuantity: > 0 } => (SingleRewardType.Token, given.tokenQuantity, "UI_TOKEN_CAP"),
            _ => (SingleRewardType.None, 0, ""),
        };
        UpdateSetting(type);
        rewardItems[0].AssignReward(type, amount);
        titleText.Value = Language.Get("UI_POPUP_DEEPLINK_GIFT_TITLE", "game");
        smallTitleText.Value = name == "" ? "" : Language.Get(name, "game");
        base.ReadyThePop();
    }

    public static DeeplinkGiftPopUp Build() => Build<DeeplinkGiftPopUp>(1, 1.5f);
}
