/*
 * Shows the heroes of HeroesManager in a scrolling grid of two columns. Build makes the frame and
 * the scroll list, and ReadyThePop then fills the list with tiles and sets its height. The tiles
 * stay in heroItems, and an update raised by one of them refreshes them all through OnHeroUpdated.
 */
namespace Trovanites.Game;

/// All heroes, also those who are still to come.
public sealed class AllHeroesPopUp : PopUp
{
    const int Columns = 2;
    const float StepX = 456, StepY = 436;

    RectTransform contentParent = null!;
    internal readonly List<HeroItem> heroItems = [];

    protected override void OnDestroyed() => Tweens.Kill(this);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_HEROES;
        var heroes = HeroesManager.Instance.AllHeroDatas;
        // Starting at the number of existing tiles means a second call adds only the missing ones
        // and subscribes to none twice.
        for (int i = heroItems.Count; i < heroes.Count; i++)
        {
            var item = HeroItem.Build(contentParent, (i % Columns - 0.5f) * StepX, -(i / Columns + 0.5f) * StepY);
            item.AssignedHero(heroes[i]);
            item.TriggerNotificationUpdate(false);
            item.OnHeroUpdated += OnHeroUpdated;
            heroItems.Add(item);
        }
        // The integer division rounds up to whole rows: 5 heroes give 3 rows, so the height is 3 *
        // 436 + 30 = 1338.
        contentParent.SetHeight((heroes.Count + Columns - 1) / Columns * StepY + 30);
    }

    /// By then everybody has been seen.
    public override void TerminatePop()
    {
        foreach (var hero in HeroesManager.Instance.AllHeroDatas) hero.ResetIsNew();
        base.TerminatePop();
    }

    void OnHeroUpdated()
    {
        foreach (var item in heroItems)
        {
            item.TriggerNotificationUpdate(true);
            item.UpdateMaskOnSkeletonGraphic();
        }
    }

    public static AllHeroesPopUp Build() => PopUpFrame.Large<AllHeroesPopUp>(Language.Get("UI_HERO_ALL", "game"),
        static pop => pop.Panel.ScrollList(0, PopUpFrame.ContentY, 948, 1500, out pop.contentParent), 1760);
}
