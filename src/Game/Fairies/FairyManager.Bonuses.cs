/*
 * Chooses what a tapped fairy brings and pays it out. Offer settles her kind, draws a bonus by
 * weight and either pays it at once or shows it in a window. The public GiveFairyBonus books a
 * claim with the server, and its private namesake pays when the claim is granted. The last bonus
 * drawn is remembered in previousBonus, which limits the next draw.
 */
using PowerUpType = Trovanites.Game.PowerUpManager.PowerUpType;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// What fairies bring.
partial class FairyManager
{
    /// <summary>
    /// For each hero, times the whole part of the event's multiplier.
    /// </summary>
    public const int ULTIMATE_CHARGE_BUFF = 30;
    static readonly Vector3 VIP_POINT_SPAWNPOINT = new(386.5f, -65, 0);

    /// <summary>
    /// IsBonusValid compares with it while the next draw is made, so it must keep the old bonus
    /// until Offer has the new one.
    /// </summary>
    FairyBonus previousBonus = FairyBonus.Player_GoldSmall;

    /// During the fairies' event they bring more. Only gold and time know fractions.
    public static float EventMultiplier => (float)EventsManager.Instance.GetMultiplier(EventCode.KoiBonus);

    /// What she carries, or gold where no video can be shown any more.
    void Offer(Fairy.Type kind, Vector3 place, bool isTutorial)
    {
        // Asked again at the tap, since videos or the day's limit may have run out during her
        // flight. A gem fairy without her video turns to gold, not to the other kind of video.
        if (kind == Fairy.Type.AdCrystal ? !IsCrystalsFairyAdAvailable : kind == Fairy.Type.Ad && !IsOtherFairyAdAvailable) kind = Fairy.Type.Normal;
        previousBonus = isTutorial ? FairyBonus.Player_GoldSmall : kind switch
        {
            Fairy.Type.AdCrystal => FairyBonus.Player_GemLarge,
            Fairy.Type.Ad => GetRandomFairyBonus([.. Content.Fairy.PremiumBonuses]),
            _ => GetRandomFairyBonus([.. Content.Fairy.NormalBonuses]),
        };
        // These two are paid without a window or a claim to the server, and with the multiplier of
        // this moment.
        if (previousBonus is FairyBonus.Player_GoldSmall or FairyBonus.Skill_MaxChain) GiveFairyBonus(previousBonus, EventMultiplier, place);
        else PopUpManager.Show(PopupWindowType.FAIRY, new FairyPopUp.Data(kind, previousBonus));
    }

    FairyBonus GetRandomFairyBonus(FairyBonusData[] bonuses)
    {
        var valid = Array.FindAll(bonuses, IsBonusValid);
        // When the filter leaves nothing, small gold is the way out, so a draw can't fail.
        return valid.Length == 0 ? FairyBonus.Player_GoldSmall : RandomEx.WeightedChoice(valid, [.. valid.Select(static b => b.Weight)]).Bonus;
    }

    bool IsBonusValid(FairyBonusData data)
    {
        if (data.Bonus == FairyBonus.Modifier_GoldenMonster && PlayerManager.Instance.Stage < Content.Fairy.GoldenMonsterMinStage) return false;
        // A bonus that may repeat passes even while its boost runs. Any other must differ from the
        // last one and have no running boost; where PowerUpOf gives null, the pattern counts that
        // as not running.
        return data.CanAppearConsecutively || data.Bonus != previousBonus && PowerUpOf(data.Bonus) is not { IsActive: true };
    }

    static PowerUpType? TypeOf(FairyBonus bonus) => bonus switch
    {
        FairyBonus.Skill_OrbSpeed => PowerUpType.OrbSpeed,
        FairyBonus.Modifier_GoldenMonster => PowerUpType.GoldMonster,
        _ => null,
    };

    /// <summary>
    /// Null for a bonus that has no timed boost, such as gold, gems or the ultimates' charge.
    /// </summary>
    public static PowerUp? PowerUpOf(FairyBonus bonus) => TypeOf(bonus) is { } type ? PowerUpManager.Instance.GetPowerUp(type) : null;

