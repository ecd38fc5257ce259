namespace Trovanites.Game;

/// Special orbs, when they first come.
partial class TutorialManager
{
    const float OrbPause = 0.7f;
    const string PowerOrb = "POWERORB", SoulOrb = "SOULORB", PetOrb = "PETSKILL", BoostOrb = "BOOSTORB";
    static readonly Vector2 OrbHole = new(150, 150);

    /// Came while something else held the screen.
    readonly List<Orb> savedOrbs = [];

    static string LessonOf(Orb orb) => orb switch
    {
        { Owner: null } => BoostOrb,
        { OwnerHero: null } => PetOrb,
        { Special: OrbSpecialType.Power } => PowerOrb,
        _ => SoulOrb,
    };

    ref bool OrbFlag(string lesson)
    {
        switch (lesson)
        {
            case PowerOrb: return ref flags.powerOrb;
            case SoulOrb: return ref flags.soulOrb;
            case PetOrb: return ref flags.petSkill;
            default: return ref flags.boostOrb;
        }
    }

    /// A fallen hero's grey orb shows nothing: a later one will.
    static bool IsGrey(Orb orb) => orb.OwnerHero is { CurrentState: Character.State.Dead };

    void StartOrbTutorial(Orb orb)
    {
        if (OrbFlag(LessonOf(orb)) || IsGrey(orb)) return;
        if (IsScreenFree(StartOrbTutorial)) ShowOrb(orb);
        else savedOrbs.Add(orb);
    }

    /// It may have left, or be back as a plain one.
    static bool IsStillThere(Orb orb) => OrbsRailUIView.Instance.Orbs.Contains(orb) && !IsGrey(orb) && orb is not { OwnerHero: not null, Special: OrbSpecialType.None };

    /// An orb that has gone meanwhile waits for its successor.
    void StartOrbTutorial()
    {
        savedOrbs.RemoveAll(orb => !IsStillThere(orb) || OrbFlag(LessonOf(orb)));
        if (savedOrbs.Count == 0 || !IsScreenFree(StartOrbTutorial)) return;
        var next = savedOrbs[0];
        savedOrbs.RemoveAt(0);
        if (savedOrbs.Count > 0) EnqueueTutorialAction(StartOrbTutorial);
        ShowOrb(next);
    }

    void LightOrb(Orb orb)
    {
        SetOverlayMask(orb.Transform, OrbHole);
        PointAt(orb.Transform);
    }

    void ShowOrb(Orb orb)
    {
        string lesson = LessonOf(orb);
        TakeScreen();
        if (lesson == BoostOrb) ShowBoostOrb(orb);
        else AskForOrb(orb, lesson);
    }

    void ShowBoostOrb(Orb orb)
    {
        Say(BoostOrb);
        subject = (() => IsStillThere(orb), ReleaseScreen);
        Tweens.AfterReal(OrbPause, () => LightOrb(orb)).Id(this);
        OnTap(() =>
        {
            Say(BoostOrb + "2");
            OnTap(() =>
            {
                flags.boostOrb = true;
                ReleaseScreen();
            });
        });
    }

    /// Any chain that fires ends it. A hero who can't cast just now won't while the battle stands still, so then any tap does.
    void AskForOrb(Orb orb, string lesson)
    {
        Say(lesson, isTapOnTarget: true);
        var rail = OrbsRailUIView.Instance;
        void Release()
        {
            rail.OnOrbChainActivated -= OnChain;
            rail.OnPetOrbActivated -= End;
            Tag(orb, false);
            ReleaseScreen();
        }
        void End()
        {
            OrbFlag(lesson) = true;
            Release();
        }
        void OnChain(Hero hero, OrbChain.Data data) => End();
        Tweens.AfterReal(OrbPause, () =>
        {
            // Fired just before: the next one comes.
            if (orb.AlreadyTapped || !rail.Orbs.Contains(orb))
            {
                ReleaseScreen();
                return;
            }
            Tag(orb, true);
            LightOrb(orb);
            subject = (() => IsStillThere(orb) && orb.Owner!.CanActivateOrb, Release);
            rail.OnOrbChainActivated += OnChain;
            rail.OnPetOrbActivated += End;
            if (orb.Owner is not { CanActivateOrb: false }) return;
            overlayMaskButton.GameObject.SetActive(false);
            OnTap(End);
        }).Id(this);
    }
}
