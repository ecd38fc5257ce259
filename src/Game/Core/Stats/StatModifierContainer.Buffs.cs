/*
 * Adds timed buffs to the container. AddBuff puts a buff into a list sorted by end and folds its
 * modifiers into the shared totals; OnUpdate takes ended ones off the tail, and RemoveBuff folds
 * them out again and tells listeners. Any change to a single buff's end has to take it out of the
 * list and insert it anew, since the expiry check and the binary search both rely on the order.
 */
namespace Trovanites.Game;

public sealed partial class StatModifierContainer
{
    /// Latest end first.
    public sealed class BuffReverseSortComparer : IComparer<Buff>
    {
        /// <summary>
        /// Ends 30 and 10 compare as 10 to 30, which is negative, so 30 comes first.
        /// </summary>
        public int Compare(Buff? x, Buff? y)
        {
            if (x == null || y == null) return (x == null ? 0 : 1) - (y == null ? 0 : 1);
            return y.ExpiringTime.CompareTo(x.ExpiringTime);
        }
    }

    static readonly BuffReverseSortComparer BUFF_REVERSE_COMPARER = new();

    /// The next one to end is the last.
    readonly List<Buff> buffsList = [];
    /// <summary>
    /// Active types of which just one may run. AddBuff never enters the types that may be several,
    /// so GetBuffRemainingDuration gives 0 for those.
    /// </summary>
    readonly HashSet<BuffType> buffTypesHashSet = [];

    /// After a buff ended or was cleared; not when a stronger one of its type took its place.
    public event Action<BuffType>? OnBuffsRemoved;

    protected override void OnStart()
    {
        GameManager.Living?.OnBeforeResume += SkipPause;
    }

    protected override void OnDestroyed()
    {
        GameManager.Living?.OnBeforeResume -= SkipPause;
    }

    protected override void OnUpdate()
    {
        // Looking at the tail is enough, as it ends first. RemoveBuff returns false while the
        // fighters wait, which also ends this loop; otherwise it would spin on the same buff.
        while (buffsList.Count > 0 && buffsList[^1].ExpiringTime < Clock.Game && RemoveBuff(buffsList.Count - 1)) { }
    }

    /// Paused time uses up no buff.
    void SkipPause()
    {
        // All ends move by the same amount, so the order holds without sorting.
        foreach (var buff in buffsList) buff.ExpiringTime += GameManager.Instance.PauseTime;
    }

    /// Types of which several may be active at once.
    public bool CheckBuffDuplicateEnabled(BuffType type) =>
        type is BuffType.Weaken or BuffType.Cripple or BuffType.SlowAttack or BuffType.DamageMouse or BuffType.HealMouse or BuffType.HealPet;

    /// Of other types only the strongest counts; a weaker one merely sets a new end.
    public bool AddBuff(BuffType buffType, StatModifier[] modifiers, float duration, bool last)
    {
        // One that is given in a pause begins at its end.
        double now = GameManager.FightersWait ? GameManager.Instance.PauseTime : Clock.Game;
        var buff = new Buff(buffType, modifiers, now + duration, last);
        if (!CheckBuffDuplicateEnabled(buffType) && !buffTypesHashSet.Add(buffType))
        {
            int index = IndexOf(buffType);
            var old = buffsList[index];
            buffsList.RemoveAt(index);
            // The first modifier decides. If 0.5 runs until 20 and 0.3 comes at 15 for 10 seconds,
            // the 0.5 stays and now ends at 25. Equal strength also just moves the end, even to an
            // earlier time. The modifiers mustn't be empty here.
            if (buff.FoldedAmounts[0] <= old.FoldedAmounts[0])
            {
                old.ExpiringTime = buff.ExpiringTime;
                Insert(old);
                return true;
            }
            // Not through RemoveBuff, because the type stays active and must remain in
            // buffTypesHashSet.
            FoldOut(old);
        }
        // In the list before the totals change, so a listener told by Add already finds the buff.
        Insert(buff);
        foreach (var modifier in modifiers) Add(modifier, modifier.Amount);
        return true;
    }

