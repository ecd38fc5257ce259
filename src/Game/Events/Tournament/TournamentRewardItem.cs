/*
 * Fills a row either with a bare rank and its prizes or with a player, his score and what his rank
 * would win. Both AssignRewardItems go through Show, which sets plate, medal and rewards, and
 * through ShowPlayer, which swaps the rank text for name and score. Rows are used again, so each
 * call sets whatever the last one may have left.
 */
namespace Trovanites.Game;

/// A line of the tournament's window: a rank or a player, and what that rank gets.
public sealed partial class TournamentRewardItem : Component
{
    const int Medals = 3;

    static EventTournamentManager Tournament => EventTournamentManager.Instance;

    /// What a rank gets.
    public void AssignRewardItems(int rank)
    {
        rankText.Value = Language.Format("UI_RANK", "live_ops", rank);
        Show(rank, false);
        ShowPlayer(false);
    }

    /// A player, with what he would get now. Of the player himself the device knows more than the server.
    public void AssignRewardItems(RankingData data)
    {
        bool isSelf = data.IsSelf;
        nameText.Value = Text.Escape(isSelf ? PlayerManager.Instance.GetPlayerName : EventTournamentManager.PlayerNameOf(data));
        scoreText.Value = (isSelf ? Tournament.CurrentScore : data.Score).ToString();
        bool shines = UIManager.SetVipShinyName(nameText, ShopManager.GetShinyNameLevel(isSelf ? ShopManager.Instance.VipLevel : data.VipLevel));
        // A shiny name brings its own colour, so a plain one is set just for the others.
        if (!shines) nameText.Color = isSelf ? Palette.Gold : Color.White;
        Show(isSelf ? Tournament.CurrentRank : data.Rank, isSelf);
        ShowPlayer(true);
    }

    void ShowPlayer(bool on)
    {
        rankText.GameObject.SetActive(!on);
        nameText.GameObject.SetActive(on);
        scoreText.GameObject.SetActive(on);
    }

    void Show(int rank, bool isPlayer)
    {
        bool hasMedal = rank <= Medals;
        (background.Sprite, background.Color) = isPlayer ? (Art.Sprite("kit/plate"), OwnPlate) : (Art.Sprite("kit/row"), Color.White);
        rankImage.Sprite = Art.Sprite(hasMedal ? $"events/medal-{rank}" : "events/medal");
        // Ranks past the third share one picture at half size, with the number in its middle.
        rankImage.Transform.LocalScale = new(hasMedal ? 1 : 0.5f);
        rankInImageText.Value = rank.ToString();
        rankInImageText.Transform.SetLocalPositionY(hasMedal ? MedalMiddle : 0);
        UpdateRewardItems(rank);
    }

    /// Up to four, smaller if they are more than two. The name gets the room that they leave.
    void UpdateRewardItems(int rank)
    {
        // Without the event, its data or a reward for this rank the list is empty, and the four
        // tiles are hidden.
        var items = EventsManager.Instance.GetEvent(EventCode.OrbTournament)?.GetData<OrbTournamentEventData>()?.Tournament.GetRewardDataByRank(rank)?.Items ?? [];
        // Takes the first type that occurs at all, and of that type the last item. A pet thus goes
        // before a fortune rune.
        ItemData? Last(params ReadOnlySpan<ItemType> types)
        {
            foreach (var type in types) if (items.LastOrDefault(i => i.Type == type) is { } found) return found;
            return null;
        }
        ItemData?[] shown = [Last(ItemType.Masks), Last(ItemType.Pets, ItemType.FortuneRune), Last(ItemType.MaskDust), Last(ItemType.Runes, ItemType.Gems)];
        // Three items shrink to 0.7, a step of 103.6. Their middles lie at 384.2, 280.6 and 177,
        // and x ends at 125.2.
        float scale = shown.Count(static i => i != null) > 2 ? 0.7f : 1, x = Right;
        // Goes from the right edge to the left. A slot without an item takes no room, so no gap
        // stays.
        foreach (var (reward, item) in rewards.Zip(shown).Reverse())
        {
            reward.Show(item);
            if (item == null) continue;
            reward.Transform.LocalScale = new(scale);
            reward.Transform.SetLocalPositionX(x - TournamentReward.Step * scale / 2);
            x -= TournamentReward.Step * scale;
        }
        // x is now the left end of the rewards: 125.2 + 300 leaves 425.2 for the name.
        foreach (var text in (ReadOnlySpan<Text>)[nameText, scoreText]) text.Rectangle.SizeDelta = text.Rectangle.SizeDelta with { X = x - Left };
    }
}
