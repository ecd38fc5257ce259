/*
 * Works out how many free eggs wait and how long until the next, from the server's time and
 * `LastFreeCore`. StartCores sets up the countdown or, before the feature is open, waits for a
 * stage that opens it. OnUpdate then counts down locally, and RecalculateFreeCoreCountAndTimer
 * corrects it after a hatch or a return to the app. HatchFree asks the server, whose answer
 * reaches HatchPet.
 */
namespace Trovanites.Game;

/// Free eggs: one every few hours, two at most.
partial class PetsManager
{
    public const int TutorialPetId = 0;
    const int MostCores = 2, LastStageWithout = 24;
    const float Cooldown = 14400, SecondsPerMinute = 60, ShortestCooldown = 3600;

    bool isUpdatingTimer;

    public int CoreCount { get; private set; }
    /// Seconds until the next one.
    public float CoreTimer { get; private set; }
    /// <summary>
    /// With this early default the elapsed time is far beyond two cooldowns, so a first recount
    /// gives both eggs.
    /// </summary>
    public DateTime LastFreeCore { get; private set; } = DateTime.UnixEpoch;
    public bool HadTutorialPet { get; private set; }

    /// The server reduces it by no more than three hours either.
    public static float FreeCoreCooldown =>
        Math.Max(ShortestCooldown, Cooldown - SecondsPerMinute * (float)GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FreePetCoreCooldownReduction));

    /// <summary>
    /// Stage 24 is still closed and 25 is open; one prestige opens it at whatever stage.
    /// </summary>
    static bool IsOpen => PlayerManager.Instance.Stage > LastStageWithout || PlayerManager.Instance.Prestige > 0;

    void StartCores()
    {
        CoreTimer = FreeCoreCooldown;
        HadTutorialPet = isUpdatingTimer = PlayerManager.Instance.Stage > LastStageWithout || PlayerManager.Instance.Prestige > 0;
        if (!isUpdatingTimer) PlayerManager.Instance.OnStageUpdated += CheckPetUpdate;
    }

    void CheckPetUpdate()
    {
        if (!IsOpen) return;
        // Leaves the event once open, so later stages don't recount.
        PlayerManager.Instance.OnStageUpdated -= CheckPetUpdate;
        RecalculateFreeCoreCountAndTimer();
    }

    void RecalculateFreeCoreCountAndTimer()
    {
        if (!IsOpen) return;
        double elapsed = (TimeManager.Instance.ServerUtcTime - LastFreeCore).TotalSeconds;
        float cooldown = FreeCoreCooldown;
        isUpdatingTimer = elapsed <= MostCores * cooldown;
        // With a cooldown of 14400 and 20000 seconds gone, 1.39 is cut to 1 egg, and the timer
        // gets 2 * 14400 - 20000 = 8800. A clock behind `LastFreeCore` is clamped to 0 eggs.
        CoreCount = (int)Math.Clamp(elapsed / cooldown, 0, MostCores);
        CoreTimer = isUpdatingTimer ? (float)(cooldown * (CoreCount + 1) - elapsed) : 0;
        OnCoreUpdated.Raise();
    }

    protected override void OnUpdate()
    {
        if (!isUpdatingTimer) return;
        CoreTimer -= Clock.Delta;
        if (CoreTimer > 0) return;
        CoreCount = Math.Min(CoreCount + 1, MostCores);
        CoreTimer = FreeCoreCooldown;
        isUpdatingTimer = CoreCount < MostCores;
        OnCoreUpdated.Raise();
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
        // Must be set before the recount, which measures from it; the save comes last to include
        // the new pets.
        LastFreeCore = data.newLastFreeCoreDate;
        RecalculateFreeCoreCountAndTimer();
        foreach (var pet in data.newPets) AddPetFromServerReturnData(pet);
        GameManager.Instance.SaveGame(false);
    }

    /// The pets' lesson has nothing to show any more. One that a closed game cut short is given again.
    public bool CheckPetTutorial() => EquipPetCount > 0 || AllPets.Count > 1 || AllPets.Values.Any(static p => p.Level > 1);

    public void AddTutorialPet()
    {
        HadTutorialPet = true;
        if (!AllPets.ContainsKey(TutorialPetId)) AddPet(new(GetPetSettingByPetId(TutorialPetId)!, 1));
    }

    /// <summary>
    /// Adds no eggs by itself: what the recount gives depends on `LastFreeCore`, and it does
    /// nothing until the feature is open.
    /// </summary>
    public void AddTutorialCores() => RecalculateFreeCoreCountAndTimer();
}
