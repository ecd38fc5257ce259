/*
 * Shows damage, heals, shields and single words as floating texts at the fighter's body. The Show
 * methods pick a point with TextPoint and hand it to FloatingTextManager; while there is no
 * manager, nothing is shown. TextLift and HeadArea only measure: they tell a caller how much room
 * the head, bars and icons take.
 */
using TextType = Trovanites.Game.FloatingTextManager.FloatingTextType;

namespace Trovanites.Game;

/// The words and numbers that rise from a fighter.
partial class Character
{
    const float Nearer = -0.1f, DamageSpread = 40, SoftSpread = 20, ElementalRise = 40, FrostRise = 60, AboveBars = 42, AboveIcons = 34, HalfBar = 86, HalfFace = 76;

    /// <summary>
    /// Whatever is neither Ice nor Electric gives Burn, Neutral too, so ShowDamage asks only when
    /// there is an elemental amount.
    /// </summary>
    static TextType TextOf(Element element) => element switch { Element.Ice => TextType.Freeze, Element.Electric => TextType.Static, _ => TextType.Burn };

    /// From the body to the place over the head and what stands there.
    public Vector2 TextLift
    {
        get
        {
            if (uiContainer == null) return default;
            var way = uiContainer.Transform.Position - BodyPoint;
            // Bars 100 above the body give 142, or 176 once a buff icon stands over them.
            return new(way.X, way.Y + AboveBars + (buffIconItemList.Count > 0 ? AboveIcons : 0));
        }
    }

    /// With the bars over it, while they show.
    public Rect? HeadArea
    {
        get
        {
            if (uiContainer is not { ActiveInHierarchy: true } || headPointTransform == null) return null;
            Vector3 bars = uiContainer.Transform.Position, face = headPointTransform.Position;
            // Each side takes whichever reaches further out: with the bars at x 0 and the face at
            // x 20, left is -86 and right is 96.
            float left = MathF.Min(bars.X - HalfBar, face.X - HalfFace), right = MathF.Max(bars.X + HalfBar, face.X + HalfFace), low = face.Y - HalfFace;
            return new(left, low, right - left, bars.Y + BarHeight / 2 - low);
        }
    }

    Vector3 TextPoint(float spread) => BodyPoint + new Vector3(spread == 0 ? 0 : EffectRandom.Range(-spread, spread), 0, Nearer);

    protected void ShowWord(TextType type)
    {
        FloatingTextManager.Living?.ShowFloatingText(TextPoint(0), type, this);
    }

    /// Heals and shields.
    void ShowSoftText(TextType type, BigFloat amount)
    {
        FloatingTextManager.Living?.ShowFloatingText(TextPoint(SoftSpread), type, amount, this);
    }

    void ShowDamage(TextType type, BigFloat hit, Element element, BigFloat elemental, BigFloat frost)
    {
        if (!FloatingTextManager.isInstanceReady) return;
        var texts = FloatingTextManager.Instance;
        // Drawn once, so that the numbers of one hit share the same random shift and stand in one
        // column.
        var at = TextPoint(DamageSpread);
        texts.ShowFloatingText(at, type, hit, this);
        if (elemental > 0) texts.ShowFloatingText(at + new Vector3(0, ElementalRise, 0), TextOf(element), elemental, this);
        // Frost stands at 40 when it comes alone, and moves up to 60 when the elemental number
        // already has that place.
        if (frost > 0) texts.ShowFloatingText(at + new Vector3(0, elemental > 0 ? FrostRise : ElementalRise, 0), TextType.Freeze, frost, this);
    }
}
