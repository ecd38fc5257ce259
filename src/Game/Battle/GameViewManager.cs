namespace Trovanites.Game;

/// The battle ground: places, background, overlays, slow motion.
public sealed partial class GameViewManager : MonoSingleton<GameViewManager>
{
    const float DimAlpha = 0.7f, SlowMotion = 0.2f, SlowFade = 0.2f, SpreadSize = 1.5f, HorizonY = 160;

    public List<PositionCharacter> heroPositions = [], monsterPositions = [];
    public PositionCharacter bossMonsterPosition = null!;
    /// Of heroes, monsters and boss.
    public PositionCharacter[] BattlePlaces { get; private set; } = [];
    public Transform heroCenterPosition = null!, monsterCenterPosition = null!, monstersContainerTransform = null!, floatingTextContainer = null!;
    /// The picture's layers from the back to the front.
    SpriteRenderer[] background = [];
    Rig hangingMasks = null!;
    ParticleSystem air = null!;
    SpriteShaderController[] backgroundSpriteController = [];
    public List<PetInGame> petInGames = [];
    SpriteRenderer whiteOverlay = null!, burstDark = null!, ultimateDimOverlay = null!;
    CanvasGroup monsterUltimateLayer = null!;
    /// All that stands, flies and bursts between the ground and the player.
    CanvasGroup fighters = null!;
    Transform heroesContainer = null!;

    int currentBgIndex;
    Sequence? ultimateOverlaySequence;

    public void Load() => SetBackgroundSprite(isPrestige: false, loadBg: true);

    public PositionCharacter GetHeroPosition(int index) => heroPositions[index];
    public Transform GetHeroParent() => heroesContainer;

    /// Cards stand for the fighters while the menu covers their ground. They go on fighting.
    public void ShowFighters(float alpha) => (fighters.Alpha, fighters.BlocksInput) = (alpha, alpha > 0);

    /// The boss's place stands for the first one while somebody is there.
    public PositionCharacter[] GetAllMonstersPosition() =>
        [bossMonsterPosition.AssignedCharacter != null ? bossMonsterPosition : monsterPositions[0], .. monsterPositions.Skip(1).Take(3)];

    /// Entry 0 is the ground of the prestige; battles never use it.
    public void SetBackgroundSprite(bool isPrestige, bool loadBg = false)
    {
        var grounds = Grounds;
        if (!isPrestige)
        {
            currentBgIndex = loadBg ? PlayerManager.Instance.SavedBGIndex : currentBgIndex + 1;
            if (currentBgIndex < 1 || currentBgIndex >= grounds.Length) currentBgIndex = 1;
            PlayerManager.Instance.SavedBGIndex = currentBgIndex;
        }
        ShowBackground(grounds[isPrestige ? 0 : currentBgIndex]);
        foreach (var controller in backgroundSpriteController) controller.InitPropertyBlock();
    }

    /// Down to the screen's lower edge, while no rail lies there.
    public void SpreadGround(bool on, float duration)
    {
        var ground = background[^1].Transform;
        float size = on ? SpreadSize : 1;
        Tweens.Kill(ground);
        ground.ScaleTo(size, duration).Unscaled().Id(ground);
        ground.LocalMoveYTo(HorizonY * (1 - size), duration).Unscaled().Id(ground);
    }

    /// Perks and pets step behind the scene, or return.
    public void ChangePerksPetsLayering(bool on, float zPos)
    {
        foreach (var perk in perkInGames) perk.PrestigeLayering(on, zPos);
        empressPerk.PrestigeLayering(on, zPos);
        foreach (var pet in petInGames) pet.PrestigeLayering(on, zPos);
    }

    public void StageTransitionEffect()
    {
        if (EffectManager.Instance.CreateStageTransitionEffect(new(1500, -1400, 0)) is { } sweep)
        {
            sweep.GameObject.SetActive(true);
            sweep.MoveTo(new(-1600, 1500, 0), 1).Delay(0.8f);
        }
        Tweens.After(1.55f, () => SetBackgroundSprite(false)).Id(this);
    }

    internal bool IsInLimbo => backgroundSpriteController[0].InvertValue > 0;
    public Tween EnterLimbo() => ColourBackground(1);
    public Tween ExitLimbo() => ColourBackground(0);

    /// Half inverted, a layer is one flat grey: each is so for a moment only, and never two at once.
    /// Its colours go first and come last: inverted, purple ground would be green.
    Sequence ColourBackground(float value)
    {
        Tweens.Kill(background);
        var change = Tweens.Sequence().Id(background);
        var greying = value > 0 ? Ease.OutCubic : Ease.InCubic;
        float time = Content.Game.EnterLimboDuration, step = time / 10;
        foreach (var (i, controller) in backgroundSpriteController.Index())
            change.Insert(i * step, controller.DOInvert(value, time - (backgroundSpriteController.Length - 1) * step).Ease(Ease.InOutExpo))
                .Insert(0, controller.DOGrayscale(value, time).Ease(greying));
        return change;
    }

    public static bool IsTimeSlow => Clock.Scale == SlowMotion;

    /// For a hero's ultimate. A new one takes the place of the last.
    public Sequence PlayUltimateOverlayAndSlowTime(float duration, float fadeInDuration, float fadeOutDuration)
    {
        ultimateOverlaySequence?.Kill();
        Clock.Scale = SlowMotion;
        GameManager.Instance.RestoreSound();
        SetPersonaSpeed(1 / SlowMotion);
        return ultimateOverlaySequence = Tweens.Sequence().Unscaled().Insert(0, ShowUltimateDimOverlay(SlowFade))
            .Insert(duration, HideUltimateDimOverlay(SlowFade)).CallAt(duration, EndSlowTime);
    }

    void EndSlowTime()
    {
        Clock.Scale = 1;
        SetPersonaSpeed(1);
        GameManager.Instance.RestoreSound();
    }

    static void SetPersonaSpeed(float speed)
    {
        if (!HeroesManager.isInstanceReady) return;
        foreach (var hero in HeroesManager.Instance.Heroes) hero.PersonaController?.SetAnimationStateTimeScale(speed);
    }

    /// Texts wait in the dark.
    public Tween ShowUltimateDimOverlay(float duration)
    {
        floatingTextContainer.GameObject.SetActive(false);
        return Show(ultimateDimOverlay, DimAlpha, duration);
    }

    public Tween HideUltimateDimOverlay(float duration) => Hide(ultimateDimOverlay, duration).OnStart(() => floatingTextContainer.GameObject.SetActive(true));
    public Tween ShowMonsterUltimateLayer(float duration) => monsterUltimateLayer.FadeTo(1, duration).Unscaled();
    public Tween HideMonsterUltimateLayer(float duration) => monsterUltimateLayer.FadeTo(0, duration).Unscaled();
    public Tween ShowWhiteOverlay(float duration) => Show(whiteOverlay, 1, duration).Unscaled();
    public Tween HideWhiteOverlay(float duration) => Hide(whiteOverlay, duration).Unscaled();

    static Tween Show(SpriteRenderer overlay, float alpha, float duration) =>
        overlay.FadeTo(alpha, duration).OnStart(() => (overlay.Enabled, overlay.Color) = (true, overlay.Color.WithAlpha(0)));

    static Tween Hide(SpriteRenderer overlay, float duration) => overlay.FadeTo(0, duration).OnComplete(() => overlay.Enabled = false);
}
