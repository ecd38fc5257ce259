/*
 * Shows one talent as a round button with an icon, a gold ring and a line to the middle of the
 * tree. The owner first calls `SetState` for chosen or not, then `Offer` on those that can be
 * chosen now. A tap goes straight to the action given to `Build`.
 */
namespace Trovanites.Game;

/// A talent in a god's tree: coloured with a line to its level when chosen, grey otherwise.
public sealed class TalentDotOnTalentTree : Component
{
    const float Size = 116, Ring = 134;

    internal Image icon = null!;
    Image talentUnlockRing = null!, line = null!;

    public void SetState(bool isChosen, Color color)
    {
        // Also ends an offer, so `Offer` has to come after `SetState` or its ring is lost.
        talentUnlockRing.GameObject.SetActive(false);
        line.Color = color;
        line.GameObject.SetActive(isChosen);
        icon.SetGrey(!isChosen);
    }

    /// It may be chosen now.
    public void Offer()
    {
        talentUnlockRing.GameObject.SetActive(true);
        line.GameObject.SetActive(true);
        icon.SetGrey(false);
    }

    public static TalentDotOnTalentTree Build(Transform tree, float x, float y, Action tapped)
    {
        // Reaches from the middle of the tree to the talent: for x = -130 its centre is -65 and
        // its width 130. It belongs to the tree and not to the button, so it is switched on and
        // off by itself.
        var line = tree.Surface(Color.White, x / 2, y, MathF.Abs(x), 14);
        var button = tree.Button<ImageButton>("kit/round", x, y, Size, Size);
        button.OnClick += tapped;
        var dot = button.GameObject.Add<TalentDotOnTalentTree>();
        dot.line = line;
        dot.talentUnlockRing = button.Transform.Glow("effects/halo", 0, 0, Ring, Ring);
        dot.talentUnlockRing.Color = Palette.Gold;
        dot.icon = button.Transform.Place(0, 0, Size - 16, Size - 16);
        return dot;
    }
}
