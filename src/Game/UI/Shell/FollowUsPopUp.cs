/*
 * Lists the game's pages as buttons, with a gem mark on those whose reward is unclaimed. Build
 * makes one row per entry of Pages, and ReadyThePop sets the marks. A click goes to Follow, which
 * opens the page and claims a reward still due, with ShowRewards as the callback that updates the
 * marks. Pages, buttons and rewards share one index, so their order must match.
 */
namespace Trovanites.Game;

/// Each of the game's pages pays once for a visit.
public sealed class FollowUsPopUp : PopUp
{
    const float RowHeight = 130, Step = 142;

    /// <summary>
    /// IsRewarded is a function because the array is made once, while the flags can change later.
    /// </summary>
    static readonly (string Name, string Url, Func<bool> IsRewarded)[] Pages =
    [
        ("Facebook", FACEBOOK_URL, static () => Player.IsFollowFacebookRewarded), ("Instagram", INSTAGRAM_URL, static () => Player.IsFollowInstagramRewarded),
        ("Twitter", TWITTER_URL, static () => Player.IsFollowTwitterRewarded), ("YouTube", YOUTUBE_URL, static () => Player.IsFollowYoutubeRewarded),
        ("Newsletter", NEWSLETTER_URL, static () => Player.IsFollowNewsletterRewarded),
    ];

    /// In the order of the pages.
    internal readonly List<ImageButton> buttons = [];
    internal readonly List<GameObject> rewards = [];

    static PlayerManager Player => PlayerManager.Instance;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        ShowRewards();
    }

    void ShowRewards()
    {
        for (int i = 0; i < Pages.Length; i++) rewards[i].SetActive(!Pages[i].IsRewarded());
    }

    void Follow(int page)
    {
        var (_, url, isRewarded) = Pages[page];
        UIManager.OpenPage(url);
        // The page opens whether or not it has paid; only the claim depends on the flag.
        if (!isRewarded()) Player.ClaimFollowUs(url, popMain.Position, ShowRewards);
    }

    public static FollowUsPopUp Build() => PopUpFrame.Middle<FollowUsPopUp>(Language.Get("UI_FOLLOW_US", "game"), static pop =>
    {
        pop.Panel.Label(Language.Get("UI_POPUP_FOLLOW_DESC", "game"), 0, -272, TextKind.Words, Palette.Soft, width: 800, height: 100);
        for (int i = 0; i < Pages.Length; i++)
        {
            // A copy for this turn: the lambda would otherwise share i, which is 5 after the loop
            // and past the last page.
            int page = i;
            var button = pop.Panel.Button<ImageButton>("kit/button-secondary", 0, -395 - i * Step, 800, RowHeight);
            button.Transform.Label(Pages[i].Name, -350, 4, TextKind.Name, align: TextAlign.Left, width: 420);
            button.OnClick += () => pop.Follow(page);
            var reward = button.Transform.Picture("kit/pill", 260, 4, 200, 74);
            reward.Transform.Amount(Util.SpriteType.Gem, $"x{FOLLOW_US_GEM_REWARD}", 0, 1, align: TextAlign.Center, width: 180);
            pop.buttons.Add(button);
            pop.rewards.Add(reward.GameObject);
        }
    }, 1070);
}
