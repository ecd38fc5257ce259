using System.Collections.Immutable;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The road of stages that pay once, in order, whatever a prestige resets.
public sealed partial class MilestoneManager : MonoSingleton<MilestoneManager>, ILocalSaveDataHandler
{
    public const string SAVEKEY_SERVER = "milestone";
    /// Versions of saves.
    const int WithoutHen = 110, HenForgotten = 116, WithoutCatAndMonkey = 201;

    internal sealed class MilestoneServerSaveData
    {
        /// Unsigned like the stage, so that one below 0 is odd and the save before gives it.
        public ushort lastClaim;
        public int stage = 1;
        public List<int> notClaim = [];
        /// What counts, whatever joins the road later: the stages of the last one passed and of those set aside. Earlier builds had their places alone.
        public uint? passedStage;
        public List<int>? notClaimStages;
    }

    MilestoneShow show = null!;
    bool isClaimClose;
    /// The road goes on when the lesson of the claimed milestone ends.
    bool isLessonAwaited;

    public static ImmutableArray<MilestoneData> Datas => Content.Milestones;

    /// The next one to claim.
    public int LastClaim { get; private set; }
    public int HighestStage { get; private set; } = 1;
    public bool IsClaiming { get; private set; }
    /// Until its lesson is over, too.
    public bool IsBusy => IsClaiming || isLessonAwaited;
    /// Set aside after two failures; the road's screen still offers them.
    public List<int> NotClaim { get; private set; } = [];
    /// Joined the road behind the player since his save. They come first.
    public List<int> NewlyAdded { get; } = [];

    public event Action<RewardType>? OnMilestoneClaim;
    public event Action<HeroData>? OnHeroClaim;

    public static bool IsVipAvailable => PlayerManager.Instance.MaxStage > 14;
    public bool IsEmpressUnlocked => (PlayerManager.Instance.Stage > 16 || PlayerManager.Instance.Prestige > 0) && TutorialManager.Instance.HasUnlockPerk;
    /// From where on a feature is there.
    public static int StageOf(RewardType type) => Datas.First(d => d.RewardType == type).Stage;

    public void Load()
    {
        PlayerManager.Instance.OnStageUpdated += CheckMilestoneClaim;
        show = MilestoneShow.Build(UIManager.Instance.topLayerUIParent);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_SERVER, this);
        HideFirstRune();
        RunesManager.Instance.OnDataLoaded += HideFirstRune;
        CheckNotClaimNotification();
    }

    /// Given to new players by the server, but found on the road.
    void HideFirstRune()
    {
        if (!IsPast(RewardType.TutorialRune)) RunesManager.Instance.GetRuneDataById(LessonItems.Id)?.IsHidden = true;
    }

    public void InitAfterDataLoaded()
    {
        if (!IsPast(RewardType.TutorialMask)) MasksManager.Instance.GetMaskDataByMaskId(LessonItems.Id)?.IsHidden = true;
    }

    public bool IsPast(RewardType type)
    {
        for (int i = 0; i < LastClaim; i++) if (Datas[i].RewardType == type) return true;
        return false;
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new MilestoneServerSaveData
    {
        lastClaim = (ushort)LastClaim,
        stage = HighestStage,
        notClaim = NotClaim,
        passedStage = LastClaim == 0 ? 0 : (uint)Datas[LastClaim - 1].Stage,
        notClaimStages = NotClaim.ConvertAll(static i => Datas[i].Stage),
    });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<MilestoneServerSaveData>()!;
        uint passedStage = saved.passedStage ?? (uint)EarlierRoad.StageAt(saved.lastClaim - 1);
        var setAside = saved.notClaimStages ?? saved.notClaim.ConvertAll(EarlierRoad.StageAt);
        (LastClaim, HighestStage) = (Datas.Count(d => d.Stage <= passedStage), saved.stage);
        NotClaim = [.. Datas.Index().Where(d => setAside.Contains(d.Item.Stage)).Select(static d => d.Index)];
        FindNewMilestones(versionNumber);
        foreach (var passed in Datas[..LastClaim])
        {
            if (HeroesManager.Instance.GetHeroDataByHeroId(passed.HeroId) is { IsUnlocked: false } hero) HeroesManager.Instance.UnlockHero(hero);
            PerksManager.Instance.UnlockPerk(passed.PerkType);
        }
    }

    void ILocalSaveDataHandler.ClearSaveData() { }

    void FindNewMilestones(int version)
    {
        NewlyAdded.Clear();
        if (version <= WithoutHen) Add(RewardType.HeroHen);
        else if (version == HenForgotten && LastClaim > IndexOf(RewardType.HeroHen) && IsLocked(RewardType.HeroHen)) NewlyAdded.Add(IndexOf(RewardType.HeroHen));
        if (version > WithoutCatAndMonkey) return;
        foreach (var type in (RewardType[])[RewardType.HeroCat, RewardType.HeroMonkey]) if (IsLocked(type)) Add(type);
    }

    void Add(RewardType type)
    {
        int index = IndexOf(type);
        if (LastClaim < index) return;
        LastClaim = Math.Min(LastClaim + 1, Datas.Length);
        NewlyAdded.Add(index);
    }

    static int IndexOf(RewardType type) => Datas.IndexOf(Datas.First(d => d.RewardType == type));
    static bool IsLocked(RewardType type) => HeroesManager.Instance.GetHeroDataByHeroId(Datas[IndexOf(type)].HeroId) is { IsUnlocked: false };

    public void CheckNotClaimNotification() => HUDUIManager.Instance.ShowMilestoneNotification(NotClaim.Count);
}
