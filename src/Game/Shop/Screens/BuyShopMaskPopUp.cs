/*
 * Shows a mask deal with the look of its rarity, its base stat, the number of random stats and,
 * for legendary masks, the bonus. The base class calls ShowDeal from SetData, when Build has
 * already made the texts.
 */
namespace Trovanites.Game;

public sealed class BuyShopMaskPopUp : BuyShopDailyItemPopUp<ShopManager.MaskShopItem>
{
    Text baseStatText = null!, randomStatText = null!, legendaryStatDesc = null!;

    protected override string AnalyticsName => "Mask:" + Deal.MaskData.rarity;

    protected override void ShowDeal()
    {
        var mask = Deal.Preview;
        // The rarity's setting gives the light's colour and size and the number of random stats,
        // so each rarity on sale needs one.
        var look = UIManager.GetMaskRaritySetting(mask.Rarity)!;
        this.SetRarity(mask.Rarity);
        TitleText!.Value = Deal.Name;
        iconImage.Sprite = mask.UiIconSprite;
        kindText.Value = $"{mask.Hero!.Name} {mask.RarityText}";
        Light(look.color, look.glowEffectScale);
        Util.SetTextWithSprite(baseStatText, Util.SpriteType.AttackHealthStat, mask.BaseStatDisplayAmount);
        randomStatText.Value = Language.Format("UI_RANDOMSTAT_FORMAT", "mask", look.randomStatAmount);
        bool isLegendary = mask.Rarity == RarityType.Legendary;
        // Switched both ways, so the line also goes away for lower rarities. Their bonus text is
        // never asked for, since the next step runs for legendary masks only.
        legendaryStatDesc.GameObject.SetActive(isLegendary);
        if (isLegendary) legendaryStatDesc.Value = mask.GetBonusText(MaskData.SKILL_LINE);
    }

    public static BuyShopMaskPopUp Build() => Build<BuyShopMaskPopUp>(1060, static pop =>
    {
        pop.baseStatText = pop.Panel.Amount(Util.SpriteType.AttackHealthStat, "", 0, DetailsY, TextKind.Heading, TextAlign.Center, 700);
        pop.randomStatText = pop.Panel.Label("", 0, DetailsY - 70, TextKind.Words, Palette.Soft, width: 700);
        pop.legendaryStatDesc = pop.Panel.Label("", 0, DetailsY - 150, TextKind.Words, Palette.Of(RarityType.Legendary), width: 760, height: 100);
    });
}
