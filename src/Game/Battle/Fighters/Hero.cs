/*
 * Takes a hero through his life in battle: set up, bound to his record, activated, updated and
 * taken down. Init hooks the skeleton and the managers, InitHero subscribes to the record and
 * brings in its mask, runes and skills, and Activate starts him in a battle with saved health
 * where there is some. OnUpdate then ticks either the revival or the ultimate charge. OnDestroyed
 * takes back the subscriptions to the record and the managers, so a handler added in Init or
 * InitHero needs its counterpart there.
 */
namespace Trovanites.Game;

/// A hero of the battle team.
public partial class Hero : Character, IOrbOwner
{
    /// <summary>
    /// False also when there is no living GameManager, as the pattern does not match null.
    /// </summary>
    bool IsGameRunning => GameManager.Living is { IsPause: false };

    public HeroData Data { get; private set; } = null!;
    public HeroSettings HeroSettings => heroSettings;

    public override bool Init(ITargetProvider enemyTargetProvider, ITargetProvider allyTargetProvider)
    {
        // When the base refuses, no handler is hooked and the caller gets false.
        if (!base.Init(enemyTargetProvider, allyTargetProvider)) return false;
        projectileController?.Init();
        heroSkeleton?.OnEvent += AnimationState_Event;
        heroSkeleton?.OnTrackStart += AnimationState_Start;
        UpdateRendererProperty(0);
        FindAimBone();
        OnShieldBroken += Self_OnShieldBroken;
        HeroesManager.Living?.OnTeamRuneStatUpdated += UpdateRuneStat;
        GlobalStatManager.Living?.OnStatsUpdated += GlobalStatContainer_OnStatsUpdated;
        RunesManager.Living?.OnRuneLevelBoostChanged += RecalculateStats;
        ToggleUI(false);
        LoadAudio();
        return true;
    }

    /// Binds the fighter to his record and puts him in his place.
    public void InitHero(HeroData heroData, PositionCharacter position)
    {
        Data = heroData;
        Data.OnMaskEquipped += HeroData_MaskEquipped;
        Data.OnRuneEquipped += HeroData_RuneEquipped;
        Data.OnRuneUnequipped += HeroData_RuneUnequipped;
        Data.OnRuneUpdated += UpdateRuneStatAmount;
        Data.OnCostumeChanged += HeroData_CostumeChanged;
        Data.OnMaskSkinChanged += HeroData_MaskSkinChanged;
        // The events tell only of later changes, so the mask already worn is handed to the handler
        // directly. 0 stands for no previous mask.
        HeroData_MaskEquipped(maskData?.MaskId ?? 0, Data.EquippedMaskId);
        // An id for which the manager has no rune is passed over.
        foreach (long id in Data.EquippedRuneIds) if (RunesManager.Instance.GetRuneDataById(id) is { } rune) AddRuneStat(rune.GetStat());
        // Fetches the team stats that are already in force; later ones come through the event
        // hooked in Init.
        if (HeroesManager.isInstanceReady) foreach (var type in HeroesManager.Instance.GetAllTeamRuneStatTypes()) UpdateRuneStat(type);
        foreach (var skill in passiveSkills) skill.InitPassiveSkill(Data.GetPassiveSkillBySettings(skill.Settings));
        maxChainLengthPassiveSkill?.InitPassiveSkill(Data.MaxChainPassiveSkillData);
        RelocatePosition(position);
        // Comes after mask, runes and passive skills, because a calculation made before them could
        // not count them.
        RecalculateStats();
        MissionManager.Instance.SetHeroObjectiveCallback(this);
    }

    /// Only to be looked at, on the selection screen.
    public void SetupHeroForSelection(HeroData heroData)
    {
        Data = heroData;
        Data.SetMaskSkin(this, HeroData.KeepCosmeticMask);
        Data.SetCostumeSkin(Data.SkinIndex, false);
        Dress();
        ToggleUI(false);
    }

    public void RelocatePosition(PositionCharacter position)
    {
        // The old place is given up while assignedPosition still points to it; after the
        // assignment below it could not be found any more.
        LeavePosition();
        position.AssignedCharacter = this;
        assignedPosition = position;
        Transform.Position = position.ThisTransform.Position;
        // Without a skeleton he is moved, but neither scaled nor given new places for his bars.
        if (heroSkeleton == null) return;
        heroSkeleton.Transform.LocalScale = position.ThisTransform.LocalScale;
        PlaceBars(isAtOnce: true);
    }

