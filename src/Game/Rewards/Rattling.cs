/*
 * Shakes a transform by turning it to one side, back, to the other side and back, over and over.
 */
namespace Trovanites.Game;

static class Rattling
{
    public const float Time = 0.8f;
    const float Step = 0.025f;

    /// Something wants out.
    public static Sequence Rattle(this Transform what, float degrees)
    {
        float[] turns = [degrees, 0, -degrees, 0];
        var way = Tweens.Sequence();
        foreach (float turn in turns) way.Append(what.LocalRotateTo(turn, Step));
        // Four turns of 0.025 seconds make a round of 0.1, so eight rounds fill Time. Callers set
        // their next step by Time, so a changed Step should still divide it evenly.
        return way.Loops((int)MathF.Round(Time / Step / turns.Length));
    }
}
