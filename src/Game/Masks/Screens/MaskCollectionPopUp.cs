/*
 * Shows the mask collections of all unlocked heroes on two pages, one for each rarity. Show fills
 * a page when its tab is first chosen, and its rows report openings, tapped sets and crafted masks
 * back to this window. It keeps one row open at most, scrolls to it, and closes the tips when they
 * lose their place. After a craft, Item_OnMaskCrafted starts a chain of windows in which
 * CheckMaskSetComplete calls itself again through each closing, until no completed set is left and
 * the row plays its effect.
 */
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// Which masks each hero has had. Full sets pay for good, and missing masks can be carved.
public sealed class MaskCollectionPopUp : PopUp
{
    const float ItemPadding = 20, FreeBelow = 300, ListHeight = 1490, ListY = -330, ScrollTime = 0.1f;

    /// The legendary masks, or the epic ones. Its rows are built when it is first looked at.
    sealed class Page(bool isLegend)
    {
        public readonly bool IsLegend = isLegend;
        public readonly List<HeroMaskSetItem> Rows = [];
        public ScrollRect? Scroll;
        public MaskSetDialogue Tips = null!;
        public GameObject CloseTips = null!;
        public FloatEffect Notification = null!;
    }

    /// <summary>
    /// The order must match the tabs and badges made in Build, which are reached by the same index:
    /// legendary first, epic second.
    /// </summary>
    readonly Page[] pages = [new(true), new(false)];
    TabBar tabs = null!;
    Text countText = null!;
    /// Its new mask is being shown.
    HeroMaskSetItem? craftedMaskParent;

