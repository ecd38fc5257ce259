namespace Trovanites.Game;

public partial class MasksManager : MonoSingleton<MasksManager>
{
    readonly List<MaskData> masks = [];

    public IReadOnlyList<MaskSetBonusStatSettings> MaskSetSettings => Content.Masks.MaskSetSettings;

    public bool HasMaskData(long id) => GetMaskDataByMaskId(id) != null;
    public MaskData? GetMaskDataByMaskId(long id) => masks.Find(m => m.MaskId == id);
    /// Those that aren't hidden.
    public List<MaskData> GetFilteredMaskDataList(int heroId) => masks.FindAll(m => m.HeroId == heroId && !m.IsHidden);
    public List<MaskData> GetFilteredRarityMaskDataList(int heroId, RarityType rarity) => masks.FindAll(m => m.HeroId == heroId && !m.IsHidden && m.Rarity == rarity);

    public MaskData GenerateDefaultMaskData(HeroSettings heroSettings)
    {
        if (GetMaskDataByMaskId(heroSettings.DefaultMaskId) is { } known) return known;
        var made = new MaskData(heroSettings.DefaultMaskId, heroSettings.HeroId);
        masks.Add(made);
        return made;
    }

    public void RecalculateAllMaskStats() { }
    public void Load() { }
    public void InitAfterDataLoaded() { }
}