    /// `ignoreEvent`: as it is told before the event's bonus.
    public static BigFloat CalculateFinalGoldAmount(bool isSmallGold, bool ignoreEvent) =>
        PlayerManager.Instance.GetCurrentStageMonsterGold() * ((isSmallGold ? Content.Fairy.SmallGoldMultiplier : Content.Fairy.LargeGoldMultiplier) / 100f)
            * GlobalStatManager.Instance.GetStatAmount(Stat.FairyGoldIncrease) * (ignoreEvent ? 1 : EventMultiplier);

    static int GemsOf(FairyBonus bonus) => bonus switch
    {
        FairyBonus.Player_GemLarge => Content.Fairy.LargeGemAmount,
        FairyBonus.Player_GemSmall => Content.Fairy.SmallGemAmount,
        _ => 0,
    };

    /// Asks the server first. What it grants is paid also when the window has gone meanwhile. `times`: the event's multiplier when she was caught.
    public void GiveFairyBonus(FairyBonus bonus, DateTime caughtAt, float times, Vector3 place, Action<ServerManager.PlayerActionResult>? callback)
    {
        var booked = ServerManager.Book<ShopReturnData>(given =>
        {
            // The gems paid are those the server names in its answer, not the number asked for
            // below.
            GiveFairyBonus(bonus, times, place, given.gemsQuantity);
            UIManager.Instance.PlayGetVipPointEffect(VIP_POINT_SPAWNPOINT, given, 0);
            GameManager.Instance.SaveGame(true);
        }, callback);
        // The cast binds to the multiplier alone: at 2.5 and 10 gems it asks for 20, not 25. A
        // bonus without gems is claimed as a plain video reward, without amount or time.
        if (GemsOf(bonus) is > 0 and var gems) ServerManager.Instance.ClaimFairyGems((int)times * gems, caughtAt, booked);
        else ServerManager.Instance.ClaimAdReward(booked);
    }

    void GiveFairyBonus(FairyBonus bonus, float times, Vector3 place, long gems = 0)
    {
        switch (bonus)
        {
            case FairyBonus.Player_GoldSmall: DropGold(true, times, 8, place, 300); break;
            case FairyBonus.Player_GoldLarge: DropGold(false, times, 25, place, 500); break;
            case FairyBonus.Player_GemLarge:
                HUDUIManager.Instance.ShowGemText();
                AudioManager.Instance.PlayAudio(AudioItem.UI_CRYSTAL);
                CurrencyManager.Instance.CreateCircleGemExplosion(gems, 10, place, place, 500, CurrencyManager.ExplosionType.Burst, isUI: true);
                AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Koi, "LargeCrystal", gems);
                PlayerManager.Instance.ReduceAdsFairy();
                break;
            case FairyBonus.Skill_UltiCharge or FairyBonus.Skill_OrbSpeed or FairyBonus.Modifier_GoldenMonster:
                AudioManager.Instance.PlaySound("SFX_FAIRY_BOOST", AudioChannel.UI);
                // Whole steps here too: a multiplier of 2.5 gives 2 * 30 = 60 charge.
                if (bonus == FairyBonus.Skill_UltiCharge) ChargeUltimates(place, (int)times * ULTIMATE_CHARGE_BUFF);
                else ActivateBuff(bonus, times, place);
                break;
        }
        OnGiveFairyReward.Raise();
    }

    /// <summary>
    /// The event is left out of the sum because `times` already holds its multiplier; with both, a
    /// double event would pay fourfold.
    /// </summary>
    static void DropGold(bool isSmall, float times, int coins, Vector3 place, float radius) =>
        CurrencyManager.Instance.CreateCircleCoinExplosion(CalculateFinalGoldAmount(isSmall, ignoreEvent: true) * times, coins, place, place, radius, CurrencyManager.ExplosionType.Burst, isUI: true, considerX10: true);

    void ActivateBuff(FairyBonus bonus, float times, Vector3 place)
    {
        // Only a bonus that TypeOf knows may come here; for another the value is null and this
        // throws.
        var type = TypeOf(bonus)!.Value;
        PowerUpManager.Instance.UpdateDuration(type, times);
        PowerUpManager.Instance.ActivatePowerUp(type);
        // Shown last, as the notice reads from the boost whether it runs and for how long.
        ShowBuff(Content.Fairy.GetBonusData(bonus), place, PowerUpManager.Instance.GetPowerUp(type));
    }
}
