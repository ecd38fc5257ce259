namespace Trovanites.Game;

/// Hosts routines that must outlive the screen that started them.
public sealed class CoroutineHelper : MonoSingleton<CoroutineHelper>;
