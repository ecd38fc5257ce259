using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Visits the heroes now and then: buys levels, spends talent points, looks at something, and closes what has opened. Other tabs when something waits there.
/// Points come back when new talents lag far behind; the fickle take them back at any time. Ordinary hands come seldom, and save nothing for gods.
sealed class HeroPlayer(RandomSource chance, OrbPlayer orbs, PrestigePlayer prestige, RelicPlayer relics, RunePlayer runes, PerkPlayer perks, CuriousPlayer curious, bool isFickle) : IPlayerHabit
{
    const double Pause = 0.2, Look = 0.6, TabSlides = 0.7, BetweenVisits = 5, LongestVisit = 15;
    const float Curiosity = 0.3f, Doubt = 0.3f, OrdinaryPause = 20, LongestOrdinaryPause = 100;
    /// Steps between talents that are worth a new beginning, and times its price that he must own.
    const int Lopsided = 3, Rich = 2;

    /// The first that has something to do is visited. Gods come before relics: heroes wait for them, and relics take long.
    readonly ITabPlayer[] others = [prestige, new PetPlayer(), new GodPlayer(), relics, perks, new ShopPlayer(), new CollectionPlayer(), curious];

    /// Each uses the windows that it knows.
    readonly Func<PopUp, bool>[] windows =
    [
        curious.Act,
        prestige.Act,
        FairyPlayer.Act,
        MidasPlayer.Act,
        QuestPlayer.Act,
        InboxPlayer.Act,
        MaskPlayer.Act,
        runes.Act,
        CollectionPlayer.Act,
        relics.Act,
        GodPlayer.Act,
        perks.Act,
        ShopPlayer.Act,
        PresentPlayer.Act,
        SeasonPlayer.Act,
        GemEventPlayer.Act,
        BirthdayPlayer.Act,
        EventPlayer.Act,
    ];

    readonly Func<bool>[] besideTheBattle =
    [
        MidasPlayer.Wakes,
        QuestPlayer.LooksIn,
        InboxPlayer.LooksIn,
        PresentPlayer.LooksIn,
        SeasonPlayer.LooksIn,
        BirthdayPlayer.LooksIn,
        EventPlayer.LooksIn,
        GemEventPlayer.LooksIn,
        curious.LooksIn,
    ];

    double next, nextVisit, visitEnd;
    PopUp? lookedAt;
    readonly Dictionary<HeroData, int> spentAtReset = [];
    /// Whose tab is open, if not the heroes'.
    ITabPlayer? visited;

    static HeroUpgradeUI Tab => UIManager.Instance.GetMenuUI<HeroUpgradeUI>();

    public void Step(double now)
    {
        if (now < next || Hand.IsWaiting || orbs.IsPressing || OrbsRailUIView.Instance.IsExpanded) return;
        next = now + Pause;
        if (PopUpManager.Instance.GetFirstPopUp() is { } popUp)
        {
            if (popUp != lookedAt)
            {
                (lookedAt, next) = (popUp, now + Look);
                return;
            }
            if (Array.Exists(windows, w => w(popUp))) return;
            if (popUp is HeroInfoPopUp info) SpendPoints(info);
            else if (popUp is ResetSkillPopUp { yesButton.IsEnabled: true } reset && (isFickle ? CanPay(reset.PopUpData) : IsLopsided(reset.PopUpData))) Reset(reset);
            else Leave(popUp);
        }
        else if (GameManager.Instance.IsInPrestige) return;
        else if (!orbs.RestsInTheLap && FairyPlayer.Catches()) return;
        else if (UIManager.Instance.IsMenuOpen)
        {
            if (now < visitEnd && (visited?.Act() ?? Spend())) return;
            Tap(Tab.closeMenuButton);
            nextVisit = now + (orbs.IsOrdinary && visited == null ? chance.Range(OrdinaryPause, LongestOrdinaryPause) : BetweenVisits);
        }
        else if (HUDUIManager.Instance.NewMaskButton.GameObject.ActiveInHierarchy && !CollectionPlayer.IsFull) Tap(HUDUIManager.Instance.NewMaskButton);
        // However much waits beside the battle, the tabs have their turn: he may have to make room there first.
        else if (now < nextVisit + LongestVisit && Array.Exists(besideTheBattle, static b => b())) return;
        else if (now >= nextVisit)
        {
            visitEnd = now + LongestVisit;
            // However much waits elsewhere, the heroes have their turn.
            visited = visited != null ? null : Array.Find(others, static o => !UIManager.Instance.MenuButtons[(int)o.Tab].IsLock && o.HasSomethingToDo);
            Tap(UIManager.Instance.MenuButtons[(int)(visited?.Tab ?? MenuType.Hero)]);
            next = now + TabSlides;
            if (visited == null && chance.Value < Curiosity) Tap(Tab.allHeroButton);
        }
    }

