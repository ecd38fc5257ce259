namespace Trovanites.Game;

/// The two or three colours of runes that a mask asks for: a ring for one that its hero lacks, a stone for one that he wears.
public sealed class RuneBonusIndicator : Component
{
    static readonly string[] Stones = ["runes/red-round", "runes/blue-round", "runes/green-round"];

    Image[] images = [];
    float step;
    readonly bool[] isLit = new bool[3];
    readonly List<Image> newlyLit = [];

    /// Answers which have just been lit; `isActive` when all are.
    public List<Image> SetRuneBonus(MaskData mask, out bool isActive)
    {
        Span<int> worn = stackalloc int[3];
        foreach (long id in mask.Hero?.EquippedRuneIds ?? []) if (RunesManager.Instance.GetRuneDataById(id) is { } rune) worn[(int)rune.Color]++;
        newlyLit.Clear();
        isActive = mask.runeBonuses.Length > 0;
        for (int i = 0; i < images.Length; i++)
        {
            bool isAsked = i < mask.runeBonuses.Length;
            images[i].GameObject.SetActive(isAsked);
            if (!isAsked) continue;
            images[i].Rectangle.AnchoredPosition = new((i - (mask.runeBonuses.Length - 1) / 2f) * step, 0);
            int color = (int)mask.runeBonuses[i];
            bool matches = worn[color]-- > 0;
            images[i].Sprite = Art.Sprite(matches ? Stones[color] : "runes/wanted");
            images[i].Color = matches ? Color.White : Palette.Of(mask.runeBonuses[i]);
            if (matches && !isLit[i]) newlyLit.Add(images[i]);
            isActive &= isLit[i] = matches;
        }
        return newlyLit;
    }

    /// With attack and health of the mask, whose colour tells that all are lit. Answers whether they are.
    public bool Show(MaskData mask, Text strength)
    {
        SetRuneBonus(mask, out bool isActive);
        Util.SetTextWithSprite(strength, Util.SpriteType.AttackHealthStat, mask.BaseStatDisplayAmount);
        strength.Color = isActive ? UIManager.bonusActivatedDmgTextColor : Color.White;
        return isActive;
    }

    public static RuneBonusIndicator Build(Transform parent, float x, float y, float size, float step)
    {
        var root = parent.Group("Rune bonus", x, y);
        var indicator = root.GameObject.Add<RuneBonusIndicator>();
        (indicator.step, indicator.images) = (step, [.. Enumerable.Range(0, 3).Select(_ => root.Place(0, 0, size, size))]);
        return indicator;
    }
}
