/*
 * Holds runes by id, which the runes themselves don't know, and the mastery experience shared by
 * them all.
 */
namespace Trovanites.Rules;

public sealed class RunesServerSaveData
{
    public class Rune
    {
        public ShapeType shape;
        public ColorType color;
        public int level;
    }

    public Dictionary<long, Rune>? data;
    public long[]? owned;
    public long nextId;
    public int masteryExp;
}
