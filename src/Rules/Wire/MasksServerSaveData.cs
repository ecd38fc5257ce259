/*
 * Holds the player's masks by id. A mask doesn't know its own id: whoever takes one out of `data`
 * must keep the key.
 */
namespace Trovanites.Rules;

public sealed class MasksServerSaveData
{
    public class Mask
    {
        public int heroId, skin;
        public Element element;
        public RarityType rarity;
        public int iLevel, enhance, reroll;
        public StatModifier.Type[] rollable = [];
        public StatModifier.Type unique;
        public int legendaryId;
        public ColorType[] runeBonuses = [];
        public long dust;
    }

    /// <summary>
    /// May be null, as may `owned`, so check both before use.
    /// </summary>
    public Dictionary<long, Mask>? data;
    public long[]? owned;
    public long nextId;
}
