/*
 * Owns the gods, made from the content's settings, and links them to stats, saves and time. `Load`
 * applies each god's stat, listens for changed bonuses and registers for saving. From then on a
 * changed god bonus recalculates them all, and each frame ticks the skills of their active
 * talents.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The four gods. Gold buys them for one run; a prestige takes them all.
public sealed class GodsManager : MonoSingleton<GodsManager>, ILocalSaveDataHandler
{
    public const string SAVEKEY_LOCAL = "GODS";

    internal sealed class GodsLocalSaveData
    {
        public sealed class God
        {
            public int level, exp;
            /// <summary>
            /// One entry per tier, holding the talent's index among all the god's talents, or -1
            /// while none is chosen.
            /// </summary>
            public int[] talents = [-1, -1, -1, -1];
        }

        /// In the order of their settings.
        public God?[] gods = [];
    }

    readonly God[] gods = [.. Content.Gods.Select(static settings => new God(settings))];

    public IReadOnlyList<God> GetGodList => gods;

    public void Load()
    {
        // Applied before the save handler is registered, so that a loaded record updates a stat
        // that already counts.
        foreach (var god in gods) god.Init();
        GlobalStatManager.Instance.OnStatsUpdated += GlobalStatManager_OnStatsUpdated;
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
    }

    protected override void OnDestroyed()
    {
        // `Living` may be null when the stat manager has gone first.
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatManager_OnStatsUpdated;
        base.OnDestroyed();
    }

    protected override void OnUpdate()
    {
        foreach (var god in gods)
            foreach (var skill in god.EvolutionSkills) if (skill.IsActive) skill.Tick(Clock.Delta);
    }

    void GlobalStatManager_OnStatsUpdated(StatModifier.Type type)
    {
        // The range relies on the four gods' bonuses standing next to each other in the enum; the
        // bonus for all gods is tested apart.
        if (type is >= StatModifier.Type.GodDestructionBonusIncrease and <= StatModifier.Type.GodLuckBonusIncrease or StatModifier.Type.GodBonusIncrease)
            foreach (var god in gods) god.RecalculateStats();
    }

    public void PrestigeReset()
    {
        foreach (var god in gods) god.PrestigeReset();
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new GodsLocalSaveData { gods = [.. gods.Select(static god => god.GetSaveData())] });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<GodsLocalSaveData>()!.gods;
        // Records match gods by position, so reordering the settings would hand levels to the
        // wrong god. A shorter list or a null entry leaves those gods as they are.
        for (int i = 0; i < Math.Min(saved.Length, gods.Length); i++) if (saved[i] is { } record) gods[i].LoadSaveData(record);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
