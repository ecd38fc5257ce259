/*
 * Addresses as constants, where the prefix tells who opens them: the game or the system.
 */
namespace Trovanites.Rules;

public static partial class GlobalDef
{
    /// Pages that the game itself shows.
    public const string PRIVACYPOLICY_URL = "page:privacy", TERMS_URL = "page:terms", DISCORD_URL = "page:discord", FACEBOOK_URL = "page:facebook",
        INSTAGRAM_URL = "page:instagram", TWITTER_URL = "page:twitter", YOUTUBE_URL = "page:youtube", NEWSLETTER_URL = "page:newsletter", REDDIT_URL = "page:reddit", FEEDBACK_URL = "page:feedback";
    /// Opened by the system.
    public const string APP_UPDATE_URL = "https://trovanites.example/update", EMAIL_URL = "mailto:support@trovanites.example";
    /// <summary>
    /// A bare host name without a scheme, so not a link by itself.
    /// </summary>
    public const string WEBSITE = "trovanites.example";
}
