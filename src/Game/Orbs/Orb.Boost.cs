/*
 * Makes an orb without owner into a gift of gold, shields or more orbs. InitBoost sets the level
 * from the chain's length and draws the kind at random; the size of the gift, its texts and the
 * sprite follow from those two. ActivateBoost hands the gift out and tells of it, and
 * GetBoostOrbTween drops the orb into its slot, with isTweening keeping taps waiting meanwhile.
 */
using static Trovanites.Game.EffectManager;

namespace Trovanites.Game;

partial class Orb
{
    public const float CHAIN4_GOLD = 2, CHAIN5_GOLD = 3.5f, CHAIN4_SHIELD = 0.2f, CHAIN5_SHIELD = 0.35f;
    public const int CHAIN4_ORBS = 4, CHAIN5_ORBS = 7, CHAIN4_SPORBS = 2, CHAIN5_SPORBS = 3;
    const int MostCoins = 8;
    const float CoinSpread = 250, CoinsLie = 1, ShieldFlightTime = 0.1f, BoostFall = 210, BoostInside = 0.6f;

    /// Chain length less 3.
    int boostLvl;

    public BoostType Boost { get; set; }

    /// <summary>
    /// A chain of 4 gives level 1 and counts as small; 5 gives level 2 and counts as large.
    /// </summary>
    bool IsSmall => boostLvl < 2;
    /// <summary>
    /// Worked out at each read, so it follows the current stage: where a monster gives 100, a small
    /// boost gives 200 and a large one 350.
    /// </summary>
    BigFloat GoldGift => PlayerManager.Instance.GetCurrentStageMonsterGold() * (IsSmall ? CHAIN4_GOLD : CHAIN5_GOLD);
    float ShieldGift => IsSmall ? CHAIN4_SHIELD : CHAIN5_SHIELD;
    /// <summary>
    /// Means something only for the three kinds that give orbs; gold and shield would fall into the
    /// last two rows.
    /// </summary>
    int OrbsGift => (Boost == BoostType.Orbs, IsSmall) switch
    {
        (true, true) => CHAIN4_ORBS,
        (true, false) => CHAIN5_ORBS,
        (false, true) => CHAIN4_SPORBS,
        (false, false) => CHAIN5_SPORBS,
    };

    string BoostKey => "BOOST_ORB_" + TextKey;
    string TextKey => Boost switch { BoostType.PowerOrb => "POWER", BoostType.SoulOrb => "SOUL", _ => Boost.ToString().ToUpperInvariant() };
    string BoostName => Language.Get($"{BoostKey}_{(IsSmall ? 1 : 2)}_NAME", "boost_orb");
    string BoostDescription => Language.Format(BoostKey + "_DESC", "boost_orb", GiftText);

    /// <summary>
    /// The shield is a share and is told in percent: 0.2 becomes 20.
    /// </summary>
    object GiftText => Boost switch
    {
        BoostType.Gold => CurrencyManager.TellWithBonus(GoldGift),
        BoostType.Shield => ShieldGift * 100,
        _ => OrbsGift,
    };

    public void InitBoost(int chainLength)
    {
        boostLvl = chainLength - 3;
        Boost = RandomEx.EnumChoice<BoostType>();
        orbImage.SetSprite(spriteDictionary.GetOrbBoostSprite(Boost, boostLvl), true);
    }

    public void ActivateBoost()
    {
        string text = Language.Format($"BOOST_ORB_USED_{TextKey}_DESC", "tooltips", GiftText);
        switch (Boost)
        {
            case BoostType.Gold:
                CurrencyManager.Instance.CreateCircleCoinExplosion(GoldGift, MostCoins, Transform.Position, Transform.Position, CoinSpread,
                    CurrencyManager.ExplosionType.Burst, isUI: true, unscaledTime: true, coinFlyDelay: 0.5f, considerX10: true);
                // Until then they lie where it will stand.
                Tweens.AfterReal(CoinsLie, () => UIManager.Living?.ShowDisplayText(text));
                // Gold shows its text a second later by itself; going on would show it at once as
                // well.
                return;
            case BoostType.Shield:
                foreach (var hero in HeroesManager.Instance.Heroes) if (hero.CurrentState == Character.State.Alive) SendShield(hero, ShieldGift);
                break;
            default:
                var type = Boost switch { BoostType.PowerOrb => OrbSpecialType.Power, BoostType.SoulOrb => OrbSpecialType.Soul, _ => OrbSpecialType.None };
                OrbsRailUIView.Instance.SpawnOrbsWithDelay(OrbsGift, type, 0);
                break;
        }
        UIManager.Instance.ShowDisplayText(text);
    }

    void SendShield(Hero hero, float share)
    {
        // The orb lies on the canvas and the heroes in the battle, so its place is converted by
        // way of the screen.
        var start = Camera.Battle.ScreenToWorld(Camera.Canvas.WorldToScreen(Transform.Position));
        var flying = EffectManager.Instance.CreateConditionEffectProjectile(start, PetSkillEffects.Shield);
        var landing = EffectManager.Instance.CreateConditionEffect(hero.Transform.Position, PetSkillEffects.Shield);
        landing?.SetActive(false);
        flying?.Transform.MoveTo(hero.BodyPoint, ShieldFlightTime);
        // The shield counts only when the projectile lands. The hero may be gone by then, hence
        // the check, and either effect may be null without stopping the gift.
        Tweens.After(ShieldFlightTime, () =>
        {
            landing?.SetActive(true);
            flying?.GetInChildren<ParticleSystem>()?.Stop();
            if (hero.Exists()) hero.ReceiveShield(null, share);
        });
    }

    /// Drops in from `startScale` times its size, from further up and inside: tabs and edges would cut it.
    public Tween GetBoostOrbTween(float startScale, float duration)
    {
        isTweening = true;
        // Read before the orb is moved, as it is the goal of the tween. A slot at (100, 50) starts
        // from (60, 260).
        var slot = Transform.LocalPosition;
        Transform.LocalPosition = new(slot.X * BoostInside, slot.Y + BoostFall, slot.Z);
        Transform.LocalScale = new(startScale);
        Transform.SetAsLast();
        return Tweens.Sequence().Append(Transform.ScaleTo(1, duration)).Join(Transform.LocalMoveTo(slot, duration))
            .Ease(Ease.InCubic).Unscaled().Id(this).OnComplete(() => isTweening = false);
    }
}
