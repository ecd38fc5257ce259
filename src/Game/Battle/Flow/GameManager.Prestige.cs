namespace Trovanites.Game;

partial class GameManager
{
    void PlayPrestigeLoopAudio(float fadeTime) { }

    /// Shows what the prestige brought, then the new run begins.
    IEnumerator<Wait> PrestigeReturnCoroutine(bool moveCamera)
    {
        yield break;
    }
}
