namespace Trovanites.Game;

/// Shows one event.
public abstract partial class EventPopUp : PopUp<EventPopUp.Data>
{
    /// `isStartGame`: the game opened it by itself.
    public readonly record struct Data(bool isStartGame);
}
