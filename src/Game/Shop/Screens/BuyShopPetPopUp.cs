/*
 * Shows a pet deal as growth from the player's present level to the one after the purchase.
 * ShowDeal works out both levels and uses them for the skill's description and, through
 * PassiveGrowth, for the passive stat. The deal's level is a number of levels to add, not a level
 * to reach.
 */
namespace Trovanites.Game;

/// Tells how much stronger the pet would become.
public sealed class BuyShopPetPopUp : BuyShopDailyItemPopUp<ShopManager.PetShopItem>
{
    static readonly Color increasedValueColor = Palette.Good;

    Image skillIconImage = null!;
    Text descriptionText = null!, statText = null!;

    /// <summary>
    /// A video deal leaves the pet's key out: two levels give "Wisp:2", while for gems the key
    /// stands between "Wisp" and the 2.
    /// </summary>
    protected override string AnalyticsName => PopUpData.isAdItem ? $"Wisp:{Deal.PetData.level}" : $"Wisp{Deal.Settings.StringTableKey}{Deal.PetData.level}";

    protected override void ShowDeal()
    {
        var pet = Deal.Settings;
        TitleText!.Value = Deal.Name;
        iconImage.Sprite = pet.Sprite;
        kindText.Value = $"x{Deal.PetData.level}";
        Light(Palette.Of(pet.StatType));
        skillIconImage.Sprite = pet.OrbSprite;
        // A pet the player doesn't have counts as level 0. Owned at level 3, a deal of 2 leads
        // from 3 to 5; not owned, from 0 to 2.
        int level = PetsManager.Instance.AllPets.GetValueOrDefault(pet.Id)?.Level ?? 0, next = level + Deal.PetData.level;
        descriptionText.Value = pet.NewSkill.GrowthDescription(pet.SkillFormat, level, next, increasedValueColor);
        Util.SetTextWithSprite(statText, UIManager.GetStatSetting(pet.Passive)!.statIconType, PassiveGrowth(pet, level, next));
    }

    static string PassiveGrowth(PetSettings pet, int level, int next)
    {
        float AmountAt(int level) => FormulaCalculations.CalculatePetPassiveStatAmount(pet.BaseAmount, level) * Pet.BonusFactor;
        float now = AmountAt(level), more = AmountAt(next) - now;
        string Percent(float amount) => amount.ToString("0%");
        // At 10% now and 14% afterwards this gives "+10%(+4%)" with only the bracket coloured.
        // Below level 1 just the gain is shown, coloured as a whole.
        return level < 1 ? $"+{Percent(more)}".WrapWithColorTag(increasedValueColor) : $"+{Percent(now)}{$"(+{Percent(more)})".WrapWithColorTag(increasedValueColor)}";
    }

    public static BuyShopPetPopUp Build() => Build<BuyShopPetPopUp>(1040, static pop =>
    {
        pop.statText = pop.Panel.Amount(Util.SpriteType.AttackStat, "", 0, DetailsY, TextKind.Heading, TextAlign.Center, 700);
        pop.skillIconImage = pop.Panel.Place(-330, DetailsY - 115, 110, 110);
        pop.descriptionText = pop.Panel.Label("", -255, DetailsY - 115, TextKind.Words, align: TextAlign.Left, width: 620, height: 130);
    });
}
