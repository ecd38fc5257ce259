/*
 * Lets the player change a hero's costume and festive mask, with each choice applied to the hero
 * at once. SetData fills the tiles with what he owns, opens a fitting tab and refreshes. A tile
 * click or the mask switch then changes HeroData, and ShowDressed redraws the figure and calls
 * Refresh, which reads tabs, tiles, switch, badges and names back from the hero.
 */
namespace Trovanites.Game;

/// The hero's wardrobe. What he tries on he wears.
public sealed partial class HeroCosmeticsPopUp : PopUp<HeroData>
{
    const int CostumeTab = 0, MaskTab = 1;

    HeroData Hero => PopUpData;

    public override void SetData(HeroData hero)
    {
        // Comes first because Fill and Refresh read the hero through PopUpData.
        base.SetData(hero);
        light.Color = hero.HeroSettings.LinkColor.WithAlpha(0.6f);
        skeletonGraphic.Show(hero);
        // Costume 0 is put in front and filtered out of the unlocked ones, so it appears once:
        // unlocked 3, 0, 1 gives 0, 1, 3.
        Fill(costumeItems, false, [0, .. hero.UnlockSkinIndex.Where(static i => i > 0).Order()]);
        Fill(maskMorphItems, true, [.. hero.UnlockCosmeticMaskIndex.Order()]);
        bool hasCostumes = hero.UnlockSkinIndex.Count > 0, hasMasks = hero.UnlockCosmeticMaskIndex.Count > 0;
        // The inner assignment enables the tab, and its negation shows the lock, so the two cannot
        // disagree.
        costumeOverlay.SetActive(!(tabs.ButtonOf(CostumeTab).IsEnabled = hasCostumes));
        maskOverlay.SetActive(!(tabs.ButtonOf(MaskTab).IsEnabled = hasMasks));
        // The mask tab opens only for a hero with masks and no costumes; with both or neither it
        // is the costume tab.
        tabs.Select(hasMasks && !hasCostumes ? MaskTab : CostumeTab);
        Refresh();
    }

    void Fill(CosmeticsItem[] items, bool areMasks, int[] owned)
    {
        for (int i = 0; i < Math.Min(items.Length, owned.Length); i++) items[i].Assign(areMasks, Hero, owned[i]);
    }

    protected override void OnStart()
    {
        base.OnStart();
        tabs.OnSelected += _ => Refresh();
        // Switching on puts on the unlocked mask with the lowest index, so Min needs at least one.
        // -1 takes the mask off.
        maskToggle.OnChanged += on => WearMask(on ? Hero.UnlockCosmeticMaskIndex.Min() : -1);
        foreach (var item in (CosmeticsItem[])[.. costumeItems, .. maskMorphItems]) item.OnClicked += CosmeticsItem_OnClicked;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void CloseThePop()
    {
        base.CloseThePop();
        Hero.SkinNotification.Clear();
        // Items that were never put on keep their badges while the window is open and lose them
        // here.
        Hero.CosmeticMaskNotification.Clear();
    }

    /// A festive mask comes off by a second tap, a costume only for another one.
    void CosmeticsItem_OnClicked(CosmeticsItem item)
    {
        if (item.IsMaskItem) WearMask(item.IsSelected ? -1 : item.Index);
        else if (!item.IsSelected)
        {
            Hero.SetCostumeSkin(item.Index, false);
            ShowDressed();
        }
    }

    void WearMask(int index)
    {
        Hero.SetMaskSkin(null, index);
        ShowDressed();
    }

    void ShowDressed()
    {
        skeletonGraphic.Dress(Hero);
        dressEffect.Play();
        // Ends a punch that is still running, so quick taps start from the normal scale instead of
        // adding up.
        Tweens.Complete(this);
        skeletonGraphic.Transform.PunchScale(new(0.1f), 0.3f, 4, 0).Unscaled().Id(this);
        Refresh();
    }

    void Refresh()
    {
        bool isMask = tabs.Selected == MaskTab;
        costumePanel.SetActive(!isMask);
        maskPanel.SetActive(isMask);
        foreach (var item in costumeItems) item.Refresh(Hero);
        foreach (var item in maskMorphItems) item.Refresh(Hero);
        maskToggle.IsOn = Hero.CosmeticMaskIndex > 0;
        costumeNotification.Toggle(Hero.SkinNotification.Count > 0);
        maskNotification.Toggle(Hero.CosmeticMaskNotification.Count > 0);
        UpdateNameSeasonText(isMask, isMask ? Hero.CosmeticMaskIndex : Hero.SkinIndex);
    }

    /// His own things have no name.
    void UpdateNameSeasonText(bool isMask, int index)
    {
        var settings = Hero.HeroSettings;
        // Index 0 and -1 both give an empty name, so the lookups only receive indices from 1 up.
        nameText.Value = index < 1 ? "" : isMask ? Hero.CosmeticMaskSkinName(index) : Hero.CostumeSkinName(index);
        seasonText.Value = (index < 1 ? null : isMask ? settings.GetCosmeticMaskSkinSeason(index) : settings.GetCostumeSkinSeason(index)) ?? "";
    }
}
