namespace Trovanites.Desktop;

/// The game can't start. The message tells the player why.
class StartException(string message) : Exception(message);

/// Another game holds the player's folder.
sealed class FolderInUseException(string message) : StartException(message);
