/*
 * Picks the area to play and the one after it, and loads monsters and sounds for them.
 * LoadNextArea decides, LoadArea starts the monsters and swaps the sounds, and then the assets of
 * the area ahead are preloaded. Beginners walk through a fixed list; later areas are drawn at
 * random or asked for by index. The current, next and ahead settings carry the choice from one
 * call to the next.
 */
namespace Trovanites.Game;

/// Chooses the areas of five stages each, and has the next one ready.
public sealed class AreaManager : MonoSingleton<AreaManager>
{
    public const int NEWAREA_STAGE_COUNT = 5, RandomArea = -1;

    /// Ahead lies the next area, or still one for beginners.
    AreaSettings? currentAreaSettings, nextAreaSettings, aheadAreaSettings;
    Routine? preloadCoroutine;

    static IReadOnlyList<AreaSettings> All => Content.AllAreaSettings;
    static IReadOnlyList<AreaSettings> Beginner => Content.BeginnerAreaSettings;
    /// <summary>
    /// Goes by the highest stage reached, not the present one: with 3 beginner areas it holds up to
    /// a MaxStage of 14.
    /// </summary>
    static bool IsBeginner => PlayerManager.Instance.MaxStage < NEWAREA_STAGE_COUNT * Beginner.Count;
    /// <summary>
    /// Stages 1 to 5 give 0, stages 6 to 10 give 1; later stages stay at the last beginner area.
    /// </summary>
    static int BeginnerIndex => Math.Clamp((PlayerManager.Instance.Stage - 1) / NEWAREA_STAGE_COUNT, 0, Beginner.Count - 1);

    public void LoadNextArea(int areaIndex)
    {
        if (IsBeginner)
        {
            int index = BeginnerIndex;
            LoadArea(Beginner[index]);
            // In the last beginner area the first regular one is drawn already and kept in
            // nextAreaSettings, so that the area preloaded now is the one played afterwards.
            aheadAreaSettings = index + 1 < Beginner.Count ? Beginner[index + 1] : nextAreaSettings = RandomEx.Choice(All);
        }
        else
        {
            // An index out of range, such as RandomArea, means a random area other than the one
            // before it.
            var requested = areaIndex < 0 || areaIndex >= All.Count ? Other(nextAreaSettings ?? currentAreaSettings) : All[areaIndex];
            // An area already announced as next comes first. With A waiting and B requested, A is
            // played now and B becomes next; with nothing waiting, B is played at once and another
            // area is drawn to follow.
            var now = nextAreaSettings ?? requested;
            PlayerManager.Instance.SavedAreaSettingIndex = IndexOf(now);
            LoadArea(now);
            aheadAreaSettings = nextAreaSettings = nextAreaSettings == null || requested == now ? Other(now) : requested;
        }
        // Must come after LoadArea, which stops the routine held in preloadCoroutine.
        preloadCoroutine = StartRoutine(MonstersManager.Instance.PreLoadNextAreaAssets(RandomEx.Choice(aheadAreaSettings.MonsterWaveGroups)));
    }

    static AreaSettings Other(AreaSettings? than)
    {
        // With a single area nothing is left over, and that area is repeated.
        var others = All.Where(a => a != than).ToArray();
        return RandomEx.Choice(others.Length > 0 ? others : All);
    }

    static int IndexOf(AreaSettings area) => Math.Max(0, Content.AllAreaSettings.IndexOf(area));

    public void LoadArea(AreaSettings area)
    {
        preloadCoroutine?.Stop();
        CoroutineHelper.Instance.StartRoutine(MonstersManager.Instance.LoadMonsterWaveGroupCoroutine(RandomEx.Choice(area.MonsterWaveGroups)));
        // Areas of the same species share their sounds, which then stay loaded. UnloadAudio reads
        // currentAreaSettings, so that field may change only after this block.
        if (currentAreaSettings?.MonsterSpecies != area.MonsterSpecies)
        {
            UnloadAudio();
            AssetManager.Instance.LoadAssetRef(AudioOf(area), static settings => AudioManager.Instance.LoadAudioSettings(settings));
        }
        currentAreaSettings = area;
    }

    /// <summary>
    /// One reference for each species, so that UnloadAudio releases the very reference that
    /// LoadArea loaded.
    /// </summary>
    readonly Dictionary<MonsterSpecies, AssetReference<AudioManagerSettings>> audio = [];

    AssetReference<AudioManagerSettings> AudioOf(AreaSettings area)
    {
        if (!audio.TryGetValue(area.MonsterSpecies, out var reference)) audio[area.MonsterSpecies] = reference = new("sounds/areas/" + area.MonsterSpecies.ToString().ToLowerInvariant());
        return reference;
    }

    void UnloadAudio()
    {
        if (currentAreaSettings == null || !AudioManager.isInstanceReady) return;
        var reference = AudioOf(currentAreaSettings);
        if (reference.Handle is not { IsValid: true } handle) return;
        // The handle's result is needed here, so the reference is released only afterwards.
        AudioManager.Instance.UnloadAudioSettings(handle.Result);
        AssetManager.Living?.ReleaseAssetRef(reference);
    }

    /// The species of the coming boss, and of the one after this area.
    public (MonsterSpecies, MonsterSpecies) GetMonsterSpecies()
    {
        // Before any area is loaded, the species is worked out from the player's saved progress.
        var now = currentAreaSettings ?? (IsBeginner ? Beginner[BeginnerIndex] : All[Math.Clamp(PlayerManager.Instance.SavedAreaSettingIndex, 0, All.Count - 1)]);
        return (now.MonsterSpecies, (aheadAreaSettings ?? now).MonsterSpecies);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        UnloadAudio();
    }
}
