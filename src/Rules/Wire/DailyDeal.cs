namespace Trovanites.Rules;

/// One of the day's offers for gems. Besides the price it carries what its type needs.
public sealed class DailyDeal
{
    public sealed class MaskOffer
    {
        public int heroId, skinIndex;
        public RarityType rarity;
        public int legendarySkillId;
    }

    public sealed class RuneOffer
    {
        public ColorType color;
        public ShapeType shape;
        public int level;
    }

    public sealed class PetOffer
    {
        public int petId, level;
    }

    public sealed class TextName
    {
        public string sheet = "", key = "";
    }

    /// Without one it is called by what it holds.
    public TextName? nameEntry;
    public ItemType type;
    public double price;
    public long quantity;
    public MaskOffer? maskData;
    public RuneOffer? runeData;
    public PetOffer? petData;
}
