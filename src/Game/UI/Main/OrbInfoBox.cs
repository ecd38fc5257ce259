/*
 * Fills and unfolds the box that explains an orb, an ultimate, a pet's skill or a boost. The Show
 * methods only write and arrange the contents, and Toggle only plays the unfolding, so a caller
 * needs both. The public ones go through the private Show, which puts the layout back to its plain
 * state before orbs and ultimates add their extras. Build leaves the box inactive until
 * Toggle(true).
 */
namespace Trovanites.Game;

/// Names what a held orb or ultimate button would do.
public sealed partial class OrbInfoBox : Component
{
    const string Sheet = "tooltips";
    const float Unfold = 0.125f, Width = 1500, Height = 210, Line = 10, Rest = 20, WithExtraLine = 45;
    static readonly Color PowerColor = Color.Hex("#FFB52E"), SoulColor = Color.Hex("#C06BFF"), BoostColor = Color.Hex("#7FE3FF");

    Text orbTitleText = null!, orbDescText = null!, otherDescText = null!;
    RectTransform orbParent = null!;
    GameObject orbInfoParent = null!, ultiLabel = null!;

    public void Toggle(bool on)
    {
        // Stops the sequence of the last call, which has the same id, so that folding and
        // unfolding don't pull at the size together.
        Tweens.Kill(this);
        orbInfoParent.SetActive(false);
        var sequence = Tweens.Sequence().Unscaled().Id(this);
        if (on)
        {
            GameObject.SetActive(true);
            // Opens from nothing to a line of 1500 by 10, then to 1500 by 210, in 0.25 seconds;
            // the texts come on only at full size.
            Rectangle.SizeDelta = new(0, Line);
            sequence.Append(Rectangle.SizeTo(new(Width, Line), Unfold)).Append(Rectangle.SizeTo(new(Width, Height), Unfold)).OnComplete(() => orbInfoParent.SetActive(true));
        }
        else sequence.Append(Rectangle.SizeTo(new(Width, Line), Unfold)).Append(Rectangle.SizeTo(Vector2.Zero, Unfold)).OnComplete(() => GameObject.SetActive(false));
    }

    public void ShowPet(Pet pet, Color color) => Show(Language.Format("PET_ORB_TITLE", Sheet, pet.Name), color, pet.SkillDesc);
    public void ShowBoost(string name, string text) => Show(name, BoostColor, text);

    public void ShowUltimate(HeroData hero, bool isFainted)
    {
        Show((isFainted ? Language.Get("FAINT_ULTI_TITLE", Sheet) : "") + hero.UltimateName, ColorOf(hero), hero.UltimateDesc);
        // Show has just set the height to Rest, so this must come after it.
        orbParent.SetAnchoredPositionY(0);
        ultiLabel.SetActive(true);
    }

    public void ShowOrb(HeroData hero, int orbChains, OrbSpecialType special, bool isFainted)
    {
        // Chains count from 1: a chain of 3 takes the numeral at index 2. A count of 0, or one
        // past the list, gives no numeral instead of an exception.
        string numeral = ROMAN_NUMERALS.ElementAtOrDefault(orbChains - 1) ?? "";
        Show($"{(isFainted ? Language.Get("FAINT_TITLE", Sheet) : "")}{hero.OrbSkillName} {numeral}", ColorOf(hero),
            isFainted ? Language.Format("FAINT_ORB_DESC", Sheet, orbChains) : hero.GetOrbSkillDescriptionByIndex(orbChains - 1));
        bool isPower = special == OrbSpecialType.Power;
        if (!isPower && special != OrbSpecialType.Soul) return;
        // Lifts title and description from 20 to 45 to make room for the extra line, which hangs
        // on the content and stays in place.
        orbParent.SetAnchoredPositionY(WithExtraLine);
        string kind = isPower ? "POWER" : "SOUL";
        // A soul orb reads SOUL_ORB_DESC, or FAINT_SOUL_DESC when the hero has fainted.
        otherDescText.Value = Language.Get(isFainted ? $"FAINT_{kind}_DESC" : $"{kind}_ORB_DESC", Sheet);
        otherDescText.Color = isPower ? PowerColor : SoulColor;
        otherDescText.GameObject.SetActive(true);
    }

    static Color ColorOf(HeroData hero) => Color.Hex(hero.HeroSettings.OrbChainLinkColor);

    void Show(string title, Color color, string description)
    {
        orbParent.SetAnchoredPositionY(Rest);
        otherDescText.GameObject.SetActive(false);
        ultiLabel.SetActive(false);
        (orbTitleText.Value, orbTitleText.Color, orbDescText.Value) = (title, color, UIManager.ParseGeneralTextFormatting(description, Palette.Gold));
    }

    public static OrbInfoBox Build(Transform parent, float y)
    {
        var ground = parent.Picture("kit/row", 0, y, Width, Height);
        var box = ground.GameObject.Add<OrbInfoBox>();
        var content = ground.Transform.Group("Content");
        box.orbInfoParent = content.GameObject;
        box.orbParent = content.Group("Orb", 0, Rest);
        box.orbTitleText = box.orbParent.Label("", 0, 36, TextKind.Name, width: 1000);
        box.orbDescText = box.orbParent.Label("", 0, -30, TextKind.Words, width: 1000, height: 84);
        box.otherDescText = content.Label("", 0, -62, TextKind.Words, width: 1000);
        var label = content.Picture("icons/star", -480, 50, 60, 60);
        box.ultiLabel = label.GameObject;
        box.GameObject.SetActive(false);
        return box;
    }
}
