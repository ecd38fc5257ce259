/*
 * Applies the Empress's lasting stat bonuses and drops extra coins at each monster's death while
 * she is active. Init looks for the purchase at once and again whenever server data is loaded.
 * Return doesn't activate her itself but calls PerksManager.PurchaseEmpress, which calls Activate
 * here. As that can happen repeatedly, IsActive keeps modifiers and the death handler from being
 * added twice.
 */
namespace Trovanites.Game;

/// Bought once, she strengthens all charms and makes gold of every fallen monster.
public sealed class EmpressOfCharms : Component
{
    const int MostCoins = 4;
    /// <summary>
    /// Added to the figure's position: with her at y 300, the coins start at y 370 and the area
    /// given for them lies at y 120.
    /// </summary>
    static readonly Vector3 Hand = new(0, 70, 0), Ground = new(0, -180, 0);

    StatModifier[] passiveStatModifiers = [];
    bool isInit;

    public bool IsActive { get; private set; }
    public float ActiveGoldDropMultiplier => Content.Perks.Empress.ActiveGoldDrop;

    public void Init()
    {
        if (isInit) return;
        isInit = true;
        passiveStatModifiers = [.. Content.Perks.Empress.PassiveStatsData.Select(static d => new StatModifier(d))];
        PlayerManager.Instance.OnServerDataLoaded += Return;
        // Data that was loaded before the subscription raises no event for it, so it is checked
        // here.
        Return();
    }

    protected override void OnDestroyed()
    {
        PlayerManager.Living?.OnServerDataLoaded -= Return;
        if (IsActive) MonstersManager.Living?.OnMonsterDeath -= DropGold;
    }

    static void Return()
    {
        // The way through the manager also lengthens the charms that run, which hasEmpress there
        // limits to the first time.
        if (PlayerManager.Instance.IsEmpressPurchased) PerksManager.Instance.PurchaseEmpress();
    }

    public void Activate()
    {
        if (IsActive) return;
        IsActive = true;
        foreach (var modifier in passiveStatModifiers) GlobalStatManager.Instance.ApplyStat(modifier);
        GameViewManager.Instance.ActivateEmpress();
        MonstersManager.Instance.OnMonsterDeath += DropGold;
    }

    public void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        // Must be the same objects that Activate applied, which is why Init makes them once.
        foreach (var modifier in passiveStatModifiers) GlobalStatManager.Instance.RemoveStat(modifier);
        GameViewManager.Instance.empressPerk.GameObject.SetActive(false);
        MonstersManager.Instance.OnMonsterDeath -= DropGold;
    }

    void DropGold(Monster monster)
    {
        var figure = GameViewManager.Instance.empressPerk;
        var place = figure.Transform.Position;
        figure.PlayParticleEffect();
        // The extra is a share of the monster's own gold, rounded: 30 gold at a multiplier of 0.5
        // drops 15. MostCoins limits the coins, not the sum.
        CurrencyManager.Instance.CreateRectangleCoinExplosion(BigFloat.Round(monster.Gold * ActiveGoldDropMultiplier),
            MostCoins, place + Hand, new(place + Ground, 500, 100), CurrencyManager.ExplosionType.Jump);
    }
}
