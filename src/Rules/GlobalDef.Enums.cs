/*
 * Enums for windows, gods, elements, mask sets and effect targets, nested in GlobalDef. Their
 * values follow from position, so a new order changes the numbers.
 */
namespace Trovanites.Rules;

public static partial class GlobalDef
{
    public enum PopUpCartType { ButtonPopUp, LaunchGamePopUp, Shop }
    public enum PopInsertType { QUEUE, IMMEDIATE, RIGHT_AFTER_THIS }
    public enum PopUpMethod { DIRECT, SCALE, SLIDE_UP }
    public enum Status { NONE, LEVELUP, UPGRADE, UNLOCK, CHOSEN }
    public enum GodType { DESTRUCTION, WEALTH, HEALTH, LUCK }
    /// <summary>
    /// Neutral is 0 and so the default of an unset field.
    /// </summary>
    public enum Element { Neutral, Ice, Electric, Fire }
    /// <summary>
    /// Legend members repeat the order of the Epic ones, ten higher: AllMaskFireEpic is 7,
    /// AllMaskFireLegend 17.
    /// </summary>
    public enum MaskSetBonus
    {
        AllMaskEpic, MaskAllElementEpic1, MaskAllElementEpic2, MaskAllElementEpic3, MaskAllElementEpic4, MaskAllElementEpic5,
        AllMaskNeutralEpic, AllMaskFireEpic, AllMaskIceEpic, AllMaskElectricEpic, AllMaskLegend, MaskAllElementLegend1, MaskAllElementLegend2,
        MaskAllElementLegend3, MaskAllElementLegend4, MaskAllElementLegend5, AllMaskNeutralLegend, AllMaskFireLegend, AllMaskIceLegend,
        AllMaskElectricLegend,
    }
    public enum TargetCharacter
    {
        None, AllHeroesBody, AllHeroesGround, AllMonstersBody, AllMonstersGround, AllMonstersHead, OrbBar, UltiOrb, Fairy, AboveOrbBar,
        TeamBurstBar,
    }
}
