using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Now and then, when a window closes, one of the makers' other games. Nobody sees them before his first prestige.
partial class AdManager : ILocalSaveDataHandler
{
    internal const string SAVEKEY = "ADS";
    public const string CROSSPROMOLOC_MILESTONE = "milestones", CROSSPROMOLOC_SETTING = "settings", CROSSPROMOLOC_RELIC = "relic_sets", CROSSPROMOLOC_INBOX = "inbox",
        CROSSPROMOLOC_CREDITS = "credits", CROSSPROMOLOC_HEROES = "all_trovanites", CROSSPROMOLOC_STATS = "stats";

    const double CROSSPROMO_COOLDOWN = 3600;
    const float Chance = 0.4f;
    const int MostMisses = 2;

    internal sealed class AdsLocalSaveData { public DateTime crossPromo; }

    /// Missed in a row.
    int showChance;
    DateTime lastCrossPromoTime;

    protected override void init()
    {
        base.init();
        lastCrossPromoTime = Clock.UtcNow.AddSeconds(-CROSSPROMO_COOLDOWN);
        TolvoAgent.Instance.cacheAllInterstitials();
    }

    public void Load() => SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY, this);

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new AdsLocalSaveData { crossPromo = lastCrossPromoTime });
    void ILocalSaveDataHandler.ClearSaveData() { }

    /// A clock that was set back must not keep them away for years.
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<AdsLocalSaveData>()!.crossPromo;
        if (saved <= Clock.UtcNow) lastCrossPromoTime = saved;
    }

    /// At most one in an hour.
    public void ShowInterstitialWithChance(string location)
    {
        if (Clock.UtcNow <= lastCrossPromoTime.AddSeconds(CROSSPROMO_COOLDOWN)) return;
        if (!RandomEx.Chance01(Chance) && showChance <= MostMisses)
        {
            showChance++;
            return;
        }
        showChance = 0;
        ShowCrossPromotion(location, null);
    }

    /// Not in a lesson, a prestige or a burst, nor over another window.
    bool IsWelcome => !isDisabledForAds && PlayerManager.Instance.Prestige != 0 && !PopUpManager.Instance.HasPopStack(true) && !MilestoneManager.Instance.IsClaiming
        && GameManager.Instance is { CurrentGameScene: GameManager.GameScene.Battle, IsInPrestige: false, CanShowGifts: true };

    /// The callback runs when it is over, or at once when there is none.
    public bool ShowCrossPromotion(string location, Action? callback)
    {
        if (IsWelcome && TolvoAgent.Instance.isInterstitialReady(location))
        {
            bool isClosed = false;
            Freeze(true);
            if (TolvoAgent.Instance.showInterstitial(location, () => isClosed = true))
            {
                lastCrossPromoTime = Clock.UtcNow;
                StartRoutine(ThawWhen(() => isClosed || !TolvoAgent.Instance.IsCovering, callback));
                return true;
            }
            Freeze(false);
        }
        callback.Raise();
        return false;
    }

    IEnumerator<Wait> ThawWhen(Func<bool> isOver, Action? callback)
    {
        // The game goes on behind it when nobody looks at it any more.
        yield return Wait.Until(() => isOver() || TutorialManager.IsPlayerGone);
        Freeze(false);
        yield return Wait.Until(isOver);
        callback.Raise();
    }
}
