/*
 * Applies a set of stat modifiers for a time and removes them when it is over. While the game
 * runs, the end is kept on the steady clock in endsAt; in the save it is a server time, endTime.
 * Activate sets the end and applies the modifiers, OnUpdate watches the clock, and Deactivate
 * takes them back. A loaded run waits in endTime until server time is known, then begins again
 * with only what is left.
 */
namespace Trovanites.Game;

/// Changes stats for some hours, through starts and absences.
public abstract class DurationPerk : Perk
{
    const double Hour = 3600;

    internal float durationInHours = 3;

    /// Of a loaded one, until the server's clock tells what is left of it.
    DateTime? endTime;
    /// <summary>
    /// In seconds of Clock.Steady, so it means nothing in another session and is never saved as it
    /// is.
    /// </summary>
    double endsAt;
    StatModifier[] modifiers = [];

    public override string Description => string.Format(base.Description, ActualDurationInHours);
    public override double DurationRemaining => Math.Max(endsAt - Clock.Steady, 0);
    public override PerkEffectType EffectType => PerkEffectType.Buff;
    public override PerkInGame? InGamePerk => GameViewManager.Instance.PerkInGameOf(GetPerkType);

    /// Whole hours.
    public virtual double ActualDurationInHours =>
        GlobalStatManager.isInstanceReady ? Math.Round(durationInHours + GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.PerkDurationIncrease)) : durationInHours;

    protected abstract StatModifier[] CreateModifiers();

    public override void Init()
    {
        base.Init();
        // Made once, so that Deactivate removes the same objects that Activate applied. Changing a
        // multiplier after this has no effect.
        modifiers = CreateModifiers();
        TimeManager.Instance.OnServerTimeSynced += OnServerTimeSynced;
    }

    protected override void OnDestroyed()
    {
        TimeManager.Living?.OnServerTimeSynced -= OnServerTimeSynced;
    }

    public override bool Activate()
    {
        // False for one that runs already; PerksManager.UseCharge then puts the charge back into
        // the stock.
        if (!base.Activate() || IsActive) return false;
        // Set before IsActive, whose setter raises OnActiveStateChanged: listeners then read the
        // right DurationRemaining. Three hours become 3 * 3600 = 10800 seconds.
        EndIn(ActualDurationInHours * Hour);
        IsActive = true;
        foreach (var modifier in modifiers) GlobalStatManager.Instance.ApplyStat(modifier);
        return true;
    }

    public override bool Deactivate()
    {
        if (!base.Deactivate() || !IsActive) return false;
        IsActive = false;
        foreach (var modifier in modifiers) GlobalStatManager.Instance.RemoveStat(modifier);
        return true;
    }

    protected override void OnUpdate()
    {
        if (IsActive && endsAt < Clock.Steady) Deactivate();
    }

    /// Of one that runs.
    public void ExtendDuration(double hours)
    {
        // Adds to what is left, not to the full length: with 1 hour left, 1.5 more hours give 3600
        // + 5400 = 9000 seconds from now.
        if (IsActive) EndIn(DurationRemaining + hours * Hour);
    }

    void EndIn(double seconds)
    {
        endsAt = Clock.Steady + seconds;
        // A new end replaces a loaded one, which the next sync would otherwise act on.
        endTime = null;
    }

    internal override PerksManager.PerksLocalSaveData.Perk GetSaveData()
    {
        var saved = base.GetSaveData();
        // One that doesn't run writes endTime back as it was. A loaded run still waiting for the
        // server's clock thus survives a save made in the meantime.
        saved.endTime = IsActive ? TimeManager.Instance.ServerUtcTime.AddSeconds(DurationRemaining) : endTime;
        return saved;
    }

    internal override void LoadSaveData(PerksManager.PerksLocalSaveData.Perk saved)
    {
        base.LoadSaveData(saved);
        endTime = saved.endTime;
        // The sync may have come before the save was loaded, so there is no waiting for the event
        // then.
        if (TimeManager.Instance.IsServerTimeSync) OnServerTimeSynced();
    }

    void OnServerTimeSynced()
    {
        if (endTime is not { } end) return;
        // Cleared first, so that a later sync doesn't begin the same run again.
        endTime = null;
        double left = (end - PlayerManager.Instance.LatestTime).TotalSeconds;
        // Nothing happens if the end passed during the absence. Otherwise Activate sets the full
        // length, and EndIn then cuts it to the rest: an end at 14:00 seen at 13:30 leaves 1800
        // seconds.
        if (left <= 0 || !Activate()) return;
        EndIn(left);
        InGamePerk?.PlayEffect();
    }
}
