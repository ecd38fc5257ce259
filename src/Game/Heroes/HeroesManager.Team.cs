/*
 * Puts heroes into the places of the team, sets them going and takes them out again. A hero is
 * created by AddHero or comes ready-made from the selection through AddHeroFromSelection. Monsters
 * can find him only after ActivateHero, which relays his events and lists him among the living;
 * StartGame does this for the whole team and UnlockHero for one who joins during play. Leave is
 * the way out, used by RemoveHero for one place and by PrestigeReset for the whole team.
 */
namespace Trovanites.Game;

partial class HeroesManager
{
    readonly List<Hero?> heroes = new(TEAM_SIZE);

    /// The battle team, by place. Nobody is missing but while a save is loaded and puts another one in a place.
    public IReadOnlyList<Hero> Heroes => heroes!;
    /// <summary>
    /// Heroes are listed as alive on activation, so this is false for a team that hasn't been
    /// started, and true for an empty one.
    /// </summary>
    public bool IsAllHeroesAlive => heroesAlive.Count >= heroes.Count;
    public Hero? GetHeroByHeroData(HeroData heroData) => heroes.Find(h => h?.Data == heroData);

    public Hero InstantiateHero(HeroSettings settings) => Templates.Find<Hero>(settings.HeroPrefabPath)!.Create(GameViewManager.Instance.GetHeroParent());

    /// One hero stands at place 1, two at 1 and 2; the third moves them up.
    public Hero AddHero(HeroData heroData, int index)
    {
        var view = GameViewManager.Instance;
        // Where a hero stands differs from his index in the list: the first is stored at 0 but
        // stands at 1, the second is stored at 1 but stands at 2. The count must be read before
        // the list grows below.
        int place = heroes.Count switch { 0 => 1, 1 => 2, _ => index };
        if (heroes.Count == 2) for (int i = 0; i < 2; i++) heroes[i]?.RelocatePosition(view.GetHeroPosition(i));
        var hero = InstantiateHero(heroData.HeroSettings);
        hero.Init(MonstersManager.Instance, this);
        hero.InitHero(heroData, view.GetHeroPosition(place));
        while (heroes.Count <= index) heroes.Add(null);
        heroes[index] = hero;
        return hero;
    }

    /// The place stays free.
    public void RemoveHero(Hero hero)
    {
        int index = heroes.IndexOf(hero);
        if (index < 0) return;
        Leave(hero);
        // Set to null and not cut out of the list, or those behind would slip into other places,
        // while slot machine buffs and views go by place.
        heroes[index] = null;
    }

    /// What the hero gave the team goes with him.
    void Leave(Hero hero)
    {
        hero.RemoveMaskStats();
        hero.RemoveMaskSetStats();
        StopRelaying(hero);
        // With the relay gone no event takes him off these lists any more, so it is done here, or
        // monsters would go on picking a destroyed hero.
        heroesAlive.Remove(hero);
        heroesTauntActive.Remove(hero);
        hero.GameObject.SetActive(true);
        hero.GameObject.Destroy();
    }

    public void StartGame()
    {
        // All views go off first, so that a place without a hero shows none.
        foreach (var view in heroUIViews) view.SetActive(false);
        for (int i = 0; i < heroes.Count; i++)
        {
            ActivateHero(heroes[i], false);
            ShowView(i);
        }
        // Waits until the whole team is active, and OnGameStart comes later still, so its
        // listeners find everyone ready.
        foreach (var hero in heroes) hero?.CheckPassiveSkills();
        OnGameStart.Raise();
        foreach (var data in AllHeroDatas) data.CloseAllMaskSetIsNew();
    }

    void ShowView(int index)
    {
        if (!heroUIViews.HasIndex(index) || heroes[index] is not { } hero) return;
        heroUIViews[index].AssignHero(hero);
        heroUIViews[index].SetActive(true);
    }

