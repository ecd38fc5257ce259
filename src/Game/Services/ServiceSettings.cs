namespace Trovanites.Game;

/// How the game uses the services outside it: read when it is first asked for.
static class ServiceSettings
{
    sealed class Slot<T> { public T? Value; }

    /// `otherwise`: without a file.
    public static T Of<T>(string file, T otherwise) where T : class =>
        GameEngine.Current.Single<Slot<T>>().Value ??= StrictJson.Read(Application.ContentFolder, "settings/" + file, otherwise);
}
