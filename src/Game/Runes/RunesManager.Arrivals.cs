/*
 * Keeps the list of runes and the lookup by id in step as runes are added, revealed or removed,
 * and raises `OnRuneUpdated` on each add and removal. Server grants and the tutorial rune look up
 * the id first, then either go through `AddNew` to `AddRune` or unhide the rune already held.
 */
namespace Trovanites.Game;

/// How runes come and go.
partial class RunesManager
{
    public void AddRune(RuneData rune)
    {
        allRunes.Add(rune);
        runeDataById[rune.RuneId] = rune;
        Reach(rune.Level);
        OnRuneUpdated.Raise();
        // `LoadSaveData` adds runes this way too; the load check keeps the lesson from starting
        // before loading is complete.
        if (!rune.IsHidden && CheckRune(rune) && GameManager.Living is { IsLoadCompleted: true }) TutorialManager.Instance.StartRuneFuseTutorial();
    }

    void AddNew(RuneData rune)
    {
        rune.IsNew = true;
        AddRune(rune);
    }

    /// <summary>
    /// Doesn't take the rune off its wearer; `FuseMultipleRune` unequips it first.
    /// </summary>
    public void RemoveRune(RuneData rune)
    {
        allRunes.Remove(rune);
        runeDataById.Remove(rune.RuneId);
        OnRuneUpdated.Raise();
    }

    /// Until the screen that reveals it has shown it.
    public void HideRune(long id) => GetRuneDataById(id)?.IsHidden = true;

    public void AddRuneFromServerReturnData(RuneReturnData record)
    {
        // A repeated record adds no second rune: one that is known and visible stays as it is.
        if (GetRuneDataById(record.id) is not { } known) AddNew(GetNewRuneData(record));
        else if (known.IsHidden) (known.IsHidden, known.IsNew) = (false, true);
    }

    public void AddTutorialDefaultRune()
    {
        if (GetRuneDataById(LessonItems.Id) is { } known) known.IsHidden = false;
        else AddNew(GetNewRuneData(LessonItems.Id, ColorType.Red, ShapeType.Round, 1));
    }
}