    public void ActivateHero(Hero? hero, bool isUnlock)
    {
        if (hero == null) return;
        // Relayed before the activation, so that events raised during it already reach the team.
        Relay(hero);
        if (isUnlock) hero.UnlockActivate();
        else hero.Activate();
        // He may be listed already, through a revival or an earlier activation. Twice in the list
        // would double his chance of being picked.
        if (hero.CurrentState == Character.State.Alive && !heroesAlive.Contains(hero)) heroesAlive.Add(hero);
        OnHeroActivated.Raise(hero);
    }

    /// With a full team he waits for the next selection.
    public void UnlockHero(HeroData heroData)
    {
        AudioManager.Instance.PlayAudio(AudioItem.SFX_HERO_ENTER_SCENE);
        heroData.Unlock();
        OnHeroUnlocked.Raise(heroData);
        HideDefaultMask(heroData, false);
        if (heroes.Count >= TEAM_SIZE) return;
        int slot = heroes.Count;
        // Read before AddHero so that the newcomer doesn't count himself. If the best has level 20
        // and one of the three favoured heroes arrives at level 1, he is given 20 - 1 - 1 = 18
        // levels and comes to 19.
        int highest = heroes.Select(static h => h?.Level ?? 0).DefaultIfEmpty().Max();
        var hero = AddHero(heroData, slot);
        OrbsRailUIView.Instance.InitHeroOrbs(hero);
        UIManager.Instance.UnlockHeroUltimate(hero);
        ActivateHero(hero, true);
        ShowView(slot);
        // The eagle, the mouse and the stag come nearly as far along as the best.
        if (heroData.HeroSettings.HeroId is 2 or 3 or 4 && hero.Level < highest - 1) hero.LevelUp(highest - 1 - hero.Level, true);
        OrbsRailUIView.Instance.SetSpecificHeroOrb(hero);
        OnHeroIndexUnlocked.Raise(hero, slot);
        TutorialManager.Instance.AddHeroDeathTutorial(hero);
        HeroBirthdayBuffChecking();
    }

    public Hero CreateHeroForSelection(HeroData heroData)
    {
        var hero = InstantiateHero(heroData.HeroSettings);
        hero.SetupHeroForSelection(heroData);
        return hero;
    }

    /// The team chosen after a prestige, by place; empty ones are skipped.
    public void AddHeroFromSelection(Hero?[] selectedHeroes)
    {
        for (int i = 0; i < selectedHeroes.Length; i++)
        {
            if (selectedHeroes[i] is not { } hero) continue;
            var data = hero.Data;
            hero.Init(MonstersManager.Instance, this);
            hero.InitHero(data, GameViewManager.Instance.GetHeroPosition(i));
            hero.InitMaskSetStats();
            // Adds at the end and so relies on the empty list that PrestigeReset leaves.
            heroes.Add(hero);
            data.ResetIsNew();
            TutorialManager.Instance.AddHeroDeathTutorial(hero);
        }
        // Only now is it settled who is outside the team. Inside the loop, the sets of a hero
        // still to be added would be counted as an outsider's.
        AddMaskSetStatsOfOthers();
        HeroBirthdayBuffChecking();
    }

    /// Full sets of heroes outside the team serve it too.
    void AddMaskSetStatsOfOthers()
    {
        foreach (var data in AllHeroDatas)
            if (GetHeroByHeroData(data) == null)
                foreach (var set in data.maskSetDictionary.Values) if (set.HasBuff) AddTeamMaskSetStats(set.mainStat);
    }

    public void PrestigeReset()
    {
        // Comes first because the buffs find their heroes by place, and the list must still be
        // full for that.
        ResetSlotMachineBuff();
        RemoveTeamMaskSetStats();
        // Calls Leave and not RemoveHero, which writes to the list and would break this loop over
        // it.
        foreach (var hero in heroes) if (hero != null) Leave(hero);
        ResetAllHeroStatus();
        heroes.Clear();
        heroesAlive.Clear();
        heroesTauntActive.Clear();
    }

    public void ResetAllHeroStatus()
    {
        foreach (var data in AllHeroDatas) data.HeroStatus = HeroStatus.Locked;
    }
}