    /// The weakest hero comes first, with a whole level while there is gold for one. False when there is nothing left to do on the tab.
    bool Spend()
    {
        var shown = Tab.listItems.Where(static i => i.GameObject.ActiveInHierarchy).ToArray();
        if (Array.Find(shown, i => HasSomethingToDo(i.assignedHero!.Data)) is { } learner)
        {
            Hand.Finds(learner.heroInfoButton);
            return true;
        }
        var weakest = shown.MinBy(static i => (i.assignedHero!.Level, i.assignedHero.Exp))!;
        if (!orbs.IsOrdinary && GodPlayer.IsSaving) return false;
        if (Tab.IsUpgradeMax != weakest.IsLevelUpAvailable) Tap(Tab.upgradeMaxButton!);
        else if (weakest.upgradeButton.IsEnabled) Hand.Finds(weakest.upgradeButton);
        else return false;
        return true;
    }

    bool HasSomethingToDo(HeroData hero) => MaskPlayer.HasSomethingToDo(hero) || runes.HasSomethingToDo(hero) || IsLopsided(hero) || hero.AllPassiveSkillData.Any(t => CanRaise(hero, t));

    static bool CanRaise(HeroData hero, HeroData.PassiveSkill talent) =>
        hero.PassiveSkillPoints > 0 && talent is { IsLock: false, IsConnected: true, IsLevelMaxed: false };

    /// Once he has twice the points of the last time: a tree can't always grow evenly.
    bool IsLopsided(HeroData hero)
    {
        if (hero.SpentPassiveSkillPoints <= 2 * spentAtReset.GetValueOrDefault(hero)) return false;
        int[] levels = [.. hero.AllPassiveSkillData.Where(static t => t is { IsConnected: true, IsLevelMaxed: false }).Select(static t => t.Level)];
        return hero.PassiveSkillPoints == 0 && levels.Length > 0 && levels.Max() - levels.Min() > Lopsided && CanPay(hero, Rich);
    }

    void Reset(ResetSkillPopUp question)
    {
        spentAtReset[question.PopUpData] = question.PopUpData.SpentPassiveSkillPoints;
        Tap(question.yesButton);
    }

    void SpendPoints(HeroInfoPopUp info)
    {
        if (info.SkillInfoObject.ActiveSelf && info.selectedSkillLevelUpButton is { IsEnabled: true, GameObject.ActiveSelf: true }) Tap(info.selectedSkillLevelUpButton);
        else if (info.SkillInfoObject.ActiveSelf) Tap(info.closeSkillInfoButton);
        else if (info.passiveSkillItems.Where(n => CanRaise(info.PopUpData, n.AssignedPassiveSkill!)).MinBy(static n => n.AssignedPassiveSkill!.Level) is { } node) Tap(node.GetButton!);
        else if (IsLopsided(info.PopUpData)) Tap(info.resetSkillsButton);
        else if (isFickle && chance.Value < Doubt && info.PopUpData.SpentPassiveSkillPoints > 0) TakeBack(info);
        else if (chance.Value < Curiosity) Tap(chance.Value < 0.5f ? info.maxChainButton : info.heroBackstoryButton);
        else Leave(info);
    }

    static bool CanPay(HeroData hero, int times = 1) => PlayerManager.Instance.Gem >= times * FormulaCalculations.CalculateTalentResetCost(hero.SpentPassiveSkillPoints, GlobalStatManager.Instance);

    static void TakeBack(HeroInfoPopUp info)
    {
        if (CanPay(info.PopUpData)) Tap(info.resetSkillsButton);
        else ServerManager.Instance.ClaimFairyGems(CurrentGame.Content.Fairy.LargeGemAmount, TimeManager.Instance.ServerUtcTime, ServerManager.Book<ShopReturnData>(ShopManager.Instance.GiveItems, null));
    }

    /// By key, or by a tap where the key doesn't help yet.
    static void Leave(PopUp popUp)
    {
        var hand = GameEngine.Current.InputSink;
        if (popUp.isCancellable && UIManager.Instance.IsBackButtonEnabled)
        {
            hand.KeyPressed(Key.Escape);
            hand.KeyReleased(Key.Escape);
        }
        else if (popUp.closeButton is { GameObject.ActiveInHierarchy: true } close && Hand.Reaches(close)) Tap(close);
        else Hand.TapAt(Screen.Size / 2);
    }

    static void Tap(Component button) => Hand.Tap(button);
}
