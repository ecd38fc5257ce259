/*
 * Shows a slot prize as a sprite with an optional arrow. Build makes the picture and its arrow;
 * the Show methods then turn a slot type or a hero into a sprite and pass it to the one that sets
 * both.
 */
namespace Trovanites.Game;

/// What stands for a prize of the slot machines: on reels, tiles and among the totals. Buffs bear an arrow.
sealed class PrizePicture : Component
{
    Image picture = null!;
    GameObject arrow = null!;

    public void Show(Sprite? sprite, bool isBuff = false)
    {
        picture.Sprite = sprite;
        arrow.SetActive(isBuff);
    }

    public void ShowHero(HeroSettings hero) => Show(Art.Sprite("portraits/" + hero.Key), true);

    public void Show(SlotType type)
    {
        // Relies on Buff1 to Buff4 being consecutive: Buff3 gives place 2, the third hero. If the
        // team has nobody there, a random hero's portrait stands in.
        if (type is >= SlotType.Buff1 and <= SlotType.Buff4) ShowHero(HeroAt(type - SlotType.Buff1) ?? AnyHero);
        else if (NameOf(type) is { } name) Show(Art.Sprite(name), type is SlotType.AllBuff or SlotType.GoldBuff or SlotType.AttackHpBuff);
    }

    /// <summary>
    /// Null when the place lies beyond the team.
    /// </summary>
    public static HeroSettings? HeroAt(int place) => HeroesManager.Instance.Heroes.ElementAtOrDefault(place)?.HeroSettings;
    static HeroSettings AnyHero => Content.Heroes[EffectRandom.Range(0, Content.Heroes.Length)];

    /// Null for buffs of one hero.
    public static string? NameOf(SlotType type) => type switch
    {
        SlotType.Gem => "icons/gem",
        SlotType.Rune => "icons/rune-blue-hexagon",
        SlotType.Mask => "icons/new-mask",
        SlotType.Perk => "tabs/charms",
        SlotType.Arcana => "icons/soul",
        SlotType.AllBuff => "icons/all-heroes",
        SlotType.Empty => "slots/empty",
        SlotType.EventCurrency => "icons/event",
        SlotType.EventCurrencyMedium => "slots/currency-medium",
        SlotType.EventCurrencyBig => "slots/currency-big",
        SlotType.Gold or SlotType.GoldBuff => "icons/gold",
        SlotType.AttackHpBuff => "icons/attack-health",
        _ => null,
    };

    public static PrizePicture Build(Transform parent, float x, float y, float size)
    {
        var place = parent.Group("Prize", x, y, size, size).GameObject.Add<PrizePicture>();
        place.picture = place.Transform.Place(0, 0, size, size);
        // Offsets and size are shares of the prize's size: at 100 the arrow is 46 wide, 33 right
        // of the middle.
        place.arrow = place.Transform.Picture("icons/up", size * 0.33f, size * -0.31f, size * 0.46f, size * 0.46f).GameObject;
        return place;
    }
}
