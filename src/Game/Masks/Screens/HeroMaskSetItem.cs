/*
 * Shows how far one hero's collection of one rarity has come and lets the player craft a missing
 * mask for dust. Init sets hero and rarity and must come first, since ShowSets and the sets'
 * lookup depend on them. Toggle opens and closes the row, building its lower part on first use. A
 * crafted mask passes from CraftButton_OnClick to ShowCrafted, which updates the numbers and
 * raises OnMaskCrafted; the mask then waits in craftedMask until the listener calls
 * PlayCraftEffect.
 */
namespace Trovanites.Game;

/// One hero's epic or legendary masks: which he has had, and, unfolded, all their sets and a way to carve what is missing.
public sealed partial class HeroMaskSetItem : Component
{
    public const int Sets = 10, AllMasks = 20;
    public const float ClosedHeight = 360, OpenHeight = 984;
    const float FoldDelay = 0.2f, FoldTime = 0.2f, SlideTime = 0.1f, SlideWay = 90;

    /// <summary>
    /// Slots 0 and 6 to 9 stay null until the row is first opened, hence the null checks in the
    /// loops.
    /// </summary>
    readonly MaskSetItem?[] maskSetItems = new MaskSetItem?[Sets];
    /// <summary>
    /// The price last shown; the same number goes to CraftMask.
    /// </summary>
    int craftCost;
    /// Waits for its show.
    MaskData? craftedMask;

    public HeroData AssignedData { get; private set; } = null!;
    public bool IsLegend { get; private set; }
    public bool HasExtended { get; private set; }
    /// By the player's hand.
    public event Action<HeroMaskSetItem>? OnExtended;
    public event Action<HeroMaskSetItem, MaskSetItem>? OnTipsButtonClicked;
    public event Action<HeroMaskSetItem, MaskData>? OnMaskCrafted;

    /// All looks, each look, then fire, ice, lightning and no element.
    public static GlobalDef.MaskSetBonus TypeOf(int index, bool isLegend) =>
        (isLegend ? GlobalDef.MaskSetBonus.AllMaskLegend : GlobalDef.MaskSetBonus.AllMaskEpic) + (index < 6 ? index : index == Sets - 1 ? 6 : index + 1);

    /// <summary>
    /// TypeOf adds an offset to the first set of the rarity: 0 to 5 stay as they are, 6 to 8 become
    /// 7 to 9, and 9 becomes 6, which moves the set without element to the end. The hero's
    /// dictionary must hold all ten.
    /// </summary>
    MaskSetBonus SetOf(int index) => AssignedData.maskSetDictionary[TypeOf(index, IsLegend)];
    public int Collected => IsLegend ? AssignedData.LegendMaskSetCount : AssignedData.EpicMaskSetCount;

