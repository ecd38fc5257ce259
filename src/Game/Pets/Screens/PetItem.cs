/*
 * Shows one pet on a platform and plays its animations. AssignPet draws picture, level and colours
 * from the pet, and UnassignPet empties the platform; other methods start from what these two have
 * drawn. Running tweens are grouped by id so that one kind can be stopped without the others: this
 * item for raising and lowering, `looks` for fading, the level text for its swell.
 * `allowFloatEffect` decides whether the picture bobs again once a move has ended, and
 * `isAnimating` keeps AssignPet from touching the alpha during a fade.
 */
namespace Trovanites.Game;

/// A pet on its platform: in the grid, in one of the three places, or on its way to one.
public sealed partial class PetItem : AlertImageButton
{
    public const float ColorTime = 0.2f;
    const float Raised = 50, RaiseTime = 0.4f, ShineTime = 0.1f, LevelSwell = 3, LevelTime = 0.2f, FadeTime = 1;

    static readonly Color unassignedTop = Color.Hex("#B49DFF"), unassignedBottom = Color.Hex("#4A3C89"), unownedLevel = Color.Hex("#8A74DC");

    internal Image petImage = null!, topBgImage = null!, bottomBgImage = null!, levelImage = null!;
    internal Text petLevelText = null!;
    internal FloatEffect notifyIcon = null!;
    CanvasGroup looks = null!;
    FloatEffect petImageFloat = null!;
    ShakeEffect replaceEffect = null!;
    ParticleSystem levelUpEffect = null!, shineEffect = null!;

    /// It bobs: it stands in one of the three places.
    bool allowFloatEffect;
    /// It fades in or out.
    bool isAnimating;

    /// It has settled in its place among the three.
    public event Action? OnPetMoveDown;

    public Pet? AssignedPet { get; private set; }
    /// None for the three places.
    public PetItemRow? rowParent { get; internal set; }
    /// Its new pet is still flying here.
    public bool IsUnlocking { get; set; }
    /// <summary>
    /// Read from the icon and not from the pet's flags, so it can lag behind them until
    /// UpdateNotification runs.
    /// </summary>
    public bool IsNotified => notifyIcon.IsPlaying;

    /// `unowned`: a silhouette. What is skipped stays as it was.
    public void AssignPet(Pet? pet, bool unowned = false, bool skipNotification = false)
    {
        // Without a pet the two flags have no effect: even with `skipNotification` the icon is
        // turned off.
        if (pet == null) { UnassignPet(); return; }
        AssignedPet = pet;
        // During a fade the tween owns the alpha; setting it to 1 here would make the pet flash up
        // at once.
        if (!isAnimating) looks.Alpha = 1;
        petImage.Sprite = pet.Sprite;
        petImage.GameObject.SetActive(true);
        levelImage.GameObject.SetActive(true);
        // Until the player has the tutorial pet, owned pets too are drawn as silhouettes with
        // level 0.
        if (unowned || !PetsManager.Instance.HadTutorialPet)
        {
            SetLevelText(0);
            petImage.ShowFound(false);
            (levelImage.Color, petLevelText.Color) = (unownedLevel, Palette.Soft);
            (topBgImage.Color, bottomBgImage.Color) = (unassignedTop, unassignedBottom);
        }
        else
        {
            var colors = UIManager.GetPetColorSetting(pet.statType)!;
            SetLevelText(pet.Level);
            petImage.ShowFound(true);
            (levelImage.Color, petLevelText.Color) = (colors.levelBackgroundColor, Color.White);
            (topBgImage.Color, bottomBgImage.Color) = (colors.topBackgroundColor, colors.bottomBackgroundColor);
        }
        if (!skipNotification) UpdateNotification();
    }

    public void UnassignPet()
    {
        AssignedPet = null;
        IsUnlocking = false;
        petImage.GameObject.SetActive(false);
        levelImage.GameObject.SetActive(false);
        (topBgImage.Color, bottomBgImage.Color) = (unassignedTop, unassignedBottom);
        notifyIcon.Toggle(false);
    }

    void SetLevelText(int level) => petLevelText.Value = level.ToString();

    public void UpdateNotification() => notifyIcon.Toggle(AssignedPet is { IsNew: true } or { IsUpgrade: true });

    public void PlayPetMoveUp() => MovePet(PetY + Raised);
    public void PlayPetMoveDown() => MovePet(PetY);

