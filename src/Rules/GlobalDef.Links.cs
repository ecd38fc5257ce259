namespace Trovanites.Rules;

public static partial class GlobalDef
{
    /// Pages that the game itself shows.
    public const string PRIVACYPOLICY_URL = "page:privacy", TERMS_URL = "page:terms", DISCORD_URL = "page:discord", FACEBOOK_URL = "page:facebook",
        INSTAGRAM_URL = "page:instagram", TWITTER_URL = "page:twitter", YOUTUBE_URL = "page:youtube", NEWSLETTER_URL = "page:newsletter",
        REDDIT_URL = "page:reddit", APP_UPDATE_URL = "page:update";
    public const string EMAIL_URL = "mailto:support@trovanites.example";
}
