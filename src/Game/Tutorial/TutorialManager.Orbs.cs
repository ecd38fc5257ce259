namespace Trovanites.Game;

/// Special orbs, when they first come.
partial class TutorialManager
{
    const float OrbPause = 0.7f;
    static readonly Vector2 OrbHole = new(150, 150);

    Orb? savePowerOrb, saveSoulOrb, savePetOrb, saveBoostOrb;

    void StartPowerOrbTutorial(Orb orb)
    {
        if (orb.Special != OrbSpecialType.Power || HasFirstPowerOrb) return;
        savePowerOrb = orb;
        if (!IsScreenFree(StartPowerOrbTutorial)) return;
        ShowOrb(orb, "POWERORB", () => flags.powerOrb = true);
    }

    void StartSoulOrbTutorial(Orb orb)
    {
        if (orb.Special != OrbSpecialType.Soul || HasFirstSoulOrb) return;
        saveSoulOrb = orb;
        if (!IsScreenFree(StartSoulOrbTutorial)) return;
        ShowOrb(orb, "SOULORB", () => flags.soulOrb = true);
    }

    void StartPetSkillTutorial(Orb orb)
    {
        if (HasFirstPetSkill) return;
        savePetOrb = orb;
        if (!IsScreenFree(StartPetSkillTutorial)) return;
        ShowOrb(orb, "PETSKILL", () => flags.petSkill = true);
    }

    void StartBoostOrbTutorial(Orb orb)
    {
        saveBoostOrb = orb;
        if (!IsScreenFree(StartBoostOrbTutorial)) return;
        OrbsRailUIView.Instance.OnBoostOrbSpawned -= StartBoostOrbTutorial;
        TakeScreen();
        ShowHole(MASK_SIZE);
        Say("BOOSTORB");
        Tweens.AfterReal(OrbPause, () => LightOrb(orb)).Id(this);
        OnTap(() =>
        {
            Say("BOOSTORB2");
            OnTap(() =>
            {
                flags.boostOrb = true;
                ReleaseScreen();
            });
        });
    }

    /// An orb that has left meanwhile waits for its successor.
    void StartPowerOrbTutorial() => Again(savePowerOrb, StartPowerOrbTutorial);
    void StartSoulOrbTutorial() => Again(saveSoulOrb, StartSoulOrbTutorial);
    void StartPetSkillTutorial() => Again(savePetOrb, StartPetSkillTutorial);
    void StartBoostOrbTutorial() => Again(saveBoostOrb, StartBoostOrbTutorial);

    static void Again(Orb? orb, Action<Orb> start)
    {
        if (orb != null && OrbsRailUIView.Instance.Orbs.Contains(orb)) start(orb);
    }

    void LightOrb(Orb orb)
    {
        SetOverlayMask(orb.Transform, OrbHole);
        PointAt(orb.Transform);
    }

    /// Any chain that fires ends it. A hero who can't cast just now won't while the battle stands still, so then any tap does.
    void ShowOrb(Orb orb, string text, Action mark)
    {
        TakeScreen();
        ShowHole(MASK_SIZE);
        Say(text, isTapOnTarget: true);
        var rail = OrbsRailUIView.Instance;
        void End()
        {
            rail.OnOrbChainActivated -= OnChain;
            rail.OnPetOrbActivated -= End;
            Tag(orb, false);
            afterTap = null;
            mark();
            ReleaseScreen();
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
            rail.OnOrbChainActivated += OnChain;
            rail.OnPetOrbActivated += End;
            if (orb.Owner is not { CanActivateOrb: false }) return;
            overlayMaskButton.GameObject.SetActive(false);
            OnTap(End);
        }).Id(this);
    }
}
