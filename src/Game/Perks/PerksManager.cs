using System.Text.Json.Nodes;
using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// All charms, and the Empress who strengthens them.
public sealed class PerksManager : MonoSingleton<PerksManager>, ILocalSaveDataHandler
{
    public const string SAVEKEY_LOCAL = "PERKS";

    internal sealed class PerksLocalSaveData
    {
        public sealed class Perk
        {
            public DateTime? endTime = null;
            public bool isLock = true;
            public int inventory = 0;
        }

        /// In the order of their settings.
        public Perk?[] allPerks = [];
        /// She has come, and has lengthened what ran then.
        public bool hasEmpress;
    }

    /// As in their settings, and so in the save.
    Perk[] perks = [];
    bool hasEmpress;

    /// As they come on the road.
    public IReadOnlyList<Perk> AllPerks { get; private set; } = [];
    public EmpressOfCharms Empress { get; private set; } = null!;

    protected override void init()
    {
        base.init();
        Empress = GameObject.Add<EmpressOfCharms>();
        perks = [.. Content.Perks.Perks.Select(Create)];
        AllPerks = [.. perks.OrderBy(static p => p.UnlockStage)];
    }

    /// What runs appears in the battle, which must be there.
    public void Load()
    {
        foreach (var perk in perks) perk.Init();
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
        Empress.Init();
    }

    Perk Create(PerkSettings settings)
    {
        var perk = SkillFactory.Add<Perk>(GameObject, settings.PerkType + "Perk", settings.Fields);
        perk.Settings = settings;
        return perk;
    }

    public Perk? GetPerkByIndex(int id) => Array.Find(perks, p => p.Index == id);
    public void UnlockPerk(PerkType type) => Array.FindLast(perks, p => p.GetPerkType == type)?.Unlock();

    /// A bought charge lies in the stock until it is used.
    public void PurchasePerk(Perk perk, Action<PlayerActionResult>? callback) => ServerManager.Instance.PurchasePerk(perk.Index, Book<long>(cost =>
    {
        perk.AddInventoryCount(1);
        PlayerManager.Instance.PayForSavedGoods(cost);
        AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Charm, perk.GetPerkType.ToString(), cost);
    }, callback));

    /// Takes a charge from the stock. Call the answer when its show is over; a game that ends before keeps the charge or lets it act.
    public Action UseCharge(Perk perk)
    {
        perk.AddInventoryCount(-1);
        perk.Underway++;
        return Pending.Promise(() =>
        {
            perk.Underway--;
            if (!perk.Activate()) perk.AddInventoryCount(1);
            GameManager.Instance.SaveGame(true);
        });
    }

    /// She is the player's. What runs goes on longer at once.
    public void PurchaseEmpress()
    {
        Empress.Activate();
        if (hasEmpress) return;
        hasEmpress = true;
        double hours = GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.PerkDurationIncrease);
        foreach (var perk in perks) (perk as DurationPerk)?.ExtendDuration(hours);
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new PerksLocalSaveData { allPerks = [.. perks.Select(static p => p.GetSaveData())], hasEmpress = hasEmpress });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<PerksLocalSaveData>()!;
        hasEmpress = saved.hasEmpress;
        foreach (var (perk, record) in perks.Zip(saved.allPerks)) if (record != null) perk.LoadSaveData(record);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
