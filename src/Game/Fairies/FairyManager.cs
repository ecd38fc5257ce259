/*
 * Times the fairies, sends them out and takes them back. Load must run first: it builds the pool,
 * the effects and the season's guests. OnUpdate then counts towards a random interval and calls
 * SpawnFairy, or starts the lesson if the first fairy is still to come. Tapped or flown away, a
 * fairy ends in DeactivateFairy, which hands season guests to their own methods, and returns
 * others to the pool before a tap is rewarded.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Sends fairies over the battle.
public sealed partial class FairyManager : MonoSingleton<FairyManager>
{
    const int PoolSize = 5;
    const float Lifetime = 30, SecondAfter = 1, NextAfter = 0.2f;
    const string GemPlacement = "KoiCrystals", OtherPlacement = "Koi";

    public static readonly Vector2 Entrance = new(800, 0);

    GameObjectPool<Fairy> fairyPool = null!;
    /// <summary>
    /// No fairy is due until Load draws a real interval, as the elapsed time stays below this one.
    /// </summary>
    float interval = float.MaxValue, timeElapsed;
    internal bool isFeedback;

    internal IReadOnlyList<Fairy> Fairies => fairyPool.ActivePool;

    /// Whatever kind it was.
    public event Action? OnFairyTapped;
    public event Action? OnGiveFairyReward;

    public static string PlacementOf(Fairy.Type kind) => kind == Fairy.Type.AdCrystal ? GemPlacement : OtherPlacement;
    public static bool IsCrystalsFairyAdAvailable => AdManager.CheckVideoAdsAvailable(GemPlacement) && PlayerManager.Instance.DailyAdsFairyLimit > 0;
    public static bool IsOtherFairyAdAvailable => AdManager.CheckVideoAdsAvailable(OtherPlacement);
    public static bool IsAnyFairyVideoAdAvailable => IsCrystalsFairyAdAvailable || IsOtherFairyAdAvailable;

    /// <summary>
    /// Draws anew at each read, so the result has to be stored to be compared with.
    /// </summary>
    static float NewInterval => GameRandom.Range(Content.Fairy.MinInterval, Content.Fairy.MaxInterval);
    static bool AreFairiesKnown => PlayerManager.Instance.Stage >= Content.Fairy.MinStage || PlayerManager.Instance.Prestige > 0 || DebugTools.UnlockAllMinStages;

    public void Load()
    {
        fairyPool = Fairy.Pool(PoolSize, UIManager.Instance.fairyContainer);
        AddEffects();
        interval = NewInterval;
        LoadEvent();
    }

    /// The next tap asks what the player thinks of the game.
    public void SetFeedbackFairy() => isFeedback = true;

    protected override void OnUpdate()
    {
        var flow = GameManager.Instance;
        if (!flow.IsLoadCompleted) return;
        bool isAway = flow.IsInPrestige;
        // Whoever is still out leaves with the rest of the screen, and waits for the next run.
        UIManager.Instance.fairyContainer.GameObject.SetActive(!isAway || HUDUIManager.Instance.AreGuestsInSight);
        // Before the return below, so that an overdue offer is closed also during a pause or
        // between runs.
        CloseOverdueOffer();
        if (isAway || !AreFairiesKnown || flow.IsPause) return;
        UpdateEvent();
        // Only time that gets this far counts: a pause, a prestige or a stage too early for
        // fairies holds the timer where it is.
        if (timeElapsed < interval)
        {
            timeElapsed += Clock.Delta;
            return;
        }
        (timeElapsed, interval) = (0, NewInterval);
        // The timer has started over in either case, so a lesson that doesn't come about is tried
        // again after the next interval.
        if (TutorialManager.Instance.HasFirstFairy) SpawnFairy(false);
        else TutorialManager.Instance.StartFairyTutorial();
    }

    /// The first one comes alone, and the lesson tells of her.
    public void SpawnFairy(bool isTutorial)
    {
        if (GameManager.Instance.IsInPrestige) return;
        var kind = PlayerManager.Instance.MaxStage >= Content.Fairy.PremiumMinStage && !isTutorial ? GetRandomFairyType() : Fairy.Type.Normal;
        var fairy = Send(kind, isTutorial);
        if (isTutorial) TutorialManager.Instance.PauseOnFairyTutorial(fairy);
        else if (RandomEx.Chance01(GlobalStatManager.Instance.GetStatAmount(Stat.DoubleFairiesChanceIncrease)))
        {
            // A plain first one may be followed by any kind, one with a video only by a plain one,
            // so two videos never come as a pair.
            var second = kind == Fairy.Type.Normal ? GetRandomFairyType() : Fairy.Type.Normal;
            Tweens.After(SecondAfter, () => Send(second, false)).Id(this);
        }
        AudioManager.Instance.PlayAudio(AudioItem.SFX_KOI_APPEAR);
    }

    public void SpawnFairies(int amount)
    {
        // Three of them start at 0, 0.2 and 0.4 seconds. Each goes through SpawnFairy, and so may
        // bring a second one along.
        for (int i = 0; i < amount; i++) Tweens.After(i * NextAfter, () => SpawnFairy(false)).Id(this);
    }

    Fairy Send(Fairy.Type kind, bool isTutorial)
    {
        var fairy = fairyPool.GetObject();
        fairy.Spawn(kind, Entrance, Lifetime, isTutorial);
        return fairy;
    }

    static Fairy.Type GetRandomFairyType()
    {
        // Comes first, because the check for gem fairies below reads the day's limit.
        PlayerManager.Instance.ResetAdsFairyLimit();
        bool gems = IsCrystalsFairyAdAvailable, others = IsOtherFairyAdAvailable;
        if (!RandomEx.Chance(Content.Fairy.PremiumChance, 100) || !gems && !others) return Fairy.Type.Normal;
        // With both videos at hand GemChance decides, otherwise the one there is. Say
        // PremiumChance is 40 and GemChance 25: of 100 fairies about 10 bring gems, 30 another
        // video and 60 neither.
        return gems && (!others || RandomEx.Chance(Content.Fairy.GemChance, 100)) ? Fairy.Type.AdCrystal : Fairy.Type.Ad;
    }

    /// Tapped, or flown away.
    public void DeactivateFairy(Fairy fairy, bool isTap)
    {
        // A fairy already put away is ignored, so she can't be rewarded or returned to the pool
        // twice.
        if (!fairy.GameObject.ActiveSelf) return;
        if (fairy.Kind is Fairy.Type.Event or Fairy.Type.EventTrader)
        {
            // A tap alone doesn't remove a season's guest: she may have to wait for the server,
            // and he may have no time yet.
            if (isTap) TapEventGuest(fairy);
            else RemoveEventGuest(fairy);
            return;
        }
        Remove(fairy);
        // She is back in the pool by now, but her values are read before anything can spawn her
        // again, and handed on as copies.
        if (isTap) PickUpFairy(fairy.Kind, fairy.Transform.Position, fairy.IsTutorial);
    }

    void Remove(Fairy fairy)
    {
        // Switching her off also ends her tweens, through OnDisabled.
        fairy.GameObject.SetActive(false);
        fairyPool.ReturnObject(fairy);
    }

    void PickUpFairy(Fairy.Type kind, Vector3 place, bool isTutorial)
    {
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.FairiesTappedL, 1L);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_KOI_CLICK);
        ShowTap(kind, place);
        // The question takes the place of the gift. A lesson's fairy leaves the flag set for the
        // next one.
        if (isFeedback && !isTutorial)
        {
            isFeedback = false;
            PopUpManager.Show(PopupWindowType.FEEDBACK);
            TutorialManager.Instance.FeedbackShown();
        }
        else Offer(kind, place, isTutorial);
        OnFairyTapped.Raise();
    }

    protected override void OnDestroyed()
    {
        // Ends what still waits under this id: second fairies, rows of them, the trader's first
        // visit and sparks not yet sent.
        Tweens.Kill(this);
        base.OnDestroyed();
    }
}
