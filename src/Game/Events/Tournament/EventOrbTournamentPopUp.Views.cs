/*
 * Switches the window between its open, joined and ended faces and fills two lists of rows: the
 * prizes by rank, and the live ranking. ShowOpen, ShowJoined and EventEndedUpdate all go through
 * ShowFace, which decides what is visible. UpdateLeaderboard reads the manager's ranking, lays out
 * the rows with PlaceRow and HeightOf, and glides to the player's own row. The info bubble counts
 * as open while closeAllInfoButton is active.
 */
namespace Trovanites.Game;

/// Its three faces, and the ranking.
partial class EventOrbTournamentPopUp
{
    const float TOP_PADDING = 15, BOTTOM_PADDING = 15, SPACING = 8, GlideTime = 0.2f;

    /// <summary>
    /// Row i shows entry i of the ranking. Rows are built when the ranking first grows past them,
    /// then filled again by later updates.
    /// </summary>
    readonly List<TournamentRewardItem> rewardItemList = [];

    void ShowOpen()
    {
        ShowFace(openContent, Words("UI_CLOSE_BUTTON"));
        if (evt?.GetData<OrbTournamentEventData>() is not { } data) return;
        eventDurationText.Value = Words("UI_POPUP_ORB_TOURNAMENT_EVENT_DURATION_DESC", evt.DurationInHours);
        for (int i = 0; i < data.Tournament.RoomCapacity; i++) PlaceRow(TournamentRewardItem.Build(tierList, ShowInfo), i).AssignRewardItems(i + 1);
        tierList.SetHeight(HeightOf(data.Tournament.RoomCapacity));
    }

    void ShowJoined() => ShowFace(joinedContent, Words("UI_CONTINUE_BUTTON"));

    void ShowFace(GameObject face, string close)
    {
        foreach (var content in (ReadOnlySpan<GameObject>)[openContent, joinedContent, endedContent]) content.SetActive(content == face);
        runningContent.SetActive(face != endedContent);
        rankingContent.SetActive(face != openContent);
        closeButton!.LabelOf().Value = close;
    }

    /// When the final rank is known, claiming is the only way out.
    void EventEndedUpdate()
    {
        // Both are needed: the tally time has run out, and a ranking has arrived while the event
        // was Ended.
        bool isFinal = isTallyResultDone && isRetriveResultSuccess;
        ShowFace(endedContent, Language.Get("UI_OK", "game"));
        isCancellable = !isFinal;
        finalRankText.Value = Language.Format("UI_RANK", "live_ops", EventOrbTournamentButton.RankText);
        foreach (var part in (ReadOnlySpan<Component>)[finalRankText, descText2, claimButton]) part.GameObject.SetActive(isFinal);
        tallyAndRetrieveResultText.GameObject.SetActive(!isFinal);
        closeButton!.GameObject.SetActive(!isFinal);
        // A request that is already under way makes this do nothing.
        if (isTallyResultDone && !isFinal) Tournament.GetLatestRankingDataList();
    }

    /// For names that change meanwhile.
    public void UpdateLeaderboardExternal()
    {
        if (this.Exists()) UpdateLeaderboard();
    }

    void UpdateLeaderboard()
    {
        bool isOver = evt is { State: EventState.Closed or EventState.Ended };
        // While the event runs, the update line takes BelowLine from the list's height and pushes
        // it down. Afterwards the list gets that room back, with a padding on top.
        float above = isOver ? 0 : BelowLine, height = ListHeight - above, padding = isOver ? TOP_PADDING : 0;
        lastUpdateText.GameObject.SetActive(!isOver);
        rankingScroll.Rectangle.SetHeight(height);
        rankingScroll.Rectangle.SetAnchoredPositionY(ListTop - above);
        var ranking = Tournament.RankingDataList;
        TournamentRewardItem? own = null;
        for (int i = 0; i < ranking.Count; i++)
        {
            if (i == rewardItemList.Count) rewardItemList.Add(TournamentRewardItem.Build(rankingList, ShowInfo));
            var row = PlaceRow(rewardItemList[i], i, padding);
            row.AssignRewardItems(ranking[i]);
            if (ranking[i].IsSelf) own = row;
        }
        rankingList.SetHeight(HeightOf(ranking.Count, padding));
        if (own != null) GlideTo(own, height);
    }

    static TournamentRewardItem PlaceRow(TournamentRewardItem row, int index, float padding = 0)
    {
        // The row's pivot is its top edge, so index 2 with padding 15 lies at -15 - 2 * 168 =
        // -351.
        row.Rectangle.SetAnchoredPositionY(-padding - index * (TournamentRewardItem.Height + SPACING));
        return row;
    }

    /// <summary>
    /// No gap follows the last row: 3 rows with padding 15 need 15 + 504 - 8 + 15 = 526.
    /// </summary>
    static float HeightOf(int rows, float padding = 0) => padding + rows * (TournamentRewardItem.Height + SPACING) - SPACING + BOTTOM_PADDING;

    void GlideTo(TournamentRewardItem own, float height)
    {
        // Brings the row's middle to the view's middle: index 9 without padding, in a view of 800,
        // gives 1512 - 400 + 80 = 1192.
        float middle = -own.Rectangle.AnchoredPosition.Y - height / 2 + TournamentRewardItem.Height / 2;
        Tweens.Kill(rankingList);
        // Max comes last, so a list shorter than the view stays at 0. The list's height must be
        // set before this.
        rankingList.AnchorYTo(MathF.Max(0, MathF.Min(middle, rankingList.Size.Y - height)), GlideTime).Unscaled().Id(rankingList);
    }

    void ShowInfo(TournamentReward reward)
    {
        closeAllInfoButton.GameObject.SetActive(true);
        info.Show(reward.Transform.ToWorld(new(0, reward.Rectangle.Size.Y / 2, 0)), reward.Info, InfoBubble.Short);
    }

    public override Action? CloseOverlay => closeAllInfoButton.GameObject.ActiveSelf ? CloseAllInfo : null;

    void CloseAllInfo()
    {
        closeAllInfoButton.GameObject.SetActive(false);
        info.Toggle(false);
    }
}
