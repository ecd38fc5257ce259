namespace Trovanites.Desktop;

/// The game can't start. The message tells the player why.
sealed class StartException(string message) : Exception(message);
