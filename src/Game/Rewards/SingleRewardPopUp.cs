/*
 * Shows one granted reward as a single item with a title, a subtitle and a look that fits its
 * kind. `SetData` lets the base class take the data first, then picks the look through
 * `UpdateSetting`, and last hands the reward to `rewardItem` and writes the subtitle. The kind
 * comes from `Data`, while the rune, pet or mask itself comes from the records in
 * `shopReturnData`.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

public sealed class SingleRewardPopUp : RewardReveal<SingleRewardPopUp.Data>
{
    /// `amount`: of what is counted. `Mask` takes its look from the mask's rarity.
    public sealed record Data(SingleRewardType rewardType, ShopReturnData shopReturnData, int amount = 1, string? titleText = null);

    SingleRewardItem rewardItem => rewardItems[0];
    /// What is opened next drops from its height.
    public Transform LegendaryMaskContainer => rewardItem.Transform;

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        titleText.Value = popUpData.titleText ?? Language.Get("UI_POPUP_SINGLE_REWARD_TITLE", "game");
        var (type, given) = (popUpData.rewardType, popUpData.shopReturnData);
        // A plain `Mask` without a granted record has no rarity to go by and gets `None`; other
        // kinds, `LegendaryMask` included, pass through unchanged.
        UpdateSetting(type switch
        {
            SingleRewardType.Mask when given.newMasksWithId is [var first, ..] => RewardLook.OfMask(first.rarity),
            SingleRewardType.Mask => SingleRewardType.None,
            _ => type,
        });
        // Of a list of records just the first is shown. When the grant lacks what the kind calls
        // for, no case matches, and nothing is assigned to the item or the subtitle here.
        switch (type)
        {
            case SingleRewardType.Rune when given.newRunesWithId is [var record, ..]:
                // Made for display; it does not join the manager's runes.
                var rune = RunesManager.GetNewRuneData(record);
                rewardItem.AssignReward(type, rune: rune);
                smallTitleText.Value = Util.InsertSprite(Util.SpriteType.Star) + Text("RUNE", rune.Level);
                break;
            case SingleRewardType.Pet when given.newPetsWithId is [var pet, ..]:
                rewardItem.AssignReward(type, pet: pet);
                smallTitleText.Value = Text("PET");
                break;
            // Compares the enum's numbers, so a kind declared between `Mask` and `LegendaryMask`
            // is treated as a mask too.
            case >= SingleRewardType.Mask and <= SingleRewardType.LegendaryMask when given.newMasksWithId is [var record, ..]:
                var mask = new MaskData(record);
                rewardItem.AssignReward(type, mask: mask);
                // The language keys say COMMON where the enum says Normal: such a mask asks for
                // `UI_POPUP_SINGLE_REWARD_HERO_COMMON_MASK_SUBTITLE`.
                string rarity = mask.Rarity == RarityType.Normal ? "COMMON" : mask.Rarity.ToString().ToUpperInvariant();
                smallTitleText.Value = Text($"HERO_{rarity}_MASK", mask.Hero!.HeroSettings.NameNonCaps);
                break;
            case SingleRewardType.LegendaryMaskContainer:
                rewardItem.AssignReward(type, popUpData.amount);
                smallTitleText.Value = Text("LEGENDARY_MASK_CONTAINER");
                break;
            case SingleRewardType.Gem when given.gemsQuantity > 0:
                rewardItem.AssignReward(type, popUpData.amount);
                smallTitleText.Value = Language.Get("UI_GEM_CAP", "game");
                break;
            case SingleRewardType.Dust when given.maskDustQuantity > 0:
                rewardItem.AssignReward(type, popUpData.amount);
                smallTitleText.Value = Language.Get("UI_DUST_CAP", "game");
                break;
        }
    }

    static string Text(string kind, params object[] values) => Language.Format($"UI_POPUP_SINGLE_REWARD_{kind}_SUBTITLE", "game", values);

    public static SingleRewardPopUp Build() => Build<SingleRewardPopUp>(1, 1.5f);
}
