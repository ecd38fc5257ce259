/*
 * Fills the stats pop-up and moves through the heroes. ReadyThePop attaches the handlers, fills
 * the global page once and shows the first hero; Turn changes currentDisplayHeroIndex and has
 * AssignHero redo the heroes page. Positions are worked out from top to bottom with a y that grows
 * more negative, each piece starting where the last one ended.
 */
namespace Trovanites.Game;

/// All numbers of the team, and of each hero in it.
public sealed partial class StatsPopUp : PopUp
{
    const float GLOBAL_TOP_PADDING = 30, GLOBAL_SPACING = 60, HEROES_TOP_PADDING = 40, HEROES_SPACING = 60, TALENT_SPACING = 20, Free = 300;
    const int TALENT_POOL = 9;

    internal TabBar tabs = null!;
    internal GameObject globalPanel = null!, heroesPanel = null!;
    internal StatItemList[] globalStatItemLists = [], heroesStatItemLists = [];
    internal ImageButton leftButton = null!, rightButton = null!;
    FloatEffect leftButtonEffect = null!, rightButtonEffect = null!;
    RectTransform globalContent = null!, heroesContent = null!;
    Image maskIcon = null!;
    Text heroNameText = null!, heroRoleText = null!, talentHeader = null!;
    GameObjectPool<StatsSkillItem> statSkillItemPool = null!;
    int currentDisplayHeroIndex;

    internal IReadOnlyList<StatsSkillItem> Talents => statSkillItemPool.ActivePool;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_STATS;
        statSkillItemPool = new(StatsSkillItem.Template, TALENT_POOL, heroesContent, isTrackingActive: true);
        tabs.OnSelected += ShowTab;
        leftButton.OnClick += () => Turn(-1);
        rightButton.OnClick += () => Turn(1);
        // Arrange answers a negative y, so subtracting it gives the height: -2000 becomes 2300,
        // with 300 left free at the bottom.
        globalContent.SetHeight(Free - Arrange(globalStatItemLists, null, GLOBAL_TOP_PADDING, GLOBAL_SPACING));
        AssignHero();
        ShowTab(0);
    }

    void ShowTab(int tab)
    {
        // Tabs only show and hide; both pages stay filled, and the chosen hero is kept.
        globalPanel.SetActive(tab == 0);
        heroesPanel.SetActive(tab == 1);
    }

    void Turn(int way)
    {
        // Stops at both ends without wrapping round: from 0, a step of -1 stays at 0.
        currentDisplayHeroIndex = Math.Clamp(currentDisplayHeroIndex + way, 0, HeroesManager.Instance.Heroes.Count - 1);
        AssignHero();
    }

    /// Answers where the next piece begins.
    static float Arrange(StatItemList[] lists, Hero? hero, float top, float spacing)
    {
        float y = -top;
        foreach (var list in lists)
        {
            // Assign first, as the height read below is known only once the rows are built.
            list.AssignStatItemList(hero);
            list.Rectangle.AnchoredPosition = new(0, y);
            y -= list.StatItemParentHeight + spacing;
        }
        return y;
    }

    void AssignHero()
    {
        var heroes = HeroesManager.Instance.Heroes;
        var hero = heroes[currentDisplayHeroIndex];
        var data = hero.Data;
        statSkillItemPool.ReturnAndHideAllObjects();
        // Stat blocks come before the talents, whose start depends on the y returned here.
        float y = Arrange(heroesStatItemLists, hero, HEROES_TOP_PADDING, HEROES_SPACING);
        bool hasTalents = false;
        foreach (var talent in data.AllPassiveSkillData)
        {
            // Talents below level 1 aren't learned and get no item; if none is left, the header is
            // hidden too.
            if (talent.Level < 1) continue;
            if (!hasTalents)
            {
                hasTalents = true;
                // The header is placed by its centre: with y -900 and a height of 60 it sits at
                // -930, and the talents begin at -960.
                talentHeader.Rectangle.SetAnchoredPositionY(y - talentHeader.Rectangle.Size.Y / 2);
                y -= talentHeader.Rectangle.Size.Y;
            }
            var item = statSkillItemPool.GetObject();
            item.AssignSkill(talent);
            item.Rectangle.AnchoredPosition = new(0, y);
            item.GameObject.SetActive(true);
            y -= StatsSkillItem.Height + TALENT_SPACING;
        }
        talentHeader.GameObject.SetActive(hasTalents);
        heroesContent.SetHeight(Free - y);
        maskIcon.Sprite = hero.maskData?.UiIconSprite;
        (heroNameText.Value, heroNameText.Color, heroRoleText.Value) = (data.Name, data.HeroSettings.LinkColor, data.RoleText());
        // Each arrow disappears at its own end of the list, so with a single hero both are hidden.
        leftButton.GameObject.SetActive(currentDisplayHeroIndex > 0);
        rightButton.GameObject.SetActive(currentDisplayHeroIndex < heroes.Count - 1);
        leftButtonEffect.PlayEffect();
        rightButtonEffect.PlayEffect();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
