using System.Globalization;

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
        scoreText.Value = (isSelf ? Tournament.CurrentScore : data.Score).ToString(CultureInfo.InvariantCulture);
        bool shines = UIManager.SetVipShinyName(nameText, ShopManager.GetShinyNameLevel(isSelf ? ShopManager.Instance.VipLevel : data.VipLevel));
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
        rankImage.Transform.LocalScale = new(hasMedal ? 1 : 0.5f);
        rankInImageText.Value = rank.ToString(CultureInfo.InvariantCulture);
        rankInImageText.Transform.SetLocalPositionY(hasMedal ? MedalMiddle : 0);
        UpdateRewardItems(rank);
    }

    /// Two find room: a thing, and what is counted.
    void UpdateRewardItems(int rank)
    {
        var items = EventsManager.Instance.GetEvent(EventCode.OrbTournament)?.GetData<OrbTournamentEventData>()?.Tournament.GetRewardDataByRank(rank)?.Items ?? [];
        ItemData? Last(params ReadOnlySpan<ItemType> types)
        {
            foreach (var type in types) if (items.LastOrDefault(i => i.Type == type) is { } found) return found;
            return null;
        }
        firstReward.Show(Last(ItemType.Pets, ItemType.FortuneRune, ItemType.Masks));
        secondReward.Show(Last(ItemType.Runes) ?? items.LastOrDefault(static i => i.Type is ItemType.Gems or ItemType.MaskDust));
    }
}
