/*
 * Shows taps, boosts and charges on their way from the fairy or her window to where they count.
 * AddEffects builds the shared particles and the one flying icon, and must run before the rest.
 * ShowBuff only displays a boost that already runs, whereas ChargeUltimates also delivers: a
 * hero's charge is added when his spark lands.
 */
namespace Trovanites.Game;

/// How their gifts reach the player.
partial class FairyManager
{
    const float BuffPunch = 1.2f, BuffPunchTime = 0.15f, BuffWait = 0.1f, BuffFlight = 0.15f, BuffShrunk = 0.65f, ChargeAfter = 0.5f, ChargeFlight = 0.7f, BarPunch = 0.5f;

    ParticleSystem tapEffect = null!, ultiEffect = null!, ultiBurst = null!;
    Image buffIcon = null!;

    static Transform Layer => UIManager.Instance.topLayerUIParent;

    void AddEffects()
    {
        tapEffect = UIManager.Instance.fairyContainer.Effect("fairy-tap");
        ultiEffect = Layer.Effect("fairy-charge");
        ultiBurst = Layer.Effect("fairy-tap");
        // It is the tap's effect once more, tinted to match the charge.
        ultiBurst.StartColor = ultiEffect.StartColor;
        buffIcon = Layer.Place(0, 0, 115, 115).Hidden();
    }

    void ShowTap(Fairy.Type kind, Vector3 place)
    {
        tapEffect.StartColor = Fairy.ColorOf(kind);
        tapEffect.Transform.Position = place;
        tapEffect.Play();
    }

    public static Sprite? IconOf(FairyBonus bonus) => Art.Sprite(bonus switch
    {
        FairyBonus.Player_GoldSmall or FairyBonus.Player_GoldLarge => "icons/gold",
        FairyBonus.Player_GemSmall or FairyBonus.Player_GemLarge => "icons/gem",
        FairyBonus.Skill_OrbSpeed => "icons/orb-speed",
        FairyBonus.Modifier_GoldenMonster => "rigs/monsters/golden/icon",
        _ => "icons/star",
    });

    /// Its icon jumps from the window to the running boosts.
    void ShowBuff(FairyBonusData data, Vector3 place, PowerUp powerUp)
    {
        // There is one icon for all boosts, so a flight still under way is finished before the
        // icon is used again.
        Tweens.Complete(buffIcon);
        var icon = buffIcon.Sprite = IconOf(data.Bonus);
        // Asked anew through the closure, so the notice follows the boost's own clock and gets 0
        // once it has ended.
        var notice = UIManager.Instance.ShowDisplayTextWithTimer(data.InfoTextFormat, icon, () => powerUp.IsActive ? powerUp.DurationRemaining : 0);
        // Hidden until the icon arrives, and kept from removal meanwhile; both are undone on
        // landing.
        notice.removeDisplay = false;
        notice.GameObject.SetActive(false);
        var flying = buffIcon.Transform;
        (flying.Position, flying.LocalScale) = (place, Vector3.One);
        buffIcon.GameObject.SetActive(true);
        // Punch 0.15, wait 0.1 and flight 0.15 make 0.4 seconds, with the shrinking alongside the
        // flight. Unscaled, so a stopped battle doesn't hold it up.
        Tweens.Sequence().Unscaled().Id(buffIcon).Append(flying.PunchScale(new(BuffPunch), BuffPunchTime, 1)).Interval(BuffWait)
            .Append(flying.MoveTo(notice.Icon.Transform.Position, BuffFlight)).Join(flying.ScaleTo(BuffShrunk, BuffFlight)).OnComplete(() =>
            {
                buffIcon.GameObject.SetActive(false);
                notice.GameObject.SetActive(true);
                notice.removeDisplay = true;
            });
    }

    /// A spark for each hero, to his bar in the battle or to the one on his card.
    void ChargeUltimates(Vector3 place, int charge)
    {
        ultiEffect.Transform.Position = ultiBurst.Transform.Position = place;
        ultiEffect.Play();
        Tweens.AfterReal(ChargeAfter, () => ultiBurst.Play()).Id(this);
        var heroes = HeroesManager.Instance.Heroes;
        for (int i = 0; i < heroes.Count; i++)
        {
            // An empty place is skipped but still counted, since the hero's card is found by the
            // same index.
            if (heroes[i] is not { } hero) continue;
            // The lambda needs a copy of its own: the loop's variable is shared, and would stand
            // at heroes.Count when the delay ends.
            int index = i;
            var arrive = Pending.Promise(() => hero.IncreaseUltimateCharge(charge));
            Tweens.AfterReal(ChargeAfter, () => SendCharge(place, hero, index, arrive)).Id(this);
        }
    }

    static void SendCharge(Vector3 place, Hero hero, int index, Action arrive)
    {
        // Asked when the spark starts, half a second after the gift, and kept for the whole
        // flight: a menu opened or closed later doesn't change its aim.
        bool isMenuOpen = UIManager.Instance.IsMenuOpen;
        var card = UIManager.Instance.HeroUIViews[index];
        var (bar, burst) = isMenuOpen ? (card.UltimateBarBackground.Transform, card.UltiParticleBurstEffect) : (hero.UltimateBarBackground!.Transform, hero.UltiParticleBurstEffect);
        var end = isMenuOpen ? bar.Position : OrbsRailUIView.OnCanvas(bar.Position);
        // Halfway, then pushed aside to bend the path. From (0, 0) to (200, 100) it is (100, 80)
        // for the first two heroes, (100, 20) for the others and (50, 50) with the menu open.
        var middle = (place + end) / 2 + (isMenuOpen ? new Vector3(-50, 0, 0) : new(0, index < 2 ? 30 : -30, 0));
        void Land()
        {
            arrive();
            burst?.Play();
            Tweens.Complete(bar);
            bar.PunchScale(new(BarPunch), BarPunch).Id(bar);
        }
        // Without a spark the charge lands at once, so that the hero still gets it.
        if (EffectManager.Instance.CreateConditionEffectProjectile(place, EffectManager.PetSkillEffects.Ulti, Layer) is not { } spark)
        {
            Land();
            return;
        }
        spark.Transform.Path([place, middle, end], ChargeFlight).Ease(Ease.InSine).Unscaled().OnComplete(() =>
        {
            spark.SetActive(false);
            Land();
        });
    }
}
