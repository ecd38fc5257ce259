/*
 * Shows the daily quests, hands claims and rerolls on and plays out what came of them. Rewards are
 * booked before anything moves: ShowClaim lets gems and points fly, LandPoint is called as points
 * land, and the chest opens only when the points that win it have arrived. chestData and isLeaving
 * carry the waiting chest and the wish to close across that flight. Renew fills the cards, at once
 * when opening and in mid-turn when flipping.
 */
namespace Trovanites.Game;

/// The daily quests and the chest that they fill.
public sealed partial class DailyQuestPopUp : PopUp
{
    const int MostPieces = 15;
    const float Spread = 400, FlipTime = 0.3f, FlipRest = 0.5f, GemSize = 0.175f;

    /// Won, but not shown yet.
    ShopReturnData? chestData;
    /// It closes once all points have landed, unless the player goes on here.
    bool isLeaving;

    static MissionManager Quests => MissionManager.Instance;

    /// The lesson points at it.
    public Transform Item2Transform => dailyQuestItems[1].Transform;

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var card in dailyQuestItems)
        {
            card.claimButton.OnClick += () => Claim(card);
            card.rerollButton.OnClick += () => OfferReroll(card);
        }
        Quests.OnMissionCountdown += FlipAll;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        Follower.Attach(this, static () => Quests.LandedProgress, UpdateTotalProgressBar);
        Follower.Attach(this, static () => PlayerManager.Instance.Gem, gemIconText.Transform.Bounce);
        foreach (var card in dailyQuestItems) Renew(card);
    }

    void Renew(DailyQuestItem card)
    {
        int place = dailyQuestItems.IndexOf(card);
        // Quests fill the places from the front, so the first free one is at Count. With one
        // quest, place 1 shows the countdown and place 2 is empty.
        card.Init(Quests.Missions.ElementAtOrDefault(place), place == Quests.Missions.Count);
    }

    void Claim(DailyQuestItem card)
    {
        var mission = card.AssignedMission!;
        isLeaving = false;
        // Keeps a second claim from going out while the server answers; on failure
        // UpdateProgressBar enables the button again.
        card.claimButton.IsEnabled = false;
        this.Ask(done => Quests.CompleteMission(mission, done), result => ShowClaim(card, mission.AssignedData, result.Read<ShopReturnData>()), _ => card.UpdateProgressBar());
    }

    /// All of it is the player's already and is only counted up again.
    void ShowClaim(DailyQuestItem card, MissionData data, ShopReturnData given)
    {
        var (currencies, place) = (CurrencyManager.Instance, card.claimButton.Transform.Position);
        // CompleteMission has added the gems already, so they are taken off here for the flying
        // ones to bring back.
        PlayerManager.Instance.AddGem(-data.Gem);
        currencies.CreateRectangleGemExplosion(data.Gem, MostPieces, new(place, 200, 10), new(place, Spread, Spread),
            CurrencyManager.ExplosionType.Burst, gemIconText, isUI: true, unscaledTime: true, new(GemSize));
        if (MissionManager.HasChest(given)) chestData = given;
        currencies.CreateDailyQuestPointExplosion(data.QuestPoint, MostPieces, place, new(place, Spread, Spread), questPointIcon.Transform.Position, true, LandPoint);
        AudioManager.Instance.PlayAudio(AudioItem.UI_QUEST_CLAIM);
        FlipAll();
    }

    void LandPoint()
    {
        if (!this.Exists()) return;
        questPointIcon.Transform.Bounce();
        // With 170 points and a quest of 20, TotalProgress is already 10. The chest is coming
        // while more than 10 points fly, and opens at the first landing that finds 10 or fewer.
        if (chestData != null && !Quests.IsChestComing)
        {
            OpenChestPopUp.OpenWon(chestData, ChestsSettings.Imperial);
            (chestData, isLeaving) = (null, false);
        }
        // CloseThePop checks again and sets isLeaving anew while points still fly.
        if (isLeaving) CloseThePop();
    }

    void UpdateTotalProgressBar()
    {
        totalProgress.Value = (float)Quests.LandedProgress / MissionManager.MAX_TOTAL_PROGRESS;
        progressText.Value = $"{Quests.LandedProgress}/{MissionManager.MAX_TOTAL_PROGRESS}";
    }

    void OfferReroll(DailyQuestItem card)
    {
        isLeaving = false;
        PopUpManager.Show(PopupWindowType.DAILY_QUEST_REROLL, new DailyQuestRerollPopUp.Data(card.AssignedMission!, () => ShowReroll(card)));
    }

    void ShowReroll(DailyQuestItem exchanged)
    {
        foreach (var card in dailyQuestItems) card.ResetRerollButton();
        AudioManager.Instance.PlayAudio(AudioItem.UI_QUEST_REROLL);
        Flip([exchanged]);
    }

    void FlipAll() => Flip(dailyQuestItems);

    /// They come back with what stands in their places now.
    void Flip(DailyQuestItem[] cards)
    {
        // The icon serves as id for the flips: one still running is finished before the next
        // begins.
        Tweens.Complete(questPointIcon);
        var sequence = Tweens.Sequence().Unscaled().Id(questPointIcon);
        // After 0.3 seconds a card stands edge-on and is renewed unseen; it rests for 0.5 and
        // turns back from 0.8 to 1.1.
        foreach (var card in cards)
            sequence.Insert(0, card.Transform.LocalRotateTo(new Vector3(90, 0, 0), FlipTime)).CallAt(FlipTime, () => Renew(card))
                .Insert(FlipTime + FlipRest, card.Transform.LocalRotateTo(Vector3.Zero, FlipTime));
    }

    /// Not while points fly: a chest may open.
    public override void CloseThePop()
    {
        isLeaving = CurrencyManager.Instance.QuestPointsOnTheirWay > 0;
        if (isLeaving) return;
        // Reached only by a real close, so quests keep their new mark while the pop-up waits for
        // points.
        Quests.ResetNewDailyQuestNotification();
        base.CloseThePop();
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(questPointIcon);
        MissionManager.Living?.OnMissionCountdown -= FlipAll;
    }
}
