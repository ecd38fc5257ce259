namespace Trovanites.Game;

public partial class RunesManager : MonoSingleton<RunesManager>
{
    /// Two runes chosen to become one.
    public partial struct RunePair
    {
        public long runeId1, runeId2;
    }

    readonly List<RuneData> allRunes = [];

    public event Action? OnDataLoaded, OnRuneLevelBoostChanged;

    /// Multiplies damage and health of all fighters.
    public double RuneLevelDamageAndHealthBoost => 1;

    public RuneData? GetRuneDataById(long id) => allRunes.Find(r => r.RuneId == id);
    /// An empty slot of the hero for which a rune is free.
    public bool IsEmptySlotAndRuneAvailable(HeroData heroData) => false;

    void DataLoaded()
    {
        OnRuneLevelBoostChanged.Raise();
        OnDataLoaded.Raise();
    }
}
