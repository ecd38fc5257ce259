using TextType = Trovanites.Game.FloatingTextManager.FloatingTextType;

namespace Trovanites.Game;

/// The words and numbers that rise from a fighter.
partial class Character
{
    const float Nearer = -0.1f, DamageSpread = 40, SoftSpread = 20, ElementalRise = 40, FrostRise = 60;

    static TextType TextOf(Element element) => element switch { Element.Ice => TextType.Freeze, Element.Electric => TextType.Static, _ => TextType.Burn };

    void ShowWord(TextType type)
    {
        if (FloatingTextManager.isInstanceReady) FloatingTextManager.Instance.ShowFloatingText(BodyPoint + new Vector3(0, 0, Nearer), type);
    }

    /// Heals and shields.
    void ShowSoftText(TextType type, BigFloat amount)
    {
        if (FloatingTextManager.isInstanceReady) FloatingTextManager.Instance.ShowFloatingText(BodyPoint + new Vector3(EffectRandom.Range(-SoftSpread, SoftSpread), 0, Nearer), type, amount);
    }

    void ShowDamage(TextType type, BigFloat hit, Element element, BigFloat elemental, BigFloat frost)
    {
        if (!FloatingTextManager.isInstanceReady) return;
        var texts = FloatingTextManager.Instance;
        var at = BodyPoint + new Vector3(EffectRandom.Range(-DamageSpread, DamageSpread), 0, Nearer);
        texts.ShowFloatingText(at, type, hit);
        if (elemental > 0) texts.ShowFloatingText(at + new Vector3(0, ElementalRise, 0), TextOf(element), elemental);
        if (frost > 0) texts.ShowFloatingText(at + new Vector3(0, elemental > 0 ? FrostRise : ElementalRise, 0), TextType.Freeze, frost);
    }
}
