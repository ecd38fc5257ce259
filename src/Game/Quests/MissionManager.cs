namespace Trovanites.Game;

/// Three daily quests and the chain of a hero's birthday. What happens in the game counts for all of them.
public sealed partial class MissionManager : MonoSingleton<MissionManager>
{
    /// With how often it happened, and the hero's id or -1.
    public event Action<MissionType, int, int>? OnMissionObjectiveTriggered;

    public void Load()
    {
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        var (rail, monsters, masks) = (OrbsRailUIView.Instance, MonstersManager.Instance, MasksManager.Instance);
        rail.OnOrbChainActivated += CountChain;
        rail.OnPetOrbActivated += () => TriggerMissionObjective(MissionType.PetOrbUsed);
        FairyManager.Instance.OnFairyTapped += () => TriggerMissionObjective(MissionType.FairyTap);
        masks.OnNewMaskObtained += () => TriggerMissionObjective(MissionType.MaskCount);
        masks.OnMaskDisenchanted += count => TriggerMissionObjective(MissionType.MaskDisenchantCount, count);
        PetsManager.Instance.OnNewPetObtained += () => TriggerMissionObjective(MissionType.PetCount);
        monsters.OnMonsterDeathByHero += (_, hero) => TriggerMissionObjective(MissionType.MonsterKill, 1, hero.HeroSettings.HeroId);
        monsters.OnMonsterDebuffed += (_, hero) => TriggerMissionObjective(MissionType.Debuff, 1, hero.HeroSettings.HeroId);
        EventsManager.Instance.OnEventStateUpdated += Event_OnStateUpdated;
        EventsManager.Instance.OnEventListUpdatedByCode += code => { if (code == Birthday) ReturnToBirthday(); };
        CheckRefreshMission();
        OnTotalProgressUpdated.Raise();
    }

    /// A long chain counts once for everybody and once for its hero.
    void CountChain(Hero hero, OrbChain.Data chain)
    {
        int id = hero.HeroSettings.HeroId;
        TriggerMissionObjective(MissionType.OrbUsed, chain.Length, id);
        if (chain.Length >= LongChain)
        {
            TriggerMissionObjective(MissionType.OrbChain);
            TriggerMissionObjective(MissionType.OrbChain, 1, id);
        }
        if (chain.PowerOrbCount > 0) TriggerMissionObjective(MissionType.PowerOrb, chain.PowerOrbCount);
        if (chain.SoulOrbCount > 0) TriggerMissionObjective(MissionType.SoulOrb, chain.SoulOrbCount);
    }

    const int LongChain = 4;

    /// `heroId`: who did it, if it was a hero.
    public void TriggerMissionObjective(MissionType type, int count = 1, int heroId = -1)
    {
        foreach (var mission in missions) mission.IncreaseProgress(type, count, heroId);
        EventMission?.IncreaseProgress(type, count, heroId);
        OnMissionObjectiveTriggered.Raise(type, count, heroId);
    }

    public void SetHeroObjectiveCallback(Hero hero)
    {
        hero.OnUltimateActivated -= Hero_OnUltimateActivated;
        hero.OnUltimateActivated += Hero_OnUltimateActivated;
    }

    void Hero_OnUltimateActivated(Hero hero) => TriggerMissionObjective(MissionType.UltiUsed, 1, hero.HeroSettings.HeroId);

    public void PrestigeReset() => TriggerMissionObjective(MissionType.TranscendCount);

    /// Quests are completed and refreshed one by one.
    public static void CompleteAllQuests() { }
    public static void RefreshAllQuests() { }
}
