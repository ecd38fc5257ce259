/*
 * Counts the free eggs from a single date, LastFreeCore, and the server's time.
 * RecalculateFreeCoreCountAndTimer derives the count and the next date from it and raises
 * OnCoreUpdated; it runs when the timer ends, after a hatch, on load and when the app resumes.
 * Until the stage is reached, StartCores leaves the timer off and waits for a stage update.
 */
namespace Trovanites.Game;

/// Free eggs: one every few hours, two at most.
partial class PetsManager
{
    public const int TutorialPetId = 0;
    const int LastStageWithout = 24;

    bool isUpdatingTimer;
    DateTime nextCore;

    public int CoreCount { get; private set; }
    /// Seconds until the next one; 0 when no more fit.
    public float CoreTimer => MathF.Max(0, (float)(nextCore - TimeManager.Instance.ServerUtcTime).TotalSeconds);
    public DateTime LastFreeCore { get; private set; } = DateTime.UnixEpoch;
    public bool HadTutorialPet { get; private set; }

    /// In seconds, as the server counts it.
    public static float FreeCoreCooldown =>
        (float)Content.Server.Limits.FreeCoreCooldown(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FreePetCoreCooldownReduction)).TotalSeconds;

    static bool IsStageReached => PlayerManager.Instance.Stage > LastStageWithout || PlayerManager.Instance.Prestige > 0;
    static bool IsOpen => IsStageReached || DebugTools.UnlockAllMinStages;

    void StartCores()
    {
        nextCore = TimeManager.Instance.ServerUtcTime.AddSeconds(FreeCoreCooldown);
        (HadTutorialPet, isUpdatingTimer) = (IsStageReached, IsOpen);
        // Subscribed only while closed; CheckPetUpdate removes itself at the first update that
        // finds the eggs open.
        if (!isUpdatingTimer) PlayerManager.Instance.OnStageUpdated += CheckPetUpdate;
    }

    void CheckPetUpdate()
    {
        if (!IsOpen) return;
        PlayerManager.Instance.OnStageUpdated -= CheckPetUpdate;
        RecalculateFreeCoreCountAndTimer();
    }

    void RecalculateFreeCoreCountAndTimer()
    {
        if (!IsOpen) return;
        double elapsed = (TimeManager.Instance.ServerUtcTime - LastFreeCore).TotalSeconds;
        float cooldown = FreeCoreCooldown;
        // With a cooldown of 100 s and 150 s gone, the count is 1 and the next egg is due at 200
        // s, so CoreTimer shows 50. Past the maximum, updating stops and nextCore falls to its
        // default, which makes CoreTimer 0. A date in the future is clamped to a count of 0.
        isUpdatingTimer = elapsed <= ServerLimits.MaxCores * cooldown;
        CoreCount = (int)Math.Clamp(elapsed / cooldown, 0, ServerLimits.MaxCores);
        nextCore = isUpdatingTimer ? LastFreeCore.AddSeconds(cooldown * (CoreCount + 1)) : default;
        OnCoreUpdated.Raise();
    }

    protected override void OnUpdate()
    {
        // The flag matters as much as the timer: with a full store CoreTimer stays 0, and without
        // the flag the event would be raised on each update.
        if (isUpdatingTimer && CoreTimer <= 0) RecalculateFreeCoreCountAndTimer();
    }

    public void SettleTheClock()
    {
        LastFreeCore = TimeManager.Instance.Passed(LastFreeCore);
        RecalculateFreeCoreCountAndTimer();
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!paused) RecalculateFreeCoreCountAndTimer();
    }

    /// The server decides who is in the eggs.
    public void HatchFree(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.HatchFreePets(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FreePetCoreCooldownReduction), ServerManager.Book<HatchPetReturnData>(HatchPet, callback));

    public void HatchPet(HatchPetReturnData data)
    {
        // The date comes from the server's answer and is set before recalculating, so the eggs
        // just used leave the count. Saving comes last, when the new pets are in.
        LastFreeCore = data.newLastFreeCoreDate;
        RecalculateFreeCoreCountAndTimer();
        foreach (var pet in data.newPets) AddPetFromServerReturnData(pet);
        GameManager.Instance.SaveGame(false);
    }

    /// The pets' lesson has nothing to show any more. Whoever has only bought some doesn't know yet that they come along.
    public bool CheckPetTutorial() => EquipPetCount > 0;

    public void AddTutorialPet()
    {
        // Until this is set, HatchPetItem presents even a further copy as a new pet. A repeated
        // call adds no second pet, but raises the event again.
        HadTutorialPet = true;
        if (!AllPets.ContainsKey(TutorialPetId)) AddPet(new(GetPetSettingByPetId(TutorialPetId)!, 1));
        OnTutorialPetAdded.Raise();
    }

    public void AddTutorialCores() => RecalculateFreeCoreCountAndTimer();
}
