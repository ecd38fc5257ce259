namespace Trovanites.GameServer;

/// A group of player actions. Each method is an action whose parameters are the keys of its data. It changes the player's state directly:
/// if it ends with a `Refusal`, nothing of that is kept.
abstract class PlayerActions
{
    public Turn Turn { protected get; set; } = null!;

    protected PlayerState State => Turn.State;
    protected PlayerRow Player => Turn.Player;
    protected GameContent Content => Turn.Content;
    protected ServerSettings Settings => Turn.Settings;
    protected DateTime Now => Turn.Now;
    protected Random Random => Turn.Random;
}
