/*
 * Plays the arrival of a new hero as a chain of tweens, each step started by the end of the one
 * before. ReadyThePop fills in the hero and hides the parts, OpenThePop opens the band, and
 * BeginSpawnHeroSequence drops him in and leads to the dialogue. After the last line
 * BeginMoveUpSequence makes room and ShowRest brings in the description, the ultimate and the
 * button. Until then isSpecialAnimating holds back closing and the notice that the pop-up has
 * appeared.
 */
namespace Trovanites.Game;

/// A new hero arrives: a band opens, he drops in, says who he is, and shows what he can do.
public sealed partial class HeroUnlockPopUp : PopUp<HeroData>
{
    /// <summary>
    /// BandOpen and BandClosed are scales of the height: 50 times 50 gives 2500 when open, 50 times
    /// 20 gives 1000 when nearly shut.
    /// </summary>
    const float BandWidth = 1500, BandHeight = 50, BandOpen = 50, BandClosed = 20, BandLow = 150;

    bool isSpecialAnimating;
    float backgroundStartYPos;

    public HeroUnlockPopUp() => (isCancellable, popUpMethod) = (false, PopUpMethod.DIRECT);

    protected override void OnStart()
    {
        base.OnStart();
        dialogBtn.OnClick += Dialog_OnClick;
    }

    protected override void OnDestroyed()
    {
        // The typing of the dialogue box runs under infoTxt, so killing this alone would leave it
        // running.
        Tweens.Kill(this);
        Tweens.Kill(infoTxt);
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        // The colour tints the name, the ultimate's name, the band and the dialogue.
        var (hero, color) = (PopUpData, PopUpData.HeroSettings.LinkColor);
        heroSkeleton.Show(hero);
        (heroSkeleton.Transform.LocalPosition, heroSkeleton.Transform.LocalScale) = (new(0, HeroY, 0), Vector3.One);
        content.LocalPosition = new(0, ContentY, 0);
        stage.Prepare(hero.HeroSettings);
        // Hidden after Show has loaded him, until the band is open.
        heroSkeleton.GameObject.SetActive(false);
        heroNameTrans.LocalPosition = new(0, NameY, 0);
        (heroName.Value, heroName.Color, heroName.Transform.LocalScale) = (hero.Name, color, new(2));
        heroNameTrans.GameObject.SetActive(false);
        heroNameGlow.Color = color.WithAlpha(0);
        heroDesc.Value = hero.Description;
        (heroDialogue.Value, heroDialogue.VisibleCharacters) = (hero.Dialogue, 0);
        ultiImage.Sprite = hero.HeroSettings.UltimateSprite;
        (ultiName.Value, ultiName.Color, ultiDesc.Value) = (hero.UltimateName, color, hero.UltimateDesc);
        (background.Color, infoTxt.Color) = (color, color);
        bandLight.SetAlpha(0.45f);
        foreach (var group in (ReadOnlySpan<CanvasGroup>)[descriptionGroup, ultiPanel]) group.Alpha = 0;
        // Only the alpha changes, so the label keeps the colour it was built with.
        codeName.Color = codeName.Color.WithAlpha(0);
        (newHeroTitle.Color, newHeroTitle.Transform.LocalScale) = (newHeroTitle.Color.WithAlpha(0), new(2));
        infoBox.GameObject.SetActive(false);
        // ShowRest scales it up again, so the button can't be used before the show is over.
        closeButton!.Transform.LocalScale = Vector3.Zero;
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        isSpecialAnimating = true;
        backgroundStartYPos = backgroundParent.LocalPosition.Y;
        backgroundParent.LocalScale = new(1, 0, 1);
        AudioManager.Instance.PlayAudio(AudioItem.UI_UNLOCK_HERO);
        // The band widens while it rises, waits 0.05 seconds, then opens fully at the centre.
        // LightStage starts with the second move, after about 0.4 seconds, and the hero comes
        // after about 0.7.
        Tweens.Sequence().Unscaled().Id(this).Append(backgroundParent.ScaleYTo(BandClosed, 0.23f)).Join(backgroundParent.LocalMoveYTo(BandLow, 0.345f)).Interval(0.05f)
            .Append(backgroundParent.LocalMoveYTo(0, 0.3f).OnStart(LightStage)).Join(backgroundParent.ScaleYTo(BandOpen, 0.3f)).OnComplete(BeginSpawnHeroSequence);
    }

    void LightStage()
    {
        stage.Open();
        // Multiplies the present colour, so it counts on ReadyThePop having set the hero's full
        // colour first.
        background.ColorTo(background.Color * HeroStage.Dusk, HeroStage.LightTime).Unscaled().Id(this);
        bandLight.FadeTo(0, HeroStage.LightTime).Unscaled().Id(this);
    }

