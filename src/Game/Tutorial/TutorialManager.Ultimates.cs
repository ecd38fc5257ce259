/*
 * Shows a card about a hero's ultimate when it is first charged. CheckHeroUltiTutorial subscribes
 * to the hero, whose event puts him in a queue; the overload without a parameter takes one hero
 * from it per run, once the screen is free and his button is visible. ShowUltimateCard fills the
 * one shared card, which AddUltimateCard must have built before. For Dog the lesson goes on after
 * the card: the fight is paused until an orb chain is activated.
 */
namespace Trovanites.Game;

/// Each hero's ultimate introduces itself the first time it is charged.
partial class TutorialManager
{
    const int Dog = HeroSettings.Dog, OrbsAfterUltimate = 3;
    const float CardAfter = 0.5f, DarkFirst = 0.8f, CardTime = 0.2f, CardX = 60, CardBelow = 30, UltimateSeen = 1.2f;

    readonly List<Hero> queueHeroUltiTutorial = [];
    RectTransform ultiInfo = null!;
    Image ultiImage = null!;
    Text ultiName = null!, ultiDesc = null!;

    public void CheckHeroUltiTutorial(Hero hero)
    {
        int id = hero.HeroSettings.HeroId;
        // Dog is tested first, so UltimateFlag isn't asked for it; ShowUltimateCard keeps to the
        // same rule.
        if (id == Dog || UltimateFlag(id)) return;
        // Removing before adding leaves one subscription, however often this is called for the
        // same hero.
        hero.OnUltimateReady -= StartUltimateInfoTutorial;
        hero.OnUltimateReady += StartUltimateInfoTutorial;
        // An ultimate that is charged already may not raise the event again, so it is queued
        // directly.
        if (hero.IsUltimateReady) StartUltimateInfoTutorial(hero);
    }

    void StartUltimateInfoTutorial(Hero hero)
    {
        if (!queueHeroUltiTutorial.Contains(hero)) queueHeroUltiTutorial.Add(hero);
        Tweens.After(CardAfter, StartUltimateInfoTutorial).Id(this);
    }

    void StartUltimateInfoTutorial()
    {
        // Heroes who are gone, dead or have fired since they were queued drop out. They remain
        // subscribed, so the next charge queues them again.
        queueHeroUltiTutorial.RemoveAll(h => !h.Exists() || h.CurrentState != Character.State.Alive || !h.IsUltimateReady);
        if (queueHeroUltiTutorial.Count == 0 || !IsScreenFree(StartUltimateInfoTutorial)) return;
        if (queueHeroUltiTutorial.Find(static h => ButtonOf(h) != null) is not { } hero)
        {
            // Its button is still on its way.
            Tweens.After(CardAfter, StartUltimateInfoTutorial).Id(this);
            return;
        }
        queueHeroUltiTutorial.Remove(hero);
        // One card is shown per run, so the others are put in line for another.
        if (queueHeroUltiTutorial.Count > 0) EnqueueTutorialAction(StartUltimateInfoTutorial);
        TakeScreen();
        ShowHole(Vector2.Zero);
        Tweens.AfterReal(DarkFirst, () => ShowUltimateCard(hero)).Id(this);
    }

    static ImageButton? ButtonOf(Hero hero) =>
        OrbsRailUIView.Instance.HeroUltimateUI.GetHeroUltiImageButton(hero) is { GameObject.ActiveInHierarchy: true } button ? button : null;

