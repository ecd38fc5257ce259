namespace Trovanites.Game.Tests;

/// The game may end and begin again in the same folder.
public abstract class RestartTest : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("restart").FullName;
    private protected TestGame game = null!;

    public virtual void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }
}
