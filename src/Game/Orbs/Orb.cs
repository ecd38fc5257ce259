/*
 * Keeps an orb's owner, chain, slot and special kind, and its look in step with them. Init and
 * ChangeOwner drop the old owner through Leave before Join subscribes to the new one, so no
 * owner's events are held twice. Button events lead to the tap code, which fires OwnerChain; owner
 * events lead to UpdateImages and the info panel. Orbs are pooled, so ResetOrb has to clear
 * whatever one use left behind.
 */
namespace Trovanites.Game;

/// One token on the rail. A tap fires its whole chain, holding it tells what it would do.
public sealed partial class Orb : Component
{
    /// What an orb without owner gives, left behind by long chains.
    public enum BoostType { Gold, Orbs, PowerOrb, SoulOrb, Shield }

    const float SwellBy = 0.2f;

    Image orbImage = null!, autoClickRingEffect = null!, glowOrbImage = null!;
    ImageButton button = null!;
    GameObject poweredEffect = null!, soulEffect = null!;
    SpriteDictionary spriteDictionary = null!;
    bool isTweening, isHold;

    public OrbChain? OwnerChain;
    /// The slot it belongs to: its place in the rail's list.
    public int PositionIndex;
    /// Where it is now, in slots.
    public float CurrentPositionIndex;

    public bool AlreadyTapped { get; set; }
    public IOrbOwner? Owner { get; private set; }
    public event Action<Orb>? OnOrbActivated;

    public bool IsMovementEnabled => !AlreadyTapped && !isTweening;
    /// <summary>
    /// Orbs travel towards lower numbers: at 4.5 with slot 3 it is still on its way, at 3 it has
    /// arrived.
    /// </summary>
    public bool IsMoving => CurrentPositionIndex > PositionIndex;
    /// <summary>
    /// An orb without owner fails the last test, so a boost can't be converted.
    /// </summary>
    public bool CanChangeOwner => !AlreadyTapped && OwnerChain is not { OrbSkillActivated: true } && Owner is { CanConvertSpecial: true };
    public Hero? OwnerHero => Owner as Hero;
    public bool HasGlow => autoClickRingEffect.GameObject.ActiveSelf;
    public Color GlowColor => autoClickRingEffect.Color;
    public Sprite? GetOrbImage => orbImage.Sprite;
    public Vector2 GetSize => Rectangle.Size;

    public OrbSpecialType Special
    {
        get;
        set
        {
            if (field != value)
            {
                // Stored before the panel is refreshed, because UpdateOrbInfoText reads Special
                // again.
                field = value;
                UpdateOrbInfoText();
            }
            poweredEffect.SetActive(value == OrbSpecialType.Power);
            soulEffect.SetActive(value == OrbSpecialType.Soul);
        }
    }

    protected override void OnCreated()
    {
        button.OnClick += OrbButton_OnClick;
        button.OnHold += OrbButton_OnHold;
    }

    protected override void OnDestroyed() => Leave();

    /// <summary>
    /// With null the picture is left alone. ChangeOwner differs: it also resets the tint and tells
    /// the chain.
    /// </summary>
    public void Init(IOrbOwner? owner)
    {
        Leave();
        if (owner != null) Join(owner);
    }

    public void ChangeOwner(IOrbOwner? newOwner)
    {
        Leave();
        if (newOwner != null) Join(newOwner);
        else UpdateImages();
        OwnerChain?.ChangeOwner(newOwner);
    }

    void Join(IOrbOwner owner)
    {
        Owner = owner;
        owner.OnOrbStateChanged += UpdateImages;
        if (owner is Hero hero) hero.OnStateChanged += Owner_OnStateChanged;
        UpdateImages();
    }

    void Leave()
    {
        // Makes a second call harmless, as when an orb is destroyed after its reset.
        if (Owner == null) return;
        Owner.OnOrbStateChanged -= UpdateImages;
        if (Owner is Hero hero) hero.OnStateChanged -= Owner_OnStateChanged;
        Owner = null;
    }

    /// Ready for the pool.
    public void ResetOrb()
    {
        Leave();
        // Comes before the values below are set, or a running fade would write over them.
        KillTweens();
        OwnerChain = null;
        AlreadyTapped = isTweening = IsTapWaiting = false;
        if (isHold) UIManager.Instance.ToggleOrbInfo(false);
        isHold = false;
        autoClickRingEffect.GameObject.SetActive(false);
        glowOrbImage.SetAlpha(0);
        Swell(0);
        // Set after isHold is cleared, so the change doesn't write to the info panel.
        Special = OrbSpecialType.None;
        orbImage.Color = Color.White;
        boostLvl = 0;
    }

    void KillTweens()
    {
        // The orb is the Id of the drop-in and of ClickOrb's delayed tap, so neither reaches into
        // the orb's next use.
        Tweens.Kill(this);
        Tweens.Finish(Transform);
        Tweens.Kill(orbImage);
        Tweens.Kill(glowOrbImage);
        Tweens.Kill(autoClickRingEffect);
    }

    void UpdateImages()
    {
        // Only the tint is reset; the sprite stays, since a boost has its own from InitBoost.
        if (Owner == null) { orbImage.Color = Color.White; return; }
        if (orbImage.Sprite != Owner.OrbSprite) orbImage.SetSprite(Owner.OrbSprite, true);
        orbImage.Color = Owner.OrbTint;
    }

    /// <summary>
    /// A share of 0 is normal size and 1 is 1.2 times that. Only the picture grows; the root's
    /// scale belongs to the drop-in.
    /// </summary>
    public void Swell(float share) => orbImage.Transform.LocalScale = new(1 + SwellBy * share);

    public void SetImageAlpha(float alpha) => orbImage.SetAlpha(alpha);

    void Owner_OnStateChanged(Character hero, Character.State oldState, Character.State currentState)
    {
        if (currentState is Character.State.Alive or Character.State.Dead) UpdateOrbInfoText();
    }
}