    /// When a battle starts. After a prestige nobody is hurt.
    public override void Activate()
    {
        // Must come before the check of the flag further down, or the health saved before the
        // prestige would be put back.
        if (GameManager.Living is { IsReturnFromPrestige: true }) isLoadSaveData = false;
        base.Activate();
        if (CurrentState == State.Alive)
        {
            UpdateActionState(ActionState.Idle);
            PlayAnimation(heroSettings.IdleAnimationAsset, true);
        }
        ultimateCountdown = 0;
        CheckPassiveSkills();
        // Saved health and shield are used once, after base.Activate and the passive skills. With
        // the flag cleared, a later activation skips this step.
        if (isLoadSaveData)
        {
            isLoadSaveData = false;
            CurrentHealth = saveHealth;
            CurrentShield = saveShield;
        }
        // Stands last so that the bars appear with the restored values.
        ShowBars();
    }

    public void CheckPassiveSkills()
    {
        foreach (var skill in passiveSkills) skill.CheckEffectState();
    }

    /// In the middle of a battle: he drops in before a dark scene.
    public void UnlockActivate()
    {
        // Calls the base directly and not Activate, so no saved health is applied and the passive
        // skills are not checked here.
        base.Activate();
        ChangeToSortingLayer(SortingLayer.OnTop);
        GameViewManager.Instance.ShowUltimateDimOverlay(0).Complete();
        UpdateActionState(ActionState.Idle);
        PlayAnimationAndIdle(heroSettings.DropAnimationAsset, true);
        EffectManager.Living?.CreatePrestigeSelectHeroEffect(Transform.Position);
        // After a second EndUnlock puts him back among the characters. The delay has the hero as
        // its id, so Tweens.Kill(this) in OnDestroyed cancels it if he goes first.
        Tweens.After(1, EndUnlock).Id(this);
        ultimateCountdown = 0;
        ShowBars();
    }

    void EndUnlock()
    {
        ChangeToSortingLayer(SortingLayer.Characters);
        GameViewManager.Instance.HideUltimateDimOverlay(0).Complete();
    }

    void ShowBars()
    {
        UpdateReviveBar();
        UpdateUltimateBar(true);
        ToggleUI(true);
    }

    protected override void OnUpdate()
    {
        // The base is updated during a pause too; only what follows waits for the game to run.
        base.OnUpdate();
        if (!IsGameRunning) return;
        if (IsCasting) ActionStateCheck();
        // A dead hero gains no ultimate charge, and a state other than these two ticks neither.
        if (CurrentState == State.Dead) TickRevive();
        else if (CurrentState == State.Alive) TickUltimateCharge();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Living is tested for null here and below, since a manager may be gone before the hero.
        if (checkingMonsterDeath) MonstersManager.Living?.OnMonsterDeath -= OnMonsterDeathChargeUltiChance;
        // Data is null until InitHero or SetupHeroForSelection has run. After the latter alone
        // nothing was subscribed, and removing an absent handler does nothing.
        if (Data != null)
        {
            Data.OnMaskEquipped -= HeroData_MaskEquipped;
            Data.OnRuneEquipped -= HeroData_RuneEquipped;
            Data.OnRuneUnequipped -= HeroData_RuneUnequipped;
            Data.OnRuneUpdated -= UpdateRuneStatAmount;
            Data.OnCostumeChanged -= HeroData_CostumeChanged;
            Data.OnMaskSkinChanged -= HeroData_MaskSkinChanged;
        }
        LeaveMask();
        HeroesManager.Living?.OnTeamRuneStatUpdated -= UpdateRuneStat;
        HeroesManager.Living?.OnGetAutoAttackTarget -= HeroesManager_OnGetAutoAttackTarget;
        LeavePosition();
        // Goes from the end, so the indexes still to come stay valid if RemoveRuneStat takes its
        // entry out of the list.
        for (int i = appliedRuneStatsList.Count - 1; i >= 0; i--) RemoveRuneStat(appliedRuneStatsList[i]);
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatContainer_OnStatsUpdated;
        RunesManager.Living?.OnRuneLevelBoostChanged -= RecalculateStats;
        UnloadAudio();
        // Ends the tweens that carry the hero as their id, such as the delayed EndUnlock, which
        // would otherwise run on a destroyed hero.
        Tweens.Kill(this);
    }
}
