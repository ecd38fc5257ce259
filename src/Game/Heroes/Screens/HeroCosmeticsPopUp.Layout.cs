/*
 * Builds the wardrobe window: the figure with its light and names, two tabs, and beneath them a
 * row of costume tiles and a row of mask tiles. Both rows take the same place, and the tab decides
 * which one is active. Build only creates the parts and stores them in fields; the other half of
 * the class fills them with a hero and listens to them.
 */
namespace Trovanites.Game;

partial class HeroCosmeticsPopUp
{
    const int Slots = 4;
    /// <summary>
    /// The glow, shadow, figure, effect and both name lines are placed from FeetY, so they move
    /// together. The badges follow TabsY, and the mask switch follows SlotsY.
    /// </summary>
    const float FeetY = -790, TabsY = -1080, SlotsY = -1250, SlotStep = 246;

    Image light = null!;
    Rig skeletonGraphic = null!;
    ParticleSystem dressEffect = null!;
    Text nameText = null!, seasonText = null!;
    internal TabBar tabs = null!;
    FloatEffect costumeNotification = null!, maskNotification = null!;
    GameObject costumePanel = null!, maskPanel = null!, costumeOverlay = null!, maskOverlay = null!;
    internal ToggleSwitch maskToggle = null!;
    internal CosmeticsItem[] costumeItems = [], maskMorphItems = [];

    public static HeroCosmeticsPopUp Build() => PopUpFrame.Create<HeroCosmeticsPopUp>(Language.Get("UI_COSTUMES", "game"), 1060, 1520, static pop =>
    {
        var panel = pop.Panel;
        pop.light = panel.Glow("effects/glow", 0, FeetY + 260, 900, 900);
        panel.Picture("effects/shadow", 0, FeetY, 360, 84);
        pop.skeletonGraphic = panel.Figure(0, FeetY, 1.45f);
        pop.dressEffect = panel.Effect("mask-enhance", 0, FeetY + 260);
        pop.nameText = panel.Label("", 0, FeetY - 70, TextKind.Name, Palette.Gold, width: 900);
        pop.seasonText = panel.Label("", 0, FeetY - 124, TextKind.Label, Palette.Soft, width: 900);
        pop.tabs = TabBar.Build(panel, 0, TabsY, 940, (Language.Get("UI_COSTUMES", "game"), Color.Hex("#8E45C8")), (Language.Get("UI_FESTIVE_MASKS", "game"), Color.Hex("#D98A1E")));
        (pop.costumeOverlay, pop.maskOverlay) = (Closed(pop.tabs.ButtonOf(CostumeTab)), Closed(pop.tabs.ButtonOf(MaskTab)));
        pop.costumeNotification = panel.BobbingBadge(-30, TabsY + 76, out _);
        pop.maskNotification = panel.BobbingBadge(440, TabsY + 76, out _);
        (pop.costumePanel, pop.costumeItems) = Row(panel, static hero => hero.HeroCostumeSkins.Length);
        (pop.maskPanel, pop.maskMorphItems) = Row(panel, static hero => hero.HeroCosmeticMaskSkins.Length);
        pop.maskPanel.Transform.Label(Language.Get("UI_MASK_SKIN_WEAR", "game"), -20, SlotsY - 190, TextKind.Words, align: TextAlign.Right, width: 300);
        pop.maskToggle = ToggleSwitch.Build(pop.maskPanel.Transform, 90, SlotsY - 190);
    });

    /// Enough hooks for each hero; more than `Slots` move closer together.
    static (GameObject, CosmeticsItem[]) Row(Transform panel, Func<HeroSettings, int> needed)
    {
        var row = panel.Group("Row");
        // Only this inner group is scaled. The mask label and switch are added to the outer row
        // and keep their size.
        var hooks = row.Group("Hooks", 0, SlotsY);
        // The row is sized for the hero who needs the most tiles, not for the one on show, so one
        // window can serve any of them.
        int count = Math.Max(Slots, Content.Heroes.Max(needed));
        // Scaling keeps the row's width: 6 tiles shrink to 4/6, so their step of 246 becomes 164,
        // and 6 * 164 = 4 * 246 = 984.
        hooks.LocalScale = new((float)Slots / count);
        return (row.GameObject, hooks.Line(count, 0, 0, SlotStep, CosmeticsItem.Build));
    }

    /// Nothing of this kind is owned.
    static GameObject Closed(BaseButton tab)
    {
        var cover = tab.Transform.Surface(Palette.Ink.WithAlpha(0.6f));
        cover.Rectangle.Fill();
        cover.Transform.Picture("kit/lock", -170, 0, 52, 52);
        return cover.GameObject;
    }
}