    /// <summary>
    /// Up and down share one id, so a new move replaces one still under way. The bobbing stops
    /// first, as it would pull at the same picture.
    /// </summary>
    void MovePet(float y)
    {
        Tweens.Kill(this);
        if (allowFloatEffect) petImageFloat.StopEffect();
        petImage.Rectangle.AnchorYTo(y, RaiseTime).Unscaled().Id(this).OnComplete(() =>
        {
            // The picture now rests at another height, so its base is taken anew before the
            // bobbing resumes.
            petImageFloat.GetInitialPosition();
            if (!allowFloatEffect) return;
            petImageFloat.PlayEffect();
            // PlayPetMoveDown hands over PetY itself, so the exact comparison holds; a move up
            // ends at PetY + 50 and raises nothing.
            if (y == PetY) OnPetMoveDown.Raise();
        });
    }

    /// Not while it moves up or down.
    public void RestartFloatEffect()
    {
        if (petImageFloat.IsPlaying) petImageFloat.PlayEffect();
    }

    /// <summary>
    /// Puts a raised picture back at once, without a tween, for a cell that is about to be filled
    /// again.
    /// </summary>
    public void ResetPetImagePosition()
    {
        Tweens.Kill(this);
        petImage.Rectangle.AnchoredPosition = new(0, PetY);
        petImageFloat.GetInitialPosition();
    }

    public void TogglePetFloatEffect(bool on)
    {
        allowFloatEffect = on;
        if (on) petImageFloat.PlayEffect();
        else petImageFloat.StopEffect();
    }

    /// While the player chooses which pet goes home.
    public void ToggleShakeEffect(bool on)
    {
        if (on) replaceEffect.PlayEffect();
        else replaceEffect.StopEffect();
    }

    public void PlayShineEffect()
    {
        shineEffect.Play();
        // The particles are stopped after 0.1 s. The timer has its own id, so a move that kills
        // this item's tweens leaves it running.
        Tweens.AfterReal(ShineTime, () => shineEffect.Stop()).Id(shineEffect);
    }

    /// Draws the pet anew, with its new level.
    public void PlayPetLevelUpEffect()
    {
        AssignPet(AssignedPet);
        levelUpEffect.Play();
        // An earlier swell is brought to its end first, so that the scale starts from 1 again. The
        // new one goes to 3 and back in 0.4 s.
        Tweens.Complete(petLevelText);
        Tweens.Sequence().Append(petLevelText.Transform.ScaleTo(LevelSwell, LevelTime)).Append(petLevelText.Transform.ScaleTo(1, LevelTime)).Unscaled().Id(petLevelText);
    }

    /// The platform of a pet that has just come takes its colours.
    public void PlayBlackToColorPlatform()
    {
        // The colours now shown are the goal, so AssignPet must have drawn the pet before this is
        // called.
        var (top, bottom) = (topBgImage.Color, bottomBgImage.Color);
        (topBgImage.Color, bottomBgImage.Color) = (unassignedTop, unassignedBottom);
        topBgImage.ColorTo(top, ColorTime).Unscaled();
        bottomBgImage.ColorTo(bottom, ColorTime).Unscaled().OnComplete(() => IsUnlocking = false);
    }

    public void FadeIn(Pet pet, bool unowned)
    {
        GameObject.SetActive(true);
        // Must come before AssignPet: Fade sets `isAnimating`, and that keeps AssignPet from
        // setting the alpha to 1. The cell takes taps only when the fade is done, and only for an
        // owned pet.
        Fade(0, 1, () => IsEnabled = !unowned);
        AssignPet(pet, unowned);
    }

    public void FadeOut()
    {
        IsEnabled = false;
        Fade(1, 0, () => GameObject.SetActive(false));
    }

    void Fade(float from, float to, Action done)
    {
        Tweens.Kill(looks);
        isAnimating = true;
        looks.Alpha = from;
        looks.FadeTo(to, FadeTime).Unscaled().Id(looks).OnComplete(() =>
        {
            isAnimating = false;
            done();
        });
    }

    protected override void OnDestroyed()
    {
        // The callbacks of these tweens reach into this item, so they must not outlive it.
        Tweens.Kill(looks);
        Tweens.Kill(this);
    }
}

/// Five cells side by side.
public sealed class PetItemRow : Component
{
    public const int ITEM_PER_ROW = 5;

    public PetItem[] petItems = [];
    public int Index;
    /// Where it rests.
    public float initPosY;
}
