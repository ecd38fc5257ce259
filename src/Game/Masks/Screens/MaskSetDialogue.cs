/*
 * Shows a bubble beside a set's item, with the set's name, its effect and either its completion or
 * what is still to be unlocked. Tell fills and shows it, or hides it; Item remembers whose bubble
 * is open. Follow points it at that item again and does nothing while it is hidden, so a scrolling
 * list may call it freely.
 */
namespace Trovanites.Game;

/// Tells what a set pays and what it lacks.
public sealed class MaskSetDialogue : InfoBubble
{
    public const float Height = 236;
    const float Width = 900;

    Text titleText = null!, descText = null!, unlockText = null!;

    /// Null while hidden.
    public MaskSetItem? Item { get; private set; }

    /// A second tap on the same set hides it.
    public void Tell(MaskSetItem? item, HeroSettings? hero)
    {
        // A null item hides the bubble too, just like the one already shown.
        Item = item == Item ? null : item;
        if (Item == null)
        {
            Toggle(false);
            return;
        }
        var set = Item.Bonus;
        titleText.Value = set.GetSetTypeWithNameString(hero!);
        titleText.Color = set.HasBuff ? Palette.Gold : Color.White;
        set.Describe(descText, hero!);
        unlockText.Value = set.HasBuff ? set.GetSetTypeCompleteWithNameString(hero!) : set.GetUnlockBonusString(hero!);
        unlockText.Color = set.HasBuff ? Palette.Good : Palette.Soft;
        // Placed before it is shown, so it doesn't appear at the previous item.
        Follow();
        Toggle(true);
    }

    /// While its list is scrolled.
    public void Follow()
    {
        // The tip goes 20 above the item's lower edge: a height of 200 gives a local y of -80.
        if (Item != null) PointAt(Item.Transform.ToWorld(new(0, 20 - Item.Rectangle.Size.Y / 2, 0)), true);
    }

    public static new MaskSetDialogue Build(Transform parent)
    {
        var dialogue = Build<MaskSetDialogue>(parent, "kit/row", new(Width, Height));
        var field = dialogue.field.Rectangle.Top();
        dialogue.titleText = field.Label("", 0, -42, TextKind.Number, width: Width - 60);
        dialogue.descText = field.Label("", 0, -114, TextKind.Words, width: Width - 60, height: 90);
        dialogue.unlockText = field.Label("", 0, -192, TextKind.Note, width: Width - 60);
        return dialogue;
    }
}
