/*
 * A bubble with a talent's name and description, pointed at the place it is given. One bubble
 * serves all talents: each `Show` replaces its texts before it appears.
 */
namespace Trovanites.Game;

/// What a talent does, below its icon.
public sealed class GodTalentInfoDialogue : InfoBubble
{
    Text infoNameText = null!, infoDescText = null!;

    public void Show(Vector3 place, string name, string description, bool isActive)
    {
        (infoNameText.Value, infoDescText.Value) = (name, description);
        // Gold marks a talent that is in effect.
        infoNameText.Color = isActive ? Palette.Gold : Palette.Soft;
        PointAt(place, hangs: true);
        Toggle(true);
    }

    public static new GodTalentInfoDialogue Build(Transform parent)
    {
        var dialogue = Build<GodTalentInfoDialogue>(parent, "kit/row", Taller);
        dialogue.infoNameText = dialogue.field.Transform.Label("", 0, 44, TextKind.Number, width: 850);
        dialogue.infoDescText = dialogue.field.Transform.Label("", 0, -22, TextKind.Words, width: 850, height: 84);
        return dialogue;
    }
}
