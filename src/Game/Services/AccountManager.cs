namespace Trovanites.Game;

public static partial class AccountManager
{
    public static bool IsUserAvailable => ParseAgent.Instance.IsCurrentUserAvailable;
    /// Empty without a user.
    public static string UserId => ParseAgent.Instance.UserId;
}
