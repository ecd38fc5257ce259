/*
 * Holds one talent of a hero: its level, whether the tree reaches it, and the texts to show.
 * Limits and wording come from the settings, the points from the owning hero. Levels are changed
 * by the hero's own code through a private interface, which also raises the event afterwards. The
 * max chain talent is a variant that starts at level 1 and takes its levels from a table of point
 * totals.
 */
namespace Trovanites.Game;

partial class HeroData
{
    /// Only the record changes its talents' levels.
    interface PassiveSkillInternal
    {
        /// <summary>
        /// The interface is private to HeroData and implemented explicitly, so outside code can
        /// read Level but can't set it or raise the event.
        /// </summary>
        int LevelInternal { get; set; }
        void InvokeOnLevelUp();
    }

    /// A talent.
    public class PassiveSkill : PassiveSkillInternal
    {
        readonly PassiveSkillSettings _passiveSkillSettings;
        readonly HeroData _ownerHeroData;

        internal PassiveSkill(PassiveSkillSettings settings, HeroData owner) => (_passiveSkillSettings, _ownerHeroData) = (settings, owner);

        public event Action? OnLevelUpdated;

        /// <summary>
        /// The protected setter lets MaxChainPassiveSkill start at 1 in its constructor.
        /// </summary>
        public int Level { get; protected set; }
        /// Reachable on the tree.
        public bool IsConnected { get; set; }
        /// The tree has shown once that it is no longer locked.
        public bool TriggeredSkillUnlocked { get; private set; }
        public void SetTriggerSkillUnlocked(bool on) => TriggeredSkillUnlocked = on;

        public int Id => _passiveSkillSettings.Id;
        public virtual int MaxLevel => _passiveSkillSettings.MaxLevel;
        /// <summary>
        /// With `&gt;=`, a saved level above the present maximum also counts as the last.
        /// </summary>
        public bool IsLevelMaxed => Level >= MaxLevel;
        /// "3/10". A last level that is far off isn't told.
        public string WithLastLevel(string level) => MaxLevel < 99 ? $"{level}/{MaxLevel}" : level;
        public int UnlockRequirement => _passiveSkillSettings.UnlockRequirement;
        /// <summary>
        /// Spent points count too, so spending never locks a talent again: 4 left and 6 spent meet
        /// a requirement of 10.
        /// </summary>
        public bool IsLock => _ownerHeroData.TotalSkillPoint < UnlockRequirement;
        /// Within the hero's `TalentAtlasAddress`.
        public string IconSubAddress => Id.ToString();
        public string Name => _ownerHeroData.HeroSettings.GetTalentName(Id);
        public string Description => _ownerHeroData.HeroSettings.GetTalentDesc(Id);

        int PassiveSkillInternal.LevelInternal { get => Level; set => Level = value; }
        void PassiveSkillInternal.InvokeOnLevelUp() => OnLevelUpdated.Raise();

        /// <summary>
        /// The flag is on only between level 1 and the one before the last; at 0 and at the maximum
        /// it is off.
        /// </summary>
        public virtual string[] GetValueStringsWithColor(Color color) => _passiveSkillSettings.GetValueStringsWithColor(Level, Level >= 1 && !IsLevelMaxed, color);
        public virtual string[] GetValueStrings() => _passiveSkillSettings.GetValueStringsWithColor(Level, false, Color.White);

        public HeroesLocalSaveData.HeroData.PassiveSkillData GetSaveData() => new() { id = Id, level = Level, triggeredSkillUnlocked = TriggeredSkillUnlocked };
        /// <summary>
        /// Raises no event and takes the level as it is. IsConnected isn't saved: LoadTalents works
        /// it out again.
        /// </summary>
        public void LoadSaveData(HeroesLocalSaveData.HeroData.PassiveSkillData saved) =>
            (Level, TriggeredSkillUnlocked) = (saved.level, saved.triggeredSkillUnlocked);
    }

    /// Rises by itself with the hero's talent points.
    public sealed class MaxChainPassiveSkill : PassiveSkill
    {
        readonly MaxChainPassiveSkillSettings _maxChainPassiveSkillSettings;

        internal MaxChainPassiveSkill(MaxChainPassiveSkillSettings settings, HeroData owner) : base(settings, owner)
        {
            _maxChainPassiveSkillSettings = settings;
            Level = 1;
        }

        /// <summary>
        /// One level for each entry of the table, the first entry being level 1.
        /// </summary>
        public override int MaxLevel => _maxChainPassiveSkillSettings.SpentSkillPointsProgress.Length;
        /// The points at which the next level comes.
        public int NextSkillPoint => Level < MaxLevel ? _maxChainPassiveSkillSettings.SpentSkillPointsProgress[Level] : int.MaxValue;
    }
}
