/*
 * Builds the buff icon's objects and names the picture for each kind of buff. UpdateItem looks the
 * picture up through PictureOf and relies on the fields that Build sets.
 */
namespace Trovanites.Game;

partial class BuffIconItem
{
    public static readonly Template<BuffIconItem> Template = new("battle/buff-icon", Build);

    /// <summary>
    /// A buff and its debuff share one picture; the arrow that UpdateItem shows tells them apart. A
    /// type without a line of its own, such as Marked, gets "marked".
    /// </summary>
    static string PictureOf(IconType type) => type switch
    {
        IconType.Damage or IconType.DamageDebuff => "attack",
        IconType.Speed or IconType.SpeedDebuff => "speed",
        IconType.Armor or IconType.DefenseDebuff => "armor",
        IconType.Dodge => "dodge",
        IconType.Critical => "critical",
        IconType.CritDamage => "critical-damage",
        IconType.Heal => "health",
        IconType.Gold => "gold",
        IconType.Taunt => "taunt",
        IconType.OrbDamage => "orb-damage",
        IconType.Deflect => "deflect",
        IconType.Blind => "blind",
        IconType.Burn => "element-fire",
        IconType.Frost => "element-ice",
        IconType.Static => "element-electric",
        IconType.Stun => "stun",
        _ => "marked",
    };

    static BuffIconItem Build()
    {
        var item = new GameObject("Buff").Add<BuffIconItem>();
        // Has no sprite until the first UpdateItem. The arrow and the number get depths of their
        // own, -0.1 and -0.2.
        item.icon = item.Transform.WorldPicture(null, size: new(44));
        item.debuffArrow = item.Transform.WorldPicture("icons/down", new(-14, -10, -0.1f), new(24)).GameObject;
        item.numTxt = new GameObject("Number", item.Transform).Add<Text>();
        (item.numTxt.Size, item.numTxt.Layer) = (26, SortingLayer.Characters);
        item.numTxt.Transform.LocalPosition = new(15, -12, -0.2f);
        return item;
    }
}