    protected override void OnStart() => PlayerManager.Instance.OnMaskDustUpdated += ShowPrice;

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // The manager outlives the row and would go on calling it. Living may be null when the
        // manager went first.
        PlayerManager.Living?.OnMaskDustUpdated -= ShowPrice;
    }

    public void Init(HeroData hero, bool isLegend)
    {
        (AssignedData, IsLegend) = (hero, isLegend);
        nameText.Value = hero.Name;
        nameText.Color = countText.Color = hero.HeroSettings.LinkColor;
        ShowSets();
    }

    /// <summary>
    /// Sets that aren't built yet are skipped, and the craft texts are filled only once the
    /// extension exists, so Toggle calls this again after building it.
    /// </summary>
    void ShowSets()
    {
        countText.Value = $"{Collected}/{AllMasks}";
        for (int i = 0; i < Sets; i++) maskSetItems[i]?.Init(SetOf(i), AssignedData);
        ToggleMaskSetItemNotifications(!HasExtended);
        if (extension == null) return;
        craftInfoText.Value = Language.Get(Collected < AllMasks ? "UI_CRAFT_INFO" : "UI_CRAFT_INFO_COMPLETE", "mask");
        ShowPrice();
    }

    /// Dust may be spent in a window above.
    void ShowPrice()
    {
        if (extension == null) return;
        // The price depends on the number collected, so it is worked out anew after each craft and
        // each change of dust.
        craftCost = FormulaCalculations.CalculateMaskCraftCost(Collected, IsLegend);
        craftButton.Show(Util.SpriteType.MaskDust, craftCost.ToString(), PlayerManager.Instance.MaskDust >= craftCost);
    }

    /// News of the sets that only the open row shows stands at its arrow.
    public void ToggleMaskSetItemNotifications(bool on)
    {
        foreach (var item in maskSetItems) item?.ToggleNotification(on);
        // The badge counts just indices 0 and 6 to 9; the five looks show news on their own cards.
        // Opening the row turns off both kinds.
        notification.SetActive(on && Enumerable.Range(0, Sets).Any(i => !IsAlwaysShown(i) && SetOf(i).HasNotification));
    }

    void ArrowButton_OnClick()
    {
        Toggle(!HasExtended);
        OnExtended.Raise(this);
    }

    /// Below it the list makes room.
    public void Toggle(bool on)
    {
        // A row starts closed, so closing can't get past this line before an opening has built the
        // extension. That is why the code below may rely on it.
        if (on == HasExtended) return;
        HasExtended = on;
        // Ends a running fold together with its callback. One left over from closing would
        // otherwise hide the extension after it was opened again.
        Tweens.Complete(this);
        if (on)
        {
            if (extension == null) AddExtension();
            ShowSets();
            extension!.GameObject.SetActive(true);
        }
        // Opening waits 0.2 seconds, just as long as another row takes to close; closing starts at
        // once.
        float delay = on ? FoldDelay : 0;
        ToggleMaskSetItemNotifications(!on);
        Rectangle.SizeTo(Rectangle.Size with { Y = on ? OpenHeight : ClosedHeight }, FoldTime).Delay(delay).Unscaled().Id(this);
        arrow.LocalRotateTo(on ? 90 : -90, FoldTime).Delay(delay).Unscaled().Id(this);
        extension!.LocalScale = new(1, on ? 0 : 1, 1);
        // After closing, the flattened extension is also switched off; after opening, this changes
        // nothing.
        extension.ScaleYTo(on ? 1 : 0, FoldTime).Delay(delay).Unscaled().Id(this).OnComplete(() => extension.GameObject.SetActive(on));
        if (!on) return;
        var masks = maskSetItems[0]!.Rectangle;
        // The topmost set starts 90 units lower, at -164, and slides up to -74 once the row has
        // unfolded, 0.4 seconds after the tap.
        masks.SetAnchoredPositionY(AllSetY - SlideWay);
        masks.AnchorYTo(AllSetY, SlideTime).Delay(FoldDelay + FoldTime).Unscaled().Id(this);
    }

    void InfoButton_OnClick() =>
        PopUpManager.Show(PopupWindowType.MASK_COLLECTION_INFO, new MaskCollectionInfoPopUp.Data(AssignedData, IsLegend)).onCloseCallback += () =>
    {
        // The news counts as read even if this row is gone by then; only the row's own badges need
        // it to exist.
        HeroesManager.Instance.CloseHeroMaskSetNotification(AssignedData);
        if (this.Exists()) ToggleMaskSetItemNotifications(false);
    };

    /// Aims at a set that isn't complete, as long as there is one.
    void CraftButton_OnClick()
    {
        if (!MaskFullPopUp.HasRoom()) return;
        MaskSetBonus[] all = [.. Enumerable.Range(0, Sets).Select(SetOf)];
        MaskSetBonus[] open = [.. all.Where(static s => !s.HasBuff)];
        // With three of the ten sets complete, the aim is drawn from the other seven; with all
        // complete, from all ten.
        var aim = RandomEx.Choice<MaskSetBonus>(open.Length > 0 ? open : all);
        this.Ask<MaskData?>(done => MasksManager.Instance.CraftMask(AssignedData.HeroSettings.HeroId, IsLegend, aim, craftCost, done), ShowCrafted);
    }

    void ShowCrafted(MaskData? mask)
    {
        craftedMask = mask!;
        ShowSets();
        // Slot 0 stands for all looks together, so look 0 is in slot 1. These slots are filled in
        // the closed row too. This follows ShowSets, which has just filled the same card anew.
        maskSetItems[craftedMask.SkinIndex + 1]!.TurnOffCraftImages((int)craftedMask.Element);
        OnMaskCrafted.Raise(this, craftedMask);
    }

    public void PlayCraftEffect()
    {
        // Does nothing unless a crafted mask is waiting, and forgets it afterwards, so each craft
        // gets one effect.
        if (craftedMask is not { } mask) return;
        maskSetItems[mask.SkinIndex + 1]!.CraftEffect((int)mask.Element);
        craftedMask = null;
    }
}
