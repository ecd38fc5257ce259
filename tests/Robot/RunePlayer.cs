using Trovanites.Engine;

namespace Trovanites.Robot;

/// Fuses what is equal, and lets heroes wear the best that nobody else of the team wears: green ones while they fall, which let them endure more.
sealed class RunePlayer(Falls falls)
{
    /// Levels that a rune of the right kind is worth.
    const int Fitting = 4;

    static bool IsInTeam(HeroData hero) => HeroesManager.Instance.Heroes.Any(h => h.Data == hero);

    int Worth(RuneData rune) => rune.Level + (rune.Color == ColorType.Green == falls.Hurt ? Fitting : 0);

    RuneData? Better(HeroData hero, int slot)
    {
        int worn = RunesManager.Instance.GetRuneDataById(hero.EquippedRuneIds[slot]) is { } rune ? Worth(rune) : 0;
        return RunesManager.Instance.GetFilteredRuneDataList(hero.runeSlotShapes[slot])
            .Where(r => (r.EquippedHero == null || IsInTeam(hero) && !IsInTeam(r.EquippedHero)) && Worth(r) > worn).MaxBy(Worth);
    }

    int SlotToTend(HeroData hero) =>
        Array.FindIndex([0, 1, 2], slot => Better(hero, slot) != null || RuneFusePopUp.GroupsOf(hero.runeSlotShapes[slot]).Count > 0);

    public bool HasSomethingToDo(HeroData hero) => SlotToTend(hero) >= 0;

    /// One tap. False when nothing is left in this window.
    public bool Act(PopUp window)
    {
        var button = window switch
        {
            HeroInfoPopUp { SkillInfoObject.ActiveSelf: false } info when SlotToTend(info.PopUpData) is >= 0 and var slot => info.runeButtons[slot],
            RuneEquipPopUp { rankUpPanel: { GameObject.ActiveSelf: true } praise } => praise.closeRankUpButton,
            RuneEquipPopUp choice => Choose(choice),
            RuneTransferConfirmationPopUp question => question.yesButton,
            RuneFusePopUp { fuseButton: { IsEnabled: true } fuse } => fuse,
            RuneFuseConfirmationPopUp question => question.fuseButton,
            _ => (Component?)null,
        };
        if (button != null) Hand.Tap(button);
        return button != null;
    }

    Component? Choose(RuneEquipPopUp choice)
    {
        if (choice.fuseButton.IsEnabled) return choice.fuseButton;
        if (Better(choice.PopUpData.heroData, choice.PopUpData.index) is not { } best) return null;
        if (choice.grid.Selected == best) return choice.equipButton;
        if (choice.grid.TileOf(best) is { } tile) return tile;
        // A look further down, and nothing tapped by it.
        GameEngine.Current.InputSink.WheelTurned(Screen.Size / 2, -1);
        return choice.TitleText;
    }
}
