/*
 * Shows one hero's health, shield, revival, ultimate charge and mask on a card. AssignHero drops
 * the previous hero, subscribes to the new one and draws his present state; null hides the card.
 * Health, shield, death and mask then arrive by events, while OnUpdate reads the ultimate and
 * revive bars from the hero in each frame. Methods that read the hero with a null-forgiving mark
 * need an assigned hero, and Leave must mirror the subscriptions of AssignHero.
 */
namespace Trovanites.Game;

/// A hero's card, which stands for the battle while the menu is open.
public sealed partial class HeroUIView : Component
{
    const float FallenAlpha = 0.3f, FadeTime = 0.5f, Nudge = 20, NudgeTime = 0.2f, PopTime = 0.2f;

    GameObject healthObject = null!, ultimateFullCharge = null!, ultimateBarBackground = null!;
    GameObject? healthWithShieldObject;
    ProgressBar healthBar = null!, reviveBar = null!, ultimateBar = null!;
    ProgressBar? healthBarWithShield, shieldBar;
    ParticleSystem orbSkillEffect = null!;
    ParticleSystem? ultiParticleBurstEffect;
    Image heroImage = null!, portraitGround = null!;
    Text healthText = null!;
    Hero? hero;

    public GameObject UltimateBarBackground => ultimateBarBackground;
    public ParticleSystem? UltiParticleBurstEffect => ultiParticleBurstEffect;

    public void AssignHero(Hero? hero)
    {
        // Must run before the field is overwritten, since it unsubscribes from the hero still held
        // there.
        Leave();
        this.hero = hero;
        GameObject.SetActive(hero != null);
        if (hero == null) return;
        hero.OnHealthUpdated += Hero_OnHealthUpdated;
        hero.OnShieldUpdated += Hero_OnShieldUpdated;
        hero.OnAutoAttackTriggered += Hero_OnAutoAttackTriggered;
        hero.OnDeath += Hero_OnDeath;
        hero.OnRevived += Hero_OnRevived;
        hero.OnEquipMask += UpdateHeroImage;
        // Leave reaches the record through hero.Data again, so the hero has to keep the same
        // record while he is on the card.
        hero.Data.OnMaskSkinChanged += UpdateHeroCosmeticImage;
        orbSkillEffect.StartColor = portraitGround.Color = hero.HeroSettings.LinkColor;
        // He may have died before he was assigned, and no OnDeath will come for that; the alpha is
        // set at once, without a fade.
        heroImage.Color = heroImage.Color.WithAlpha(hero.CurrentState == Character.State.Dead ? FallenAlpha : 1);
        UpdateHeroCosmeticImage();
        UpdateHealthBar();
    }

    void Leave()
    {
        // Nothing to leave on the first assignment, or when the card is destroyed without a hero.
        if (hero == null) return;
        hero.OnHealthUpdated -= Hero_OnHealthUpdated;
        hero.OnShieldUpdated -= Hero_OnShieldUpdated;
        hero.OnAutoAttackTriggered -= Hero_OnAutoAttackTriggered;
        hero.OnDeath -= Hero_OnDeath;
        hero.OnRevived -= Hero_OnRevived;
        hero.OnEquipMask -= UpdateHeroImage;
        hero.Data.OnMaskSkinChanged -= UpdateHeroCosmeticImage;
    }

    protected override void OnDestroyed() => Leave();

    void Hero_OnHealthUpdated(Character self) => UpdateHealthBar();
    void Hero_OnShieldUpdated(Character self) => UpdateShieldBar();
    void Hero_OnDeath(Character self) => heroImage.FadeTo(FallenAlpha, FadeTime).Unscaled();
    void Hero_OnRevived(Hero self) => heroImage.FadeTo(1, FadeTime).Unscaled();

    void Hero_OnAutoAttackTriggered(Character self, Character target)
    {
        // Brings a nudge still under way to its end, so the next one starts from the resting place
        // and quick attacks do not push the picture away bit by bit.
        Tweens.Complete(heroImage.Transform);
        heroImage.Transform.PunchPosition(new(Nudge, 0, 0), NudgeTime).Unscaled();
    }

    /// A cosmetic mask goes before the worn one.
    public void UpdateHeroCosmeticImage()
    {
        // A negative index means no cosmetic mask. An index whose picture is missing goes to
        // ShowWornMask directly, because UpdateHeroImage does nothing for an index of 0 or more.
        if (hero!.Data.CosmeticMaskIndex < 0) UpdateHeroImage();
        else if (hero.Data.GetMaskSkinSprite(hero.Data.CosmeticMaskIndex, true) is { } picture) heroImage.Sprite = picture;
        else ShowWornMask();
    }

    public void UpdateHeroImage()
    {
        // Also the handler of OnEquipMask: a change of the worn mask must not replace a cosmetic
        // picture.
        if (hero!.Data.CosmeticMaskIndex < 0) ShowWornMask();
    }

    void ShowWornMask()
    {
        // The mask on the hero goes first, then the one his record names. If neither is found, the
        // picture stays as it was.
        if ((hero!.maskData ?? MasksManager.Instance.GetMaskDataByMaskId(hero.Data.EquippedMaskId)) is { } mask) heroImage.Sprite = mask.SmallUiIconSprite;
    }

    public void UpdateHealthBar()
    {
        healthText.Value = NumberUtils.ToWholeDisplayString(hero!.CurrentHealth);
        // With a shield, UpdateShieldBar shows the pair and sets health there as well. Only the
        // lines below bring the plain bar back, so that happens on a health update without a
        // shield.
        if (hero.HasShield) { UpdateShieldBar(); return; }
        ShowShieldPair(false);
        healthBar.Value = hero.CurrentHealthPercentage;
    }

    public void UpdateShieldBar()
    {
        // Without the paired bars a shield is not drawn. The null-forgiving reads below rely on
        // the two bars being built together with this group.
        if (healthWithShieldObject == null) return;
        ShowShieldPair(true);
        shieldBar!.Value = hero!.CurrentShieldPercentage;
        healthBarWithShield!.Value = hero.CurrentHealthPercentage;
    }

    void ShowShieldPair(bool on)
    {
        if (healthWithShieldObject == null) return;
        healthWithShieldObject.SetActive(on);
        healthObject.SetActive(!on);
    }

    protected override void OnUpdate()
    {
        // The hero may go while the card remains; the card then keeps its last values.
        if (!hero.Exists()) return;
        ultimateBar.Value = hero.UltimateChargePercentage;
        // Reads the bar just set, so the star and the bar agree within the same frame.
        ultimateFullCharge.SetActive(ultimateBar.Value >= 1);
        reviveBar.Value = hero.CurrentState == Character.State.Dead ? hero.ReviveCountdownPercentage : 0;
    }

    public void SetActive(bool isActive, bool isAnimated = false)
    {
        // Stops a running pop, which would otherwise go on changing the scale set here.
        Tweens.Kill(Transform);
        // Only the scale changes: at 0 the card is invisible, yet it is still updated and keeps
        // its subscriptions. The active flag belongs to AssignHero.
        if (isAnimated) Transform.ScaleTo(isActive ? 1 : 0, PopTime).Ease(isActive ? Ease.OutBack : Ease.InBack);
        else Transform.LocalScale = new(isActive ? 1 : 0);
    }

    /// Glows in the hero's colour when his orb skill fires.
    public void SetOrbSkillActivatedEffect(bool activate)
    {
        if (activate) orbSkillEffect.Restart();
        else orbSkillEffect.Stop();
    }
}