    internal IReadOnlyList<HeroMaskSetItem> Rows => pages[tabs.Selected].Rows;
    /// <summary>
    /// Asks the tab's badge, so the answer is as fresh as the last UpdateCollectionNotifications.
    /// </summary>
    internal bool HasNews(bool isLegend) => Array.Find(pages, p => p.IsLegend == isLegend)!.Notification.IsPlaying;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        tabs.OnSelected += Show;
        // Fills and shows the first page itself, without waiting for a tap on a tab.
        Show(0);
        HeroesManager.Instance.OnMaskSetNotificationOff += UpdateCollectionNotifications;
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        HeroesManager.Living?.OnMaskSetNotificationOff -= UpdateCollectionNotifications;
    }

    /// <summary>
    /// While tips are open, hands out the action that closes them; otherwise null.
    /// </summary>
    public override Action? CloseOverlay => pages[tabs.Selected] is var page && page.CloseTips.ActiveSelf ? () => CloseTips(page) : null;

    public override void CloseThePop()
    {
        base.CloseThePop();
        // Closing the window counts as having seen the news of all heroes, including those whose
        // rows were never opened.
        HeroesManager.Instance.CloseAllHeroesMaskSetNotification();
    }

    void Show(int index)
    {
        // Has to come before ShowCount, which adds up the page's rows.
        if (pages[index].Scroll == null) Fill(pages[index]);
        for (int i = 0; i < pages.Length; i++)
        {
            if (pages[i].Scroll is not { } scroll) continue;
            scroll.GameObject.SetActive(i == index);
            if (i == index) continue;
            // Rows on the page being left are closed, so it comes back folded. Toggle ignores rows
            // that are closed already and raises no event.
            foreach (var row in pages[i].Rows) row.Toggle(false);
            CloseTips(pages[i]);
        }
        ShowCount();
        UpdateCollectionNotifications();
    }

    /// <summary>
    /// Each hero adds 20 to the total, so four unlocked heroes give a count out of 80.
    /// </summary>
    void ShowCount() => countText.Value = $"{Rows.Sum(static r => r.Collected)}/{Rows.Count * HeroMaskSetItem.AllMasks}";

    void Fill(Page page)
    {
        page.Scroll = Panel.StackList(0, ListY, 1010, ListHeight, ItemPadding, out var rows);
        rows.Padding = new(0, ItemPadding, 0, FreeBelow);
        foreach (var hero in HeroesManager.Instance.AllHeroDatas)
        {
            if (!hero.IsUnlocked) continue;
            var row = HeroMaskSetItem.Build(rows.Transform);
            row.Init(hero, page.IsLegend);
            row.OnExtended += extended => Item_OnExtended(page, extended);
            row.OnTipsButtonClicked += (ofHero, set) => ShowTips(page, ofHero, set);
            row.OnMaskCrafted += Item_OnMaskCrafted;
            page.Rows.Add(row);
        }
        // Lies over the whole list while tips are open, so that a tap beside them closes them.
        var button = page.Scroll.Transform.TapArea<BaseButton>(0, -ListHeight / 2, 1010, ListHeight);
        button.findScrollRect = true;
        button.OnClick += () => CloseTips(page);
        page.CloseTips = button.Hidden().GameObject;
        page.Tips = MaskSetDialogue.Build(page.Scroll.Transform);
        // Scrolling carries the tips along with their set, and closes them once the set is lost
        // from the list.
        page.Scroll.OnValueChanged += _ => FollowSet(page);
    }

    static void FollowSet(Page page)
    {
        page.Tips.Follow();
        if (page.Tips.IsLostIn(page.Scroll!)) CloseTips(page);
    }

    /// What the open row tells is no news.
    void UpdateCollectionNotifications()
    {
        foreach (var page in pages)
        {
            // Null if no row is open or the page isn't filled yet; then no hero is left out. News
            // comes from the heroes' data and not from the rows, so an unvisited page can have its
            // badge too.
            var open = page.Rows.Find(static r => r.HasExtended)?.AssignedData;
            page.Notification.Toggle(HeroesManager.Instance.AllHeroDatas.Exists(h => h.IsUnlocked && h != open
                && h.maskSetDictionary.Values.Any(s => s.HasNotification && s.maskSetSettings.IsLegend == page.IsLegend)));
        }
    }

    /// One row at most is open, and the list moves so that all of it can be seen.
    void Item_OnExtended(Page page, HeroMaskSetItem item)
    {
        CloseTips(page);
        // Toggle doesn't raise OnExtended, so closing the others doesn't lead back here.
        foreach (var row in page.Rows) if (row != item) row.Toggle(false);
        UpdateCollectionNotifications();
        if (!item.HasExtended) return;
        int index = page.Rows.IndexOf(item);
        // How far the list can scroll with one row open, reckoned from final heights because the
        // rows are still moving. Five rows give 300 + 5 * 380 + 624 - 1490 = 1334. The third row
        // starts at 2 * 380 = 760, so the list goes to 1 - 760 / 1334, about 0.43, where 1 is the
        // top. With a single row the room is negative and the list stays at the top.
        float room = FreeBelow + page.Rows.Count * (HeroMaskSetItem.ClosedHeight + ItemPadding) + HeroMaskSetItem.OpenHeight - HeroMaskSetItem.ClosedHeight - ListHeight;
        float place = index * (HeroMaskSetItem.ClosedHeight + ItemPadding);
        // Waits 0.2 seconds and moves for 0.2, in step with the unfolding row. Min keeps the last
        // rows from asking for a place beyond the end.
        page.Scroll!.ScrollTo(room > 0 ? 1 - MathF.Min(1, place / room) : 1, 2 * ScrollTime).Delay(2 * ScrollTime).Unscaled().Id(this);
    }

    /// The list makes room below the set if it stands too low.
    void ShowTips(Page page, HeroMaskSetItem row, MaskSetItem set)
    {
        // The set's lower edge is measured downwards from the list's upper one. At -1300, 1490 -
        // 1300 = 190 units are left below it; what the tips need beyond that, with 20 to spare, is
        // lacking.
        float lower = page.Scroll!.Transform.ToLocal(set.Transform.ToWorld(new(0, -set.Rectangle.Size.Y / 2, 0))).Y, lacking = MaskSetDialogue.Height + 20 - (lower + ListHeight);
        var content = page.Scroll.Content;
        if (lacking > 0) content.AnchorYTo(content.AnchoredPosition.Y + lacking, ScrollTime).Unscaled().Id(this);
        page.Tips.Tell(set, row.AssignedData.HeroSettings);
        // Asked after Tell, which decides whether the tips have a set to show.
        page.CloseTips.SetActive(page.Tips.Item != null);
    }

    static void CloseTips(Page page)
    {
        page.Tips.Tell(null, null);
        page.CloseTips.SetActive(false);
    }

    /// The mask first, then each set that it completes, then its mark in the row.
    void Item_OnMaskCrafted(HeroMaskSetItem item, MaskData mask)
    {
        // Remembered across the windows that follow, as the effect has to wait for the last of
        // them.
        craftedMaskParent = item;
        ShowCount();
        // The reward window takes its masks in the form of a shop's return, so the crafted one is
        // wrapped as such.
        var made = new ShopReturnData { newMasksWithId = [mask.ConvertToMaskReturnData()] };
        var reward = new SingleRewardPopUp.Data(item.IsLegend ? SingleRewardType.LegendaryMask : SingleRewardType.EpicMask,
            made, titleText: Language.Get("UI_POPUP_MASKCOLLECT_CRAFT_TITLE", "game"));
        PopUpManager.Show(PopupWindowType.SINGLE_REWARD, reward).onCloseCallback += CheckMaskSetComplete;
    }

    void CheckMaskSetComplete()
    {
        // This window may have been closed while the others were open.
        if (!this.Exists() || craftedMaskParent is not { } row) return;
        // Opens the next completed set, if there is one. With two sets completed this method runs
        // three times: twice to open a window, and once to find none and go on to the effect.
        if (CompleteSetPopUp.OpenNext(row.AssignedData) is { } next)
        {
            next.onCloseCallback += CheckMaskSetComplete;
            return;
        }
        craftedMaskParent = null;
        row.PlayCraftEffect();
    }

    public static MaskCollectionPopUp Build() => PopUpFrame.Create<MaskCollectionPopUp>(Language.Get("UI_MASK_COLLECTION", "game"), 1060, 1860, static pop =>
    {
        const float TabsX = -190, TabWidth = 300;
        pop.tabs = TabBar.Build(pop.Panel, TabsX, -316, 2 * TabWidth, (Language.Get("UI_LEGENDARY", "game"), Color.Hex("#D98A1E")), (Language.Get("UI_EPIC", "game"), Color.Hex("#8E45C8")));
        pop.countText = pop.Panel.Label("", 480, -270, TextKind.Number, Palette.Soft, TextAlign.Right, 140);
        pop.Panel.Balance(Util.SpriteType.MaskDust, 224, -270, 210, 62);
        // Each badge stands 20 units left of its tab's middle, at -210 and 90.
        for (int i = 0; i < pop.pages.Length; i++) pop.pages[i].Notification = pop.Panel.BobbingBadge(TabsX + i * TabWidth - 20, -232, out _);
    });
}
