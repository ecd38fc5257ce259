/*
 * Leads the player from the heroes' tab into a hero's window, to a rune slot, to a rune and to the
 * equip button. LeadToFirstHero and LetTap are the general steps: both wait for a tap, clean up
 * after it and call `next` half a second later, when the opened window should stand. heroInfoPopUp
 * is set by LeadToFirstHero and read by the steps after it. If CheckRuneTutorial already holds,
 * the lesson is just marked as done.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The first rune finds its place.
partial class TutorialManager
{
    const float PopUpOpens = 0.5f, AboveRunes = -130, SlotArrow = -128;
    static readonly Vector2 EquipHole = new(1080, 260);

    void StartRuneTutorial(RewardType reward)
    {
        if (reward == RewardType.TutorialRune) StartRuneTutorial();
    }

    void StartRuneTutorial()
    {
        if (HasFirstRune) return;
        bool isKnown = RunesManager.Instance.CheckRuneTutorial;
        if (!isKnown && !IsScreenFree(StartRuneTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartRuneTutorial;
        if (isKnown) EndRuneLesson();
        else LeadToTab(MenuType.Hero, "RUNE1", () => LeadToFirstHero(RuneOnHeroInfoOpen));
    }

    void EndRuneLesson()
    {
        flags.rune = true;
        AnalyticsManager.Instance.TrackTutorialCompleted("05Rune");
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
    }

    /// From the heroes' tab to his window.
    void LeadToFirstHero(Action next)
    {
        // Kept in a local so that Opened unsubscribes from and untags the very row that was
        // prepared here.
        var row = HeroMenu.TutorialHeroItem;
        SetOverlayMask(row.Transform, RowHole);
        overlayMaskButton.GameObject.SetActive(true);
        row.UpdateTutorialTag(true);
        PointAt(row.Transform, -450);
        void Opened(HeroInfoPopUp popUp)
        {
            row.OnHeroInfoOpen -= Opened;
            row.UpdateTutorialTag(false);
            // Stored before `next` is scheduled, because RuneOnHeroInfoOpen works on this window.
            heroInfoPopUp = popUp;
            clickIndicator.GameObject.SetActive(false);
            HideInfo();
            ShowHole(Vector2.Zero);
            Tweens.AfterReal(PopUpOpens, next).Id(this);
        }
        row.OnHeroInfoOpen += Opened;
    }

    /// Nothing else can be tapped. `next` follows when what it opens stands.
    void LetTap(BaseButton button, Action next)
    {
        Tag(button, true);
        overlayMaskButton.GameObject.SetActive(true);
        PointAt(button.Transform);
        void Tapped()
        {
            // Removed at the first tap, so a quick second one can't schedule `next` again.
            button.OnClick -= Tapped;
            EndTap(button);
            ShowHole(MASK_SIZE);
            Tweens.AfterReal(PopUpOpens, next).Id(this);
        }
        button.OnClick += Tapped;
    }

    void RuneOnHeroInfoOpen()
    {
        var slot = heroInfoPopUp.TutorialGetRuneButton;
        SetOverlayMask(heroInfoPopUp.RuneBackgroundTransform, heroInfoPopUp.RuneBackgroundTransform.Size);
        Say("RUNE2", isTapOnTarget: true, y: AboveRunes);
        LetTap(slot, RuneShowRuneSlots);
    }

    void RuneShowRuneSlots()
    {
        // Reached through LetTap's delay after the slot was tapped; the rune window must be open
        // by now.
        var popUp = (RuneEquipPopUp)heroInfoPopUp.TutorialGetRunePopUp!;
        ShowHole(MASK_SIZE);
        Say("RUNE3", isTapOnTarget: true);
        ArrowAt(popUp.RuneEquipTransform.Position, SlotArrow);
        LetTap(popUp.TutorialGetRuneItem(), () =>
        {
            HideArrow();
            // The hole covers the button's parent and so shows more than the button, while LetTap
            // tags and points at the button itself.
            SetOverlayMask(popUp.equipButton.Transform.Parent!, EquipHole);
            LetTap(popUp.equipButton, EndRuneTutorial);
        });
    }

    void EndRuneTutorial()
    {
        Say("RUNE4");
        EndRuneLesson();
        LeaveWith(heroInfoPopUp);
    }
}
