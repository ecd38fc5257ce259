namespace Trovanites.Game;

/// What the program around the game gives it before it starts.
public static class CurrentGame
{
    sealed class Slot { public GameContent? Content; public ICloudClient? Cloud; }

    static Slot Current => GameEngine.Current.Single<Slot>();

    /// All that designers set.
    public static GameContent Content => Current.Content ??= GameContent.Load(Application.ContentFolder);

    public static ICloudClient Cloud
    {
        get => Current.Cloud ?? throw new InvalidOperationException("The game has no server");
        set => Current.Cloud = value;
    }
}
