namespace Trovanites.Game;

public partial class RunesManager : MonoSingleton<RunesManager>
{
    /// Two runes chosen to become one.
    public partial struct RunePair
    {
        public long runeId1, runeId2;
    }

    readonly List<RuneData> allRunes = [];

    public event Action? OnDataLoaded, OnRuneUpdated, OnRuneLevelBoostChanged;

    /// Multiplies damage and health of all fighters.
    public double RuneLevelDamageAndHealthBoost => 1;

    public bool NewRuneAvailable => allRunes.Exists(static r => r.IsNew && !r.IsHidden);
    public void Load() { }
    public RuneData? GetRuneDataById(long id) => allRunes.Find(r => r.RuneId == id);
    /// A rune of that shape that nobody wears.
    public bool IsRuneAvailable(ShapeType shape) => allRunes.Exists(r => r.Shape == shape && !r.IsHidden && r.EquippedHero == null);

    /// An empty slot of the hero for which a rune is free.
    public bool IsEmptySlotAndRuneAvailable(HeroData heroData)
    {
        for (int i = 0; i < heroData.EquippedRuneIds.Length; i++) if (heroData.EquippedRuneIds[i] <= 0 && IsRuneAvailable(heroData.runeSlotShapes[i])) return true;
        return false;
    }

    public void AddRuneFromServerReturnData(RuneReturnData record)
    {
        allRunes.Add(new(record.id, Content.Runes[record.color, record.shape], record.level) { IsNew = true });
        OnRuneUpdated.Raise();
    }

    void DataLoaded()
    {
        OnRuneLevelBoostChanged.Raise();
        OnDataLoaded.Raise();
    }
}
