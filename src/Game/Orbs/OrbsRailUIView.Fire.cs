/*
 * Fires tapped chains. OrbChainActivationCallback starts a FireChain routine, which pulls the orbs
 * together, sends the tapped one to its owner or sets off its boost, takes the chain off the rail
 * and hands the gains over on arrival. Several routines may run at once, and firingChains counts
 * them. The list `leaving` holds the orbs that a routine must give back to the pool, which its
 * finally block does even if it is stopped early.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    const float ORB_MOVE_PER_INDEX_DISTANCE = 0.03f, ORB_ENLARGE_SIZE = 1.4f, EnlargeTime = 0.1f, BOOSTORB_TWEEN_STARTSCALE = 4, BOOSTORB_TWEEN_DURATION = 0.2f;
    /// That leaves a present.
    public const int ShortestBoostChain = 4;

    /// Each may bring more orbs.
    int firingChains;

    /// Every chain on the rail calls it when it is tapped.
    public void OrbChainActivationCallback(OrbChain orbChain)
    {
        // Read first, as the routine later empties the chain.
        int length = orbChain.ChainLength;
        StartRoutine(FireChain(orbChain));
        ScoreChain(orbChain, length);
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.OrbsUsedL, (long)length);
    }

    /// Several chains may be on their way at once. However it ends, the chain's orbs go back to the pool.
    IEnumerator<Wait> FireChain(OrbChain chain)
    {
        // Kept as a value, because the chain is back in the pool long before HandOver needs the
        // numbers.
        var data = chain.GetData();
        var tapped = chain.ActivatedOrb!;
        var owner = tapped.Owner;
        List<Orb> leaving = [.. chain.Orbs];
        // Other owners, and boosts without one, count as a single orb whatever the length.
        BlockInputBeforeBurst(owner is Hero ? data.Length : 1);
        Sequence? pull = null;
        var waitingPet = owner as Pet;
        firingChains++;
        try
        {
            tapped.Transform.SetAsLast();
            tapped.Transform.ScaleTo(tapped.Transform.LocalScale * ORB_ENLARGE_SIZE, EnlargeTime).Unscaled();
            if (leaving.Count > 1) pull = PullTogether(leaving, tapped);
            // Waits for the slower of the two: an orb 3 slots away needs 0.09 seconds, so the 0.1
            // for enlarging decides; 4 slots need 0.12.
            yield return Wait.RealSeconds(MathF.Max(EnlargeTime, pull?.Duration ?? 0));

            tapped.GameObject.SetActive(false);
            var flight = owner != null ? FlyToOwner(tapped, owner) : null;
            if (owner == null) tapped.ActivateBoost();
            else if (RandomEx.Chance01(owner.PowerAdjacentOrbStat)) PowerNeighbours(chain);
            if (data.Length >= ShortestBoostChain)
            {
                var boost = SpawnBoostOrb(tapped.PositionIndex, data.Length);
                // On the list just while it grows in: if the routine is stopped then, the boost
                // goes back to the pool, and afterwards it belongs to the rail.
                leaving.Add(boost);
                yield return Wait.For(boost.GetBoostOrbTween(BOOSTORB_TWEEN_STARTSCALE, BOOSTORB_TWEEN_DURATION));
                leaving.Remove(boost);
                // Goes in right behind the chain. With start 2 and length 4 that is index 6, which
                // becomes 2 once TakeOut has removed the four.
                orbsList.Insert(chain.ChainStartIndex + chain.ChainLength, boost);
                boost.PositionIndex = tapped.PositionIndex;
                StartChain(boost, orbChainsList.IndexOf(chain) + 1);
            }
            // The rail lets go now, while the flight is still under way.
            TakeOut(chain, leaving);

            if (flight != null)
            {
                yield return Wait.For(flight);
                // The orb has arrived, so the finally block no longer has to free the pet.
                waitingPet = null;
                HandOver(owner!, data);
            }
            else
            {
                OnBoostOrbActivated.Raise();
                AddTeamBurstCharge(1);
            }
            if (pull != null) yield return Wait.For(pull);
        }
        finally
        {
            firingChains--;
            pull?.Kill();
            // A tapped orb still tied to this chain means that the routine ended before TakeOut,
            // so that is made up for here.
            if (tapped.OwnerChain == chain) TakeOut(chain, leaving);
            foreach (var orb in leaving) PutBack(orb);
            waitingPet?.IsOrbSpawned = false;
        }
    }

    /// The others rush into the tapped one.
    Sequence PullTogether(List<Orb> orbs, Orb tapped)
    {
        var pull = Tweens.Sequence();
        foreach (var orb in orbs)
        {
            if (orb == tapped) continue;
            orb.AlreadyTapped = true;
            orb.PositionIndex = tapped.PositionIndex;
            // Measured from where the orb is shown, so one that is still sliding gets the time for
            // its real way.
            float way = MathF.Abs(orb.PositionIndex - orb.CurrentPositionIndex);
            // Inserted at 0, so that the orbs set off together and the farthest one sets the
            // length of the sequence.
            pull.Insert(0, Tweens.Value(() => orb.CurrentPositionIndex, slot => Show(orb, slot), (float)orb.PositionIndex, way * ORB_MOVE_PER_INDEX_DISTANCE)
                .OnComplete(() => orb.GameObject.SetActive(false)));
        }
        var burst = EffectManager.Instance.CreateHeroOrbSkillActivatedEffect(tapped.Transform.Position, orbViewsContainerTransform);
        // One below the top, which leaves the tapped orb, made last by FireChain, in front of the
        // burst.
        burst?.Transform.SiblingIndex = orbViewsContainerTransform.ChildCount - 2;
        return pull.Ease(Ease.InQuart).Unscaled();
    }

    void Show(Orb orb, float slot)
    {
        orb.CurrentPositionIndex = slot;
        orb.Transform.LocalPosition = CalculateOrbViewPosition(slot);
    }

    /// <summary>
    /// Must run before the boost is inserted, or that would be the neighbour behind. A chain at 2
    /// with three orbs powers 1 and 5; at an end of the rail the missing side is skipped.
    /// </summary>
    void PowerNeighbours(OrbChain chain)
    {
        int before = chain.ChainStartIndex - 1, after = chain.ChainStartIndex + chain.ChainLength;
        if (orbsList.HasIndex(before) && orbsList[before].CanChangeOwner) UpgradeSpecificOrb(before, OrbSpecialType.Power);
        if (orbsList.HasIndex(after) && orbsList[after].CanChangeOwner) UpgradeSpecificOrb(after, OrbSpecialType.Power);
    }

    /// Not on the rail's list yet.
    Orb SpawnBoostOrb(int spawnPosition, int chainLength)
    {
        var orb = orbPool.GetObject();
        Place(orb, spawnPosition);
        orb.InitBoost(chainLength);
        OnBoostOrbSpawned.Raise(orb);
        return orb;
    }

    /// <summary>
    /// The orbs come as a list of their own because PutBack empties the chain first. Renumber
    /// follows the removals, since they shift the orbs behind. An unknown chain is logged but still
    /// taken out.
    /// </summary>
    void TakeOut(OrbChain chain, List<Orb> orbs)
    {
        if (!orbChainsList.Contains(chain)) Log.Warning("Orb Chain List does not contain Orb Chain!");
        PutBack(chain);
        foreach (var orb in orbs) orbsList.Remove(orb);
        Renumber();
    }

    void HandOver(IOrbOwner owner, OrbChain.Data data)
    {
        owner.ActivateOrbChain(data);
        if (owner is Hero hero)
        {
            // With a menu open the effect goes to the hero's view instead, if there is one.
            if (!UIManager.Instance.IsMenuOpen) hero.SetOrbSkillActivatedEffect(true);
            else ViewOf(hero)?.SetOrbSkillActivatedEffect(true);
            OnOrbChainActivated.Raise(hero, data);
            AddTeamBurstCharge(data.TeamBurstCharge);
        }
        else if (owner is Pet)
        {
            OnPetOrbActivated.Raise();
            // A pet adds 1 whatever its chain's length, while a hero adds the charge worked out by
            // GetData.
            AddTeamBurstCharge(1);
        }
    }
}
