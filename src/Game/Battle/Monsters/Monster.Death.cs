/*
 * Plays a monster's death and pays for it. PlayDeathAnimation starts the effects and lays out a
 * timeline in real seconds: the bars go at 0.1, the rewards fall at 0.73, and DisableMonster frees
 * the monster at 1.5. Each reward goes through Pending.Promise, which takes both the payout to run
 * and an action that adds the reward to a saved state. DropReward handles the gold, with DropMasks
 * or DropTokens beside it for mask monsters and jesters.
 */
namespace Trovanites.Game;

/// What a monster is worth, and how it is paid. All in real time.
partial class Monster
{
    const float BarsAfter = 0.1f, RewardAfter = 0.73f, GoneAfter = 1.5f, FlyDelay = 0.5f;

    /// <summary>
    /// Jester, Void and Boss have no arm of their own and take the last one: 12 coins over 500 by
    /// 100.
    /// </summary>
    static (int Coins, Vector3 Offset, float Width, float Height) DropOf(MonsterType type) => type switch
    {
        MonsterType.Normal => (4, new(20, -60, 0), 300, 50),
        MonsterType.MiniBoss => (7, new(20, -110, 0), 500, 100),
        MonsterType.Golden => (20, new(20, -110, 0), 800, 100),
        MonsterType.Mask => (4, new(20, -110, 0), 800, 100),
        _ => (12, new(20, -110, 0), 500, 100),
    };

    Vector3 MaskPoint
    {
        get
        {
            maskBoneFollower.Refresh();
            return maskBoneFollower.Transform.Position;
        }
    }

    public override void PlayDeathAnimation()
    {
        if (type == MonsterType.Void) OpenVoidWarp();
        else deathParticleSystem?.Play();
        if (deathAnimation != null) skeleton.Set(0, deathAnimation, false);
        // Behind whoever comes next.
        skeleton.Layer = SortingLayer.Default;
        if (type == MonsterType.Mask) Tweens.AfterReal(RewardAfter, Pending.Promise(DropMasks, static saved => saved.unidentifiedMasks += PlayerManager.MasksOf(1, false)));
        if (type == MonsterType.Jester) Tweens.AfterReal(RewardAfter, Pending.Promise(DropTokens, static saved => saved.token += Tokens));
        // Read once at death, so payout and saved state start from the same sum even if gold stats
        // change in the 0.73 seconds between.
        var worth = Worth;
        Tweens.AfterReal(RewardAfter, Pending.Promise(() => DropReward(worth), saved => saved.gold += CurrencyManager.WithBonus(worth)));
        // These two carry the monster's Id, so Tweens.Complete(this) reaches them when it is
        // activated or deactivated early. The payouts above have no Id and keep their time.
        Tweens.AfterReal(BarsAfter, HideBars).Id(this);
        Tweens.AfterReal(GoneAfter, DisableMonster).Id(this);
    }

    void HideBars() => ToggleUI(false);

    BigFloat Worth
    {
        get
        {
            // A void monster is priced by how far the warp leads: level 20 with a distance of 5
            // pays ten times the gold of level 25.
            var gold = type == MonsterType.Void
                ? FormulaCalculations.CalculateMonsterGold(Level + PlayerManager.Instance.VoidWarpDistance, MonsterType.Void, baseGoldMultiplier, GlobalStatManager.Instance) * 10
                : Gold;
            return LastAttacker.Exists() && LastAttacker.StatContainer.GetStatAmount(StatModifier.Type.LastHitGoldIncrease) is > 1 and var lastHit ? gold * lastHit : gold;
        }
    }

    void DropReward(BigFloat gold)
    {
        var from = MaskPoint;
        if (Level == 0) DropFirstLesson(from);
        if (gold > 0)
        {
            var (coins, offset, width, height) = DropOf(type);
            CurrencyManager.Instance.CreateRectangleCoinExplosion(gold, coins, from, new(from + offset, width, height), CurrencyManager.ExplosionType.Jump, coinFlyDelay: FlyDelay);
        }
        if (type != MonsterType.Void) EffectManager.Instance.CreateMonsterMaskBreakEffect(this, from);
    }

    /// <summary>
    /// The cast cuts off the fraction of the stat before the rest is added: a stat of 1.9 and a
    /// base of 0 give 1 + 0 + 3 = 4.
    /// </summary>
    static int Tokens => (int)GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.JesterTokenDropIncrease) + PlayerManager.Instance.FateTokenBase + 3;

    void DropTokens()
    {
        int tokens = Tokens;
        var (from, (_, offset, width, height)) = (MaskPoint, DropOf(type));
        CurrencyManager.Instance.CreateFateTokenExplosion(tokens, 9, from, new(from + offset, width, height), false);
        PlayerManager.Instance.AddFateToken(tokens);
    }

    /// Pays the first level of the first hero. The coins wait for the lesson.
    static void DropFirstLesson(Vector3 from)
    {
        CurrencyManager.Area ground = new(from + new Vector3(-200, -110, 0), 400, 100);
        CurrencyManager.Instance.CreateRectangleCoinExplosion(FormulaCalculations.CalculateHeroLevelCost(1), 20, from, ground, CurrencyManager.ExplosionType.Jump, isUI: true, coinFlyDelay: FlyDelay, isPauseFly: true);
    }
}
