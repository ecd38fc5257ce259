namespace Trovanites.Game;

/// What lies over the battle for a moment.
partial class UIManager
{
    const float OrbInfoY = -330, SlotBuffStep = 175, SlotBuffPause = 0.3f, SlotBuffFlight = 0.15f, SlotBuffSize = 0.65f;

    OrbInfoBox orbInfoBox = null!;
    TeamBurstTexts teamBurstTexts = null!;
    ParticleSubEffect slotMachineGlow = null!;
    /// The gold buff, and the one for attack and health.
    Image[] eventSlotBuffIcons = [];
    /// Swallows taps on the main screen while a show runs.
    public GameObject blockInputOverlay = null!;

    void AddOverlays(Transform parent)
    {
        slotMachineGlow = parent.Group("Slot machine").GameObject.Add<ParticleSubEffect>();
        (slotMachineGlow.particleSystems, slotMachineGlow.startScale, slotMachineGlow.scaleDuration) = ([slotMachineGlow.Transform.Effect("slot-farewell")], Vector3.Zero, 0.5f);
        orbInfoBox = OrbInfoBox.Build(parent, OrbInfoY);
        teamBurstTexts = TeamBurstTexts.Build(parent);
        eventSlotBuffIcons = [parent.Picture("icons/gold", 0, 0, 170, 170), parent.Picture("icons/attack-health", 0, 0, 170, 170)];
        foreach (var icon in eventSlotBuffIcons) icon.GameObject.SetActive(false);
        var blocker = parent.Surface(Color.Clear).Hidden();
        blocker.Rectangle.Fill();
        blocker.TakesInput = true;
        blockInputOverlay = blocker.GameObject;
    }

    /// Where the slot machine vanishes.
    public void PlaySlotMachineGlow()
    {
        slotMachineGlow.PlayScaleStart();
        slotMachineGlow.Play();
    }

    /// Opens or closes the box that tells what a held orb would do.
    public void ToggleOrbInfo(bool on) => orbInfoBox.Toggle(on);

    public void UpdateOrbInfoText(HeroData hero, int orbChains, OrbSpecialType special, Character.State state) => orbInfoBox.ShowOrb(hero, orbChains, special, state == Character.State.Dead);
    public void UpdateOrbInfoText(Pet pet) => orbInfoBox.ShowPet(pet, GetPetColorSetting(pet.Settings.StatType)!.bottomBackgroundColor);
    public void UpdateOrbInfoText(string boostName, string boostText) => orbInfoBox.ShowBoost(boostName, boostText);
    public void UpdateUltimateInfoText(Hero hero) => orbInfoBox.ShowUltimate(hero.Data, hero.CurrentState == Character.State.Dead);

    public void PlayTeamBurstDamageText(BigFloat dmg, float speed) => teamBurstTexts.PlayDamage(dmg, speed);
    public void PlayTeamBurstWaveText(int waves) => teamBurstTexts.PlayWaves(waves);

    /// A buff won on the event's slot machine flies into its notice, which the caller has hidden.
    public void CreateEventSlotBuffExplodeEffect(int index, DisplayTextWithTimer obj, int startPos)
    {
        var icon = eventSlotBuffIcons[index].Rectangle;
        icon.GameObject.SetActive(true);
        icon.LocalScale = Vector3.One;
        icon.AnchoredPosition = new(startPos * SlotBuffStep, 0);
        Tweens.Sequence().Unscaled().Interval(SlotBuffPause).Append(icon.DOMoveXY(obj.Icon.Transform.Position.ToXY(), SlotBuffFlight))
            .Join(icon.ScaleTo(SlotBuffSize, SlotBuffFlight)).OnComplete(() =>
        {
            icon.GameObject.SetActive(false);
            obj.GameObject.SetActive(true);
            obj.removeDisplay = true;
        });
    }
}
