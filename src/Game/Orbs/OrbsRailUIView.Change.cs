namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const int MostAutoClicks = 10;

    /// Chooses plain orbs at random; `autoConvert` changes them at once.
    public List<Orb> UpgradeRandomOrbs(OrbSpecialType specialType, int orbCount, bool autoConvert)
    {
        var chosen = new List<Orb>();
        foreach (var orb in RandomEx.Shuffle(orbsList))
        {
            if (orbCount <= 0) break;
            if (orb.Special != OrbSpecialType.None || !orb.CanChangeOwner || !autoConvert && orb.IsMoving) continue;
            if (autoConvert)
            {
                orb.Special = specialType;
                if (orbCount == 1) OnSpecialOrbSpawned.Raise(orb);
            }
            chosen.Add(orb);
            orbCount--;
        }
        return chosen;
    }

    public Orb UpgradeSpecificOrb(int index, OrbSpecialType specialType)
    {
        if (index == 0 && orbsList.Count == 0) SpawnOrb(true, OrbSpecialType.None, 0);
        var orb = orbsList[index];
        orb.Special = specialType;
        OnSpecialOrbSpawned.Raise(orb);
        return orb;
    }

    public void TriggerOnSpecialOrbSpawned(Orb orb) => OnSpecialOrbSpawned.Raise(orb);

    /// After unscaled seconds the orbs of the other hero with most of them are this one's.
    public void ChangeHeroOrb(Hero hero, float delay)
    {
        if (GetMostOrbsHero(hero) is not { } other) return;
        var orbs = orbsList.Take(maxOrbs).Where(o => o.CanChangeOwner && o.Owner == other).ToList();
        Tweens.AfterReal(delay, () =>
        {
            // Some may have been used meanwhile.
            foreach (var orb in orbs) if (orb.CanChangeOwner && orb.Owner == other) orb.ChangeOwner(hero);
            UpdateNonMovingExistingOrbs();
        }).Id(this);
    }

    /// Of two with as many, the one nearer the front.
    public Hero? GetMostOrbsHero(Hero? ignoreHero) =>
        orbsList.Where(o => o.OwnerHero is { } hero && hero != ignoreHero).GroupBy(o => o.OwnerHero).MaxBy(orbs => orbs.Count())?.Key;

    /// Fires about ten hero orbs from the front. Answers how many.
    public int ActivateOrbsWithDelay(float dmg, float gold, Color? ringColor = null)
    {
        int count = 0;
        for (int i = 0; i < orbsList.Count && count < MostAutoClicks;)
        {
            var orb = orbsList[i];
            int length = orb.OwnerHero != null ? orb.OwnerChain?.ChainLength ?? 1 : 0;
            if (length > 0) orb.ClickOrb(dmg, gold, ringColor);
            count += length;
            i += Math.Max(1, length);
        }
        return count;
    }
}