    void BeginSpawnHeroSequence()
    {
        heroSkeleton.GameObject.SetActive(true);
        stage.AwaitLanding();
        heroSpawnPS.GameObject.SetActive(true);
        // The drop is played only when the hero has both animations, as the looping idle has to
        // follow it.
        if (PopUpData.HeroSettings is { DropAnimationAsset: { } drop, IdleAnimationAsset: { } idle })
        {
            heroSkeleton.Set(0, drop, false).Mix = 0;
            heroSkeleton.Queue(0, idle, true);
        }
        // The title appears after 0.5 seconds, shrinks from double size and stays for one second.
        // Then it gives way to the code name and the name, and the dialogue starts about 2.5
        // seconds after the call. The title is made visible only when its scaling starts, so its
        // large form isn't seen during the delay.
        Tweens.Sequence().Delay(0.5f).Unscaled().Id(this).Append(newHeroTitle.Transform.ScaleTo(1, 0.1f).OnStart(() => newHeroTitle.Color = newHeroTitle.Color.WithAlpha(1))).Interval(1)
            .Append(newHeroTitle.FadeTo(0, 0.3f)).Join(codeName.FadeTo(1, 0.5f).Delay(0.15f))
            .Join(heroName.Transform.ScaleTo(1, 0.1f).OnStart(() => heroNameTrans.GameObject.SetActive(true)).OnComplete(() => heroNameGlow.FadeTo(0.7f, 0.2f).Unscaled().Id(this)))
            .Interval(0.3f).OnComplete(ShowDialog);
    }

    /// <summary>
    /// Reached through OnDialogEnd. The moves share one time and a linear ease, so that the hero
    /// stays on his stage and the name beside him.
    /// </summary>
    void BeginMoveUpSequence()
    {
        heroSkeleton.Transform.LocalMoveYTo(HeroUpY, 0.5f).Ease(Ease.Linear).Unscaled().Id(this);
        content.LocalMoveYTo(ContentUpY, 0.5f).Ease(Ease.Linear).Unscaled().Id(this);
        heroSkeleton.Transform.ScaleTo(HeroSmaller, 0.5f).Ease(Ease.Linear).Unscaled().Id(this);
        stage.MoveUp(HeroUpY, 0.5f);
        heroNameTrans.LocalMoveYTo(NameUpY, 0.5f).Ease(Ease.Linear).Unscaled().Id(this);
        codeName.Transform.LocalMoveYTo(CodeNameUpY, 0.5f).Ease(Ease.Linear).Unscaled().Id(this);
        // Waits exactly as long as the moves; a change to their 0.5 seconds has to be made here
        // too.
        Tweens.AfterReal(0.5f, ShowRest).Id(this);
    }

    void ShowRest()
    {
        // Runs beside the sequence and isn't waited for. At 50 letters a second, 150 letters take
        // 3 seconds, while the button is there after 1.8.
        heroDialogue.TypeTo(PopUpData.Dialogue, 50).Unscaled().Id(this);
        Tweens.Sequence().Unscaled().Id(this).Append(descriptionGroup.FadeTo(1, 0.5f)).Interval(0.3f).Append(ultiPanel.FadeTo(1, 0.5f)).Interval(0.3f)
            .Append(closeButton!.Transform.ScaleTo(1, 0.2f)).OnComplete(() =>
            {
                // Has to be cleared first, since OnAppearingDone passes the call on only when it
                // is false.
                isSpecialAnimating = false;
                OnAppearingDone();
                isCancellable = true;
                // It stands where orbs were, and where his words were tapped on.
                PopUpManager.AwaitRest();
            });
    }

    public override void OnAppearingDone()
    {
        if (!isSpecialAnimating) base.OnAppearingDone();
    }

    /// The band shuts the way it came.
    public override void CloseThePop()
    {
        // A second call while the band shuts, or one during the arrival, is ignored.
        if (isClosing || isSpecialAnimating) return;
        isClosing = true;
        content.GameObject.SetActive(false);
        // The base closes the pop-up only when the band has shut, after about 0.65 seconds.
        Tweens.Sequence().Unscaled().Id(this).Append(backgroundParent.LocalMoveYTo(BandLow, 0.3f)).Join(backgroundParent.ScaleYTo(BandClosed, 0.3f)).Interval(0.05f)
            .Append(backgroundParent.ScaleYTo(0, 0.3f)).Join(backgroundParent.LocalMoveYTo(backgroundStartYPos, 0.3f)).OnComplete(base.CloseThePop);
    }
}
