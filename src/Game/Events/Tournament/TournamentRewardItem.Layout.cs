/*
 * Builds the parts of a row once, without content. AssignRewardItems fills them afterwards, so a
 * built row can be used for a rank as well as for a player.
 */
namespace Trovanites.Game;

partial class TournamentRewardItem
{
    public const float Width = 900, Height = 160;
    /// <summary>
    /// Left is where the texts begin and Right where the rewards end, both measured from the row's
    /// middle.
    /// </summary>
    const float MedalMiddle = -11.5f, Left = -300, Right = 436;
    static readonly Color OwnPlate = Color.Hex("#A8661F");

    Image background = null!, rankImage = null!;
    Text rankInImageText = null!, rankText = null!, nameText = null!, scoreText = null!;
    internal TournamentReward[] rewards = [];

    /// A tap on a reward goes to `showInfo`.
    public static TournamentRewardItem Build(Transform list, Action<TournamentReward> showInfo)
    {
        var row = list.Row(0, Width, Height).GameObject.Add<TournamentRewardItem>();
        // With the pivot at the top, a row's y position is its upper edge, as the window's layout
        // expects.
        row.Rectangle.Pivot = new(0.5f, 1);
        var middle = row.Transform.Group("Middle", 0, -Height / 2);
        row.background = row.Get<Image>()!;
        row.rankImage = middle.Place(-375, 0, 128, 128);
        row.rankInImageText = middle.Label("", -375, 0, TextKind.Number, width: 70);
        row.rankText = middle.Label("", Left, 0, TextKind.Name, align: TextAlign.Left, width: 400);
        // The width of 1 is replaced when the rewards are laid out.
        row.nameText = middle.Label("", Left, 26, TextKind.Value, align: TextAlign.Left, width: 1);
        row.scoreText = middle.Label("", Left, -28, TextKind.Label, align: TextAlign.Left, width: 1);
        // Four, to match the four slots that UpdateRewardItems pairs them with.
        row.rewards = [.. Enumerable.Range(0, 4).Select(_ => TournamentReward.Build(middle))];
        foreach (var reward in row.rewards) reward.OnClick += () => showInfo(reward);
        return row;
    }
}
