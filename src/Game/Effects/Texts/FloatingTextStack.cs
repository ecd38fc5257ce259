/*
 * Holds the battle texts on screen, sorted by height, and moves them off each other and off heads.
 * Add puts a new text at the bottom and limits how many one fighter has; Separate does the placing
 * each frame. Hidden texts stay listed until the next Separate.
 */
namespace Trovanites.Game;

/// Keeps the battle's texts apart: a new one pushes older ones up while it grows.
sealed class FloatingTextStack
{
    const int MostOfOne = 3;
    const double SameMoment = 0.15;

    /// The lowest first.
    readonly List<FloatingText> shown = [];

    /// The number that a further one of the same moment is added to.
    public FloatingText? FindRecent(Character over, FloatingTextManager.FloatingTextType type)
    {
        foreach (var text in shown) if (text.Over == over && text.Type == type && !text.IsLeaving && Clock.Game - text.Begun < SameMoment) return text;
        return null;
    }

    public void Add(FloatingText added)
    {
        // It may have ended in this very frame.
        shown.Remove(added);
        FloatingText? oldest = null;
        int count = 0;
        foreach (var text in shown)
        {
            if (added.Over == null || text.Over != added.Over || text.IsLeaving) continue;
            count++;
            if (oldest == null || text.Begun < oldest.Begun) oldest = text;
        }
        // The new text isn't counted yet, so a fourth sends the oldest away. Those already leaving
        // don't count, nor do texts without a fighter.
        if (count >= MostOfOne) oldest!.Leave();
        shown.Insert(0, added);
    }

    public void Separate()
    {
        // Backwards, because removing shifts the later entries.
        for (int i = shown.Count - 1; i >= 0; i--) if (!shown[i].GameObject.ActiveSelf) shown.RemoveAt(i);
        for (int i = 0; i < shown.Count; i++)
        {
            // Equal heights aren't swapped, so a new text stays below an older one at the same
            // height.
            for (int k = i; k > 0 && shown[k].Y < shown[k - 1].Y; k--) (shown[k], shown[k - 1]) = (shown[k - 1], shown[k]);
        }
        // From the bottom up, so a text that was pushed up pushes those above it in turn.
        for (int i = 1; i < shown.Count; i++)
            for (int below = 0; below < i; below++) shown[i].KeepAbove(shown[below]);
        var view = GameViewManager.Instance;
        foreach (var pet in view.petInGames) KeepOff(pet.FaceArea, null);
        foreach (var place in view.BattlePlaces) KeepOff(place.AssignedCharacter?.HeadArea, place.AssignedCharacter);
        foreach (var text in shown)
        {
            // Last, since heads may have pushed the text sideways and the letters take the final
            // lift.
            text.StayInside();
            text.PlaceLetters();
        }
    }

    void KeepOff(Rect? face, Character? whose)
    {
        if (face is not { } area) return;
        // A fighter's own head is left out; pets come with null and so push every text that has a
        // fighter.
        foreach (var text in shown) if (text.Over != null && text.Over != whose) text.KeepOff(area);
    }
}