    /// The button is lit; a tap on it fires, a tap anywhere else goes on.
    void ShowUltimateCard(Hero hero)
    {
        // The button may have vanished during the dark 0.8 seconds. The flag isn't set yet and the
        // subscription stands, so the hero can still introduce himself later.
        if (ButtonOf(hero) is not { } button)
        {
            ReleaseScreen();
            return;
        }
        int id = hero.HeroSettings.HeroId;
        // UltimateFlag gives a reference, so this writes the hero's own flag. It counts from the
        // moment the card appears, not from its closing.
        if (id != Dog) UltimateFlag(id) = true;
        hero.OnUltimateReady -= StartUltimateInfoTutorial;
        SetOverlayMask(button.Transform, new(170, 170));
        overlayMaskButton.GameObject.SetActive(true);
        PointAt(button.Transform);
        ultiName.Value = hero.Data.UltimateName;
        ultiName.Color = hero.HeroSettings.LinkColor;
        ultiDesc.Value = hero.Data.UltimateDesc;
        ultiImage.Sprite = Art.Sprite("rail/ultimate-" + hero.HeroSettings.Key.ToLowerInvariant());
        // Takes the button's height but a fixed X of -60. The next line then moves the card by 210
        // + 30 = 240.
        ultiInfo.Position = MiddleOf(button.Transform) with { X = -CardX };
        ultiInfo.AnchoredPosition += new Vector2(0, 210 + CardBelow);
        ultiInfo.LocalScale = Vector3.Zero;
        ultiInfo.GameObject.SetActive(true);
        ultiInfo.ScaleTo(1, CardTime).Unscaled();
        if (id == Dog) Say("ULTI", isTapOnTarget: true, y: -150);
        else
        {
            // The next tap was meant for an orb.
            overlay.IsEnabled = false;
            // Ends an earlier timer on the info box, which could otherwise enable the overlay
            // before the reading time is over.
            Tweens.Kill(infoBox);
            Tweens.AfterReal(ReadingTime, () => overlay.IsEnabled = true).Id(infoBox);
        }
        Tag(button, true);
        // Runs from a tap on the button or, for heroes other than Dog, from a tap anywhere, and
        // cleans up the same way for both.
        void End()
        {
            button.OnClick -= End;
            Tag(button, false);
            ultiInfo.GameObject.SetActive(false);
            ReleaseScreen();
            // Must follow ReleaseScreen, because GoOnTapping takes a running tutorial for another
            // lesson and stops.
            if (id == Dog) GoOnTapping();
        }
        button.OnClick += End;
        if (id != Dog) OnTap(End);
    }

    /// The ultimate is on its way: the fight stands still until the player taps the next orb.
    void GoOnTapping()
    {
        OrbsRailUIView.Instance.SpawnOrbsWithDelay(OrbsAfterUltimate, OrbSpecialType.None, 0);
        // A lesson that waited for the card speaks already.
        if (IsTutorialRunning) return;
        ToggleTutorialRunning(true);
        ShowHole(MASK_SIZE);
        StartRoutine(AskForNextOrb());
    }

    /// Orbs of a hero who still casts answer no tap.
    IEnumerator<Wait> AskForNextOrb()
    {
        yield return Wait.RealSeconds(UltimateSeen);
        // The pattern also fails while there is no first hero, so the wait covers that too.
        yield return Wait.Until(static () => FirstHero is { IsCasting: false, CanCastOrb: true });
        var rail = OrbsRailUIView.Instance;
        // A copy, because the tap changes the rail: End has to untag the same orbs that were
        // tagged here.
        Orb[] orbs = [.. rail.Orbs];
        Pause(true);
        Say("ULTI2", isTapOnTarget: true);
        foreach (var orb in orbs) Tag(orb, true);
        PointAt(rail.GetTutorialOrb().Transform);
        void End(Hero hero, OrbChain.Data data)
        {
            rail.OnOrbChainActivated -= End;
            foreach (var orb in orbs) Tag(orb, false);
            clickIndicator.GameObject.SetActive(false);
            ToggleTutorialOverlayAndPause(on: false, enableInput: false);
            ToggleTutorialRunning(false);
        }
        rail.OnOrbChainActivated += End;
    }

    /// <summary>
    /// Builds the card once and hides it. The lesson later just changes its texts, picture, place
    /// and scale.
    /// </summary>
    void AddUltimateCard(Transform parent)
    {
        ultiInfo = parent.Picture("kit/row", 0, 0, 860, 300).Rectangle;
        ultiImage = ultiInfo.Place(-300, 0, 200, 200);
        ultiName = ultiInfo.Label("", -170, 80, TextKind.Heading, align: TextAlign.Left, width: 560);
        ultiDesc = ultiInfo.Label("", -170, -40, TextKind.Words, align: TextAlign.Left, width: 560, height: 170);
        ultiInfo.GameObject.SetActive(false);
    }
}
