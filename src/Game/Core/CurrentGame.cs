/*
 * Holds the game's content and the outside services it works with, such as server, store, videos
 * and logins. They lie in one Slot that belongs to the running engine, and the static properties
 * only read and write that Slot. Except for Cloud, each service falls back on a local one until
 * the surrounding program sets its own.
 */
namespace Trovanites.Game;

/// What the program around the game gives it before it starts.
public static class CurrentGame
{
    sealed class Slot
    {
        /// <summary>
        /// Filled by the first read of Content, which loads the content folder and passes it
        /// through SkillFactory.Check; later reads get the same object.
        /// </summary>
        public GameContent? Content;
        public ICloudClient? Cloud;
        public IStoreService? Store;
        public IVideoSource Videos = new LocalVideos();
        public IGamesService Games = new LocalGames();
        public ISiwaService Siwa = new LocalSiwa();
        public IFacebookLogin Facebook = new LocalFacebook();
        public ITolvoClient Promotion = new LocalTolvo();
        public IAttributionService Attribution = new LocalAttribution();
        public IAnalyticsService Analytics = new LocalAnalytics();
    }

    /// <summary>
    /// Looked up at each access and not kept in a static field, so it follows whichever engine is
    /// current.
    /// </summary>
    static Slot Current => GameEngine.Current.Single<Slot>();

    /// All that designers set.
    public static GameContent Content => Current.Content ??= SkillFactory.Check(GameContent.Load(Application.ContentFolder));

    public static ICloudClient Cloud
    {
        // There is no local server to fall back on, so Cloud must be set before it is read.
        get => Current.Cloud ?? throw new InvalidOperationException("The game has no server");
        set => Current.Cloud = value;
    }

    public static IVideoSource Videos { get => Current.Videos; set => Current.Videos = value; }
    /// <summary>
    /// The local store is made on the first read, so none is built if another was set before.
    /// </summary>
    public static IStoreService Store { get => Current.Store ??= new LocalStore(); set => Current.Store = value; }
    public static IGamesService Games { get => Current.Games; set => Current.Games = value; }
    public static ISiwaService Siwa { get => Current.Siwa; set => Current.Siwa = value; }
    public static IFacebookLogin Facebook { get => Current.Facebook; set => Current.Facebook = value; }
    public static ITolvoClient Promotion { get => Current.Promotion; set => Current.Promotion = value; }
    public static IAttributionService Attribution { get => Current.Attribution; set => Current.Attribution = value; }
    public static IAnalyticsService Analytics { get => Current.Analytics; set => Current.Analytics = value; }
}
