/*
 * Shows one hero's ultimate as a button and passes the click on to whoever listens. Init ties it
 * to a hero, whose state changes then grey or whiten the picture through ShowState. A click hides
 * the button and raises OnUltimateButtonClicked; nothing here starts the skill itself. Init may be
 * called again for another hero or with null, which lets the old one go.
 */
namespace Trovanites.Game;

/// Fires one hero's ultimate; held, it tells what that does.
public sealed partial class HeroUltimateButton : Component
{
    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    ImageButton ultimateButton = null!;
    Image ground = null!, ultimateImage = null!, flashImage = null!;
    bool heroAlive = true, isHold;

    public Hero? OwnerHero { get; set; }
    public ImageButton GetUltiImageButton => ultimateButton;
    public Image FlashImage => flashImage;
    /// With the button's place in the world.
    public event Action<Hero, Vector3>? OnUltimateButtonClicked;

    protected override void OnCreated()
    {
        ultimateButton.OnClick += Click;
        ultimateButton.OnHold += Hold;
        flashImage.SetAlpha(0);
        flashImage.Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>
    /// Click disables the button, so it must be made usable when it is shown again.
    /// </summary>
    protected override void OnEnabled() => ultimateButton.IsEnabled = true;

    protected override void OnDestroyed() => Init(null);

    public void Init(Hero? ownerHero)
    {
        if (OwnerHero != null) OwnerHero.OnStateChanged -= Owner_OnStateChanged;
        OwnerHero = ownerHero;
        if (ownerHero == null) return;
        ultimateImage.Sprite = ownerHero.HeroSettings.UltimateSprite;
        ground.Color = ownerHero.HeroSettings.LinkColor;
        ownerHero.OnStateChanged += Owner_OnStateChanged;
        // The event tells only of changes, so the present state is shown by hand.
        ShowState(ownerHero.CurrentState);
    }

    void Click()
    {
        // A fallen hero's button stays enabled for holding, so the click is refused here.
        if (!heroAlive || OwnerHero is not { } hero) return;
        hero.ForceDisableOrbCast = true;
        hero.TriggerOrbStateChanged();
        ultimateButton.IsEnabled = false;
        GameObject.SetActive(false);
        OnUltimateButtonClicked.Raise(hero, Transform.Position);
    }

    void Hold(bool isHolding)
    {
        UIManager.Instance.ToggleOrbInfo(isHolding);
        isHold = isHolding;
        if (isHolding) ShowInfo();
    }

    void ShowInfo() => UIManager.Instance.UpdateUltimateInfoText(OwnerHero!);

    void Owner_OnStateChanged(Character hero, Character.State oldState, Character.State currentState)
    {
        ShowState(currentState);
        if (isHold) ShowInfo();
    }

    void ShowState(Character.State state)
    {
        heroAlive = state != Character.State.Dead;
        ultimateImage.Color = heroAlive ? Color.White : Grey;
    }
}
