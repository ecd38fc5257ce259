/*
 * Plays the hatching of one egg as a chain: AssignPetData fills the texts and calls Rattle, a
 * timer leads to Break, and the end of the pet's pop leads to Introduce. IsNewPet, settled before
 * the chain starts, decides which texts Introduce shows. Tiles are pooled, so each run first kills
 * the old tweens and resets what the last one left. The chain runs on real time and doesn't depend
 * on the game's time scale.
 */
namespace Trovanites.Game;

/// An egg that rattles, breaks, and shows who was in it: a new pet, or more of one that is here already.
public sealed partial class HatchPetItem : Component
{
    const float RattleTime = 1, PopTime = 0.3f, FadeTime = 0.3f, SlamTime = 0.3f, LevelDelay = 0.2f, SmallPet = 0.2f, SlamFrom = 2, ShellWay = 130, ShellTurn = 50;

    GameObject egg = null!, pet = null!, hatch = null!, upgradeTextObject = null!;
    Image icon = null!, light = null!, shellTop = null!, shellBottom = null!, arrowImage = null!;
    Text nameText = null!, totalAmount = null!, newPetText = null!, newPetLevelText = null!, oldUpgradeText = null!, newUpgradeText = null!;
    FloatEffect arrowFloatEffect = null!;
    ParticleSystem breakEffect = null!, levelUpEffect = null!;

    public int PetId { get; private set; }
    /// Else it tells of a higher level.
    public bool IsNewPet { get; private set; }
    /// Seconds until all have shown what they hold; levels take longer.
    public static float TimeOf(IEnumerable<HatchPetItem> eggs) => eggs.All(static e => e.IsNewPet) ? 1.6f : 1.8f;
    public Vector3 PetIconPosition => icon.Transform.Position;

    /// `newLevel`: after this copy. In a stack one tile stands for as many copies as the record has levels.
    public void AssignPetData(PetReturnData petReturnData, int newLevel, bool isStack)
    {
        // A tile that is used again could otherwise still break or fade on behalf of its former
        // egg.
        Tweens.Kill(this);
        PetId = petReturnData.id;
        int copies = isStack ? petReturnData.level : 1;
        totalAmount.Value = "x" + copies;
        ShowLevels(newLevel, copies, isStack);
        if (PetsManager.GetPetSettingByPetId(PetId) is { } settings)
        {
            (icon.Sprite, nameText.Value) = (settings.Sprite, settings.Name);
            light.Color = UIManager.GetPetColorSetting(settings.StatType)!.glowColor.WithAlpha(0.6f);
        }
        Rattle();
    }

    void ShowLevels(int newLevel, int copies, bool isStack)
    {
        // In a stack of 3 copies, a new level of 3 means that there was none before, so the pet is
        // new; a new level of 5 reads as 2 to 5. A single egg with level 4 reads as 3 to 4.
        bool cameNow = newLevel <= 1 || isStack && newLevel == copies;
        // Before the player has met the first pet, a higher level would mean nothing to him, so
        // the egg shows its pet as new.
        IsNewPet = cameNow || !PetsManager.Instance.HadTutorialPet;
        // Both sets of labels are filled here, whichever is shown later.
        newPetLevelText.Value = newUpgradeText.Value = LevelText(newLevel);
        oldUpgradeText.Value = LevelText(newLevel - copies);
    }

    static string LevelText(int level) => Language.Format("UI_LV", "game", level);

    void Rattle()
    {
        // The name stays active and is only made transparent, since Introduce fades it in without
        // switching it on; these three are switched on there.
        foreach (var later in (ReadOnlySpan<Component>)[totalAmount, newPetText, newPetLevelText]) later.Hidden();
        pet.SetActive(false);
        hatch.SetActive(false);
        upgradeTextObject.SetActive(false);
        nameText.SetAlpha(0);
        egg.SetActive(true);
        Tweens.AfterReal(RattleTime, Break).Id(this);
    }

    void Break()
    {
        egg.SetActive(false);
        hatch.SetActive(true);
        pet.SetActive(true);
        breakEffect.Play();
        ThrowShell(shellTop, 1);
        ThrowShell(shellBottom, -1);
        pet.Transform.LocalScale = new(SmallPet);
        // The texts wait for the pop: they come 1.3 s after the start, 1 s of rattling and 0.3 s
        // of growing.
        pet.Transform.ScaleTo(1, PopTime).Ease(Ease.OutBack).Unscaled().Id(this).OnComplete(Introduce);
    }

    /// <summary>
    /// `side` mirrors the throw: 1 sends a half to (130, 130) turned by -50 degrees, -1 to (-130,
    /// -130) turned by 50. Place, turn and alpha are reset first because the last throw left the
    /// half away and invisible.
    /// </summary>
    void ThrowShell(Image half, float side)
    {
        (half.Transform.LocalPosition, half.Transform.LocalEuler) = (Vector3.Zero, Vector3.Zero);
        half.SetAlpha(1);
        half.Transform.LocalMoveTo(new(side * ShellWay, side * ShellWay, 0), PopTime).Ease(Ease.OutQuad).Unscaled().Id(this);
        half.Transform.LocalRotateTo(-side * ShellTurn, PopTime).Unscaled().Id(this);
        half.FadeTo(0, PopTime).Ease(Ease.InQuad).Unscaled().Id(this);
    }

    void Introduce()
    {
        totalAmount.GameObject.SetActive(true);
        FadeIn(nameText);
        if (IsNewPet)
        {
            newPetText.GameObject.SetActive(true);
            newPetText.Transform.LocalScale = new(SlamFrom);
            newPetText.Transform.ScaleTo(1, SlamTime).Ease(Ease.InQuart).Unscaled().Id(this);
            newPetLevelText.GameObject.SetActive(true);
            FadeIn(newPetLevelText).Delay(LevelDelay);
            return;
        }
        upgradeTextObject.SetActive(true);
        levelUpEffect.Play();
        FadeIn(oldUpgradeText);
        FadeIn(newUpgradeText);
        // The arrow begins to float only when it is fully visible.
        FadeIn(arrowImage).OnComplete(arrowFloatEffect.PlayEffect);
    }

    /// <summary>
    /// Hands back the tween so that a caller can add a delay or a follow-up.
    /// </summary>
    Tween FadeIn(Renderer part)
    {
        part.SetAlpha(0);
        return part.FadeTo(1, FadeTime).Unscaled().Id(this);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
