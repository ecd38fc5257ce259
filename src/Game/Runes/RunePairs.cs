namespace Trovanites.Game;

/// Two equal runes that are to become one. The first one stays and rises; the second one goes.
public sealed class RunePair
{
    public RuneData? rune1, rune2;

    public long runeId1 => rune1?.RuneId ?? -1;
    public long runeId2 => rune2?.RuneId ?? -1;
    /// One of them waits for its partner.
    public bool Hold => rune1 == null || rune2 == null;
    public bool AreBothWorn => rune1?.EquippedHero != null && rune2?.EquippedHero != null;
    public RuneData Either => (rune1 ?? rune2)!;
}

/// Which runes the player has paired, out of groups of equal ones.
public sealed class RunePairs(List<List<RuneData>> groups)
{
    readonly List<RunePair> pairs = [];
    readonly Dictionary<RuneData, RunePair> pairOf = [];

    public IEnumerable<RunePair> Complete => pairs.Where(static p => !p.Hold);
    /// What fusing them adds to the mastery.
    public int Experience => Complete.Sum(static p => p.Either.Level + 1);

    /// How many pairs become such a rune.
    public int CountOf(RuneData outcome) => Complete.Count(p => p.Either is var rune && (rune.Shape, rune.Color, rune.Level + 1) == (outcome.Shape, outcome.Color, outcome.Level));

    /// Of its pair among those of equal runes, from 1 on; 0 while it waits, null without one.
    public int? NumberOf(RuneData rune) => pairOf.GetValueOrDefault(rune) switch
    {
        null => null,
        { Hold: true } => 0,
        var own => Complete.Where(p => p.Either.CanFuseWith(rune)).TakeWhile(p => p != own).Count() + 1,
    };

    /// False when it finds no partner.
    public bool Toggle(RuneData rune)
    {
        if (pairOf.Remove(rune, out var own)) Leave(own, rune);
        else if (pairs.Find(p => p.Hold && p.Either.CanFuseWith(rune)) is { } waiting) Join(waiting, rune);
        else if (FreeIn(GroupOf(rune)).Any(r => r != rune)) pairs.Add(pairOf[rune] = new() { rune1 = rune });
        else return false;
        return true;
    }

    void Leave(RunePair own, RuneData rune)
    {
        if (own.Hold) pairs.Remove(own);
        else if (own.rune1 == rune) own.rune1 = null;
        else own.rune2 = null;
    }

    /// It gets the last number. No hero loses his rune to one that nobody wears.
    void Join(RunePair waiting, RuneData rune)
    {
        if (waiting.rune1 == null) waiting.rune1 = rune;
        else waiting.rune2 = rune;
        if (waiting is { rune1.EquippedHero: null, rune2.EquippedHero: not null }) (waiting.rune1, waiting.rune2) = (waiting.rune2, waiting.rune1);
        pairOf[rune] = waiting;
        pairs.Remove(waiting);
        pairs.Add(waiting);
    }

    List<RuneData> GroupOf(RuneData rune) => groups.Find(g => g.Contains(rune))!;
    IEnumerable<RuneData> FreeIn(List<RuneData> group) => group.Where(r => !pairOf.ContainsKey(r));

    /// Worn runes stay wherever they find a partner that isn't worn. False when nothing new could be paired.
    public bool SelectAll()
    {
        int before = Complete.Count();
        foreach (var group in groups)
        {
            foreach (var worn in group) if (worn.EquippedHero != null && !pairOf.ContainsKey(worn) && Toggle(worn)) PairWithFree(group);
            foreach (var rune in group) if (!pairOf.ContainsKey(rune)) Toggle(rune);
        }
        foreach (var waiting in pairs.FindAll(static p => p.Hold)) Toggle(waiting.Either);
        return Complete.Count() > before;
    }

    void PairWithFree(List<RuneData> group)
    {
        if (FreeIn(group).OrderBy(static r => r.EquippedHero != null).FirstOrDefault() is { } partner) Toggle(partner);
    }

    public void Clear()
    {
        pairs.Clear();
        pairOf.Clear();
    }
}
