/*
 * Holds two kinds of bonus. A slot machine's buff belongs to a place and goes to the hero who
 * stands there, while the birthday buff reaches the team through GlobalStatManager.
 * HeroBirthdayBuffChecking decides whether the latter should be on, and must be run whenever the
 * event or the team's members change.
 */
namespace Trovanites.Game;

/// What slot machines and the birthday give the team.
partial class HeroesManager
{
    StatModifier? teamDamageBuff, teamHpBuff;
    /// <summary>
    /// True while both birthday modifiers are with GlobalStatManager. It keeps repeated checks from
    /// adding a second pair, of which the first could no longer be removed.
    /// </summary>
    bool isApplied;

    /// By place in the team: the buff stays with the place.
    public StatModifier?[] SlotMachineBuffs { get; } = new StatModifier?[TEAM_SIZE];

    public event Action? OnHeroBirthdayBuffChecking;

    public void RegisterSlotMachineBuff(int index, float amount)
    {
        if (!SlotMachineBuffs.HasIndex(index)) { Log.Warning($"The team has no place {index} for a slot machine's buff"); return; }
        var hero = heroes.ElementAtOrDefault(index);
        // The buff is taken off, changed and put on again, so that the hero takes in the new
        // amount. Gains add up: 0.5 makes a factor of 1.5, and another 0.25 makes 1.75.
        if (SlotMachineBuffs[index] is { } buff)
        {
            hero?.RemoveStat(buff);
            buff.UpdateAmount(buff.Amount + amount);
        }
        else buff = SlotMachineBuffs[index] = new(StatModifier.Type.AttackDamageAndMaxHealthIncrease, amount + 1);
        hero?.ApplyStat(buff);
    }

    public void ResetSlotMachineBuff()
    {
        for (int i = 0; i < TEAM_SIZE; i++)
        {
            if (SlotMachineBuffs[i] is { } buff && heroes.HasIndex(i)) heroes[i]?.RemoveStat(buff);
            SlotMachineBuffs[i] = null;
        }
    }

    /// The team is stronger while the birthday hero fights in it.
    public void HeroBirthdayBuffChecking()
    {
        // Without the event the buff goes. With an event that has no data the buff stays as it is.
        // With data, the team decides.
        var events = EventsManager.Instance;
        if (!events.CheckIsEventActive(EventCode.HeroBirthday)) RemoveHeroBirthdayBuff();
        else if (events.GetEvent(EventCode.HeroBirthday)?.GetData<HeroBirthdayEventData>() is { } birthday)
        {
            if (!heroes.Exists(h => h?.Data.HeroSettings.HeroId == birthday.HeroId)) RemoveHeroBirthdayBuff();
            else if (!isApplied) ApplyHeroBirthdayBuff(birthday.BuffPercentage);
        }
        OnHeroBirthdayBuffChecking.Raise();
    }

    void ApplyHeroBirthdayBuff(float amount)
    {
        isApplied = true;
        GlobalStatManager.Instance.ApplyStat(teamDamageBuff = new(StatModifier.Type.GlobalAttackDamageIncrease, amount));
        GlobalStatManager.Instance.ApplyStat(teamHpBuff = new(StatModifier.Type.GlobalMaxHealthIncrease, amount));
    }

    public void RemoveHeroBirthdayBuff()
    {
        if (!isApplied) return;
        isApplied = false;
        GlobalStatManager.Instance.RemoveStat(teamDamageBuff!);
        GlobalStatManager.Instance.RemoveStat(teamHpBuff!);
    }

    void EventsManager_OnEventJoined(EventCode code)
    {
        if (code == EventCode.HeroBirthday) HeroBirthdayBuffChecking();
    }

    void EventsManager_OnEventStateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        if (changed.Code == EventCode.HeroBirthday) HeroBirthdayBuffChecking();
    }
}
