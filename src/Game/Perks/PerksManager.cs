using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Which charms are unlocked, and how many of each are in stock.
public sealed partial class PerksManager : MonoSingleton<PerksManager>, ILocalSaveDataHandler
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
        public Perk[] allPerks = [.. Content.Perks.Perks.Select(static _ => new Perk())];
    }

    readonly PerksLocalSaveData saved = new();

    protected override void init()
    {
        base.init();
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
    }

    public void UnlockPerk(PerkType type)
    {
        for (int i = 0; i < saved.allPerks.Length; i++) if (Content.Perks.Perks[i].PerkType == type) saved.allPerks[i].isLock = false;
    }

    public void AddInventoryCount(int perkIndex, int quantity) => saved.allPerks[perkIndex].inventory += quantity;

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(saved);

    /// An entry for each charm that the save knew.
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var known = saveDataObject.To<PerksLocalSaveData>()!.allPerks;
        known.AsSpan(0, Math.Min(known.Length, saved.allPerks.Length)).CopyTo(saved.allPerks);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