    public float GetBuffRemainingDuration(BuffType type) =>
        buffTypesHashSet.Contains(type) ? (float)(buffsList[IndexOf(type)].ExpiringTime - Clock.Game) : 0;

    public void ExtendBuffTime(BuffType type, float seconds)
    {
        // FindAll makes a separate list, which allows removing and inserting during the loop.
        foreach (var buff in buffsList.FindAll(b => b.BuffType == type))
        {
            buffsList.Remove(buff);
            buff.ExpiringTime += seconds;
            Insert(buff);
        }
    }

    /// What buffs, and bonuses that pass like them, make of a total.
    public double GetPassingAmount(StatModifier.Type type)
    {
        // Starts from fresh totals, so these amounts combine by the same rules as the container's
        // own but without its lasting bonuses.
        var totals = new StatTotals();
        foreach (var buff in buffsList)
            for (int i = 0; i < buff.StatModifier.Length; i++) if (buff.StatModifier[i].ModifierType == type) totals.Add(type, buff.FoldedAmounts[i]);
        foreach (var modifier in permanentModifiersHashSet) if (modifier.IsPassing && modifier.ModifierType == type) totals.Add(type, modifier.Amount);
        return totals.GetStatAmount(type);
    }

    /// <summary>
    /// Depends on the order of BuffType: a debuff must stand between Stun and Marked.
    /// </summary>
    public bool HasDebuffs => buffsList.Exists(static b => b.BuffType is >= BuffType.Stun and <= BuffType.Marked);
    public bool HasBuffs => GetBuffsCount > 0;
    /// Without debuffs and invulnerability.
    public int GetBuffsCount
    {
        get
        {
            int count = 0;
            foreach (var buff in buffsList) if (buff.BuffType.IsGood) count++;
            return count;
        }
    }

    public int GetBuffCount(BuffType type)
    {
        int count = 0;
        foreach (var buff in buffsList) if (buff.BuffType == type) count++;
        return count;
    }

    /// <summary>
    /// True clears every buff, false spares those with LastAfterDeath. If a handler cuts the list
    /// from five to one while i is 4, the next index is min(4, 1) - 1 = 0. While the fighters wait
    /// nothing is removed.
    /// </summary>
    public void ClearBuffs(bool ignoreLastAfterDeath)
    {
        // A handler of the removal may remove more.
        for (int i = buffsList.Count - 1; i >= 0; i = Math.Min(i, buffsList.Count) - 1)
            if (ignoreLastAfterDeath || !buffsList[i].LastAfterDeath) RemoveBuff(i);
    }

    bool RemoveBuff(int index)
    {
        if (GameManager.FightersWait) return false;
        var buff = buffsList[index];
        buffTypesHashSet.Remove(buff.BuffType);
        buffsList.RemoveAt(index);
        FoldOut(buff);
        // Raised last, so handlers see the buff gone and the totals already without it.
        OnBuffsRemoved.Raise(buff.BuffType);
        return true;
    }

    void FoldOut(Buff buff)
    {
        // Takes out the amounts that were folded in, not the modifiers' present ones, or a
        // modifier changed meanwhile would leave a remainder in the total.
        for (int i = 0; i < buff.StatModifier.Length; i++) Remove(buff.StatModifier[i], buff.FoldedAmounts[i]);
    }

    int IndexOf(BuffType type)
    {
        for (int i = 0; i < buffsList.Count; i++) if (buffsList[i].BuffType == type) return i;
        return -1;
    }

    void Insert(Buff buff)
    {
        // Without an equal end the search returns the complement of the place to insert: for 20
        // among 30 and 10 it gives ~1, so 20 goes to index 1.
        int index = buffsList.BinarySearch(buff, BUFF_REVERSE_COMPARER);
        buffsList.Insert(index < 0 ? ~index : index, buff);
    }
}
