/*
 * Builds the parts of the arrival pop-up and holds their places. The band and the hero's content
 * are separate groups, so that the band can open before the hero is seen and shut after he is
 * gone. Much of what is built here is only hidden or made clear later, by ReadyThePop, and then
 * brought in step by step.
 */
namespace Trovanites.Game;

partial class HeroUnlockPopUp
{
    /// <summary>
    /// Hero, name and code name each rise by 393 (0 to 393, -120 to 273, -58 to 335), so they keep
    /// their distance from each other. A change to one pair needs the same change in the others.
    /// </summary>
    const float HeroY = 0, HeroUpY = 393, NameY = -120, NameUpY = 273, CodeNameY = -58, CodeNameUpY = 335;
    /// The hero at first, and his share of it beside the words.
    const float HeroSize = 2.25f, HeroSmaller = 0.74f, ContentY = -270, ContentUpY = -110;

    Rig heroSkeleton = null!;
    HeroStage stage = null!;
    Text newHeroTitle = null!, codeName = null!, heroName = null!, heroDialogue = null!, heroDesc = null!, ultiName = null!, ultiDesc = null!, infoTxt = null!;
    Image background = null!, bandLight = null!, heroNameGlow = null!, ultiImage = null!;
    RectTransform backgroundParent = null!, heroNameTrans = null!, infoBox = null!, content = null!;
    CanvasGroup descriptionGroup = null!, ultiPanel = null!;
    ParticleSystem heroSpawnPS = null!;
    GameObject loadingTxtBox = null!, playTxtBox = null!;
    ProgressBar loadingImgTxtBox = null!;
    BaseButton dialogBtn = null!;

    public static HeroUnlockPopUp Build() => PopUpFrame.FullScreen<HeroUnlockPopUp>(static pop =>
    {
        // The band starts at -900. OpenThePop remembers this height so that the band can return to
        // it on closing.
        pop.backgroundParent = pop.popMain.Group("Band", 0, -900);
        pop.background = pop.backgroundParent.Surface(Color.White, 0, 0, BandWidth, BandHeight);
        pop.bandLight = pop.backgroundParent.Glow("reveal/rays", 0, 0, BandWidth, BandHeight);
        pop.content = pop.popMain.Group("Hero", 0, ContentY);
        pop.AddHero(pop.content);
        pop.AddDescription(pop.content);
        pop.AddDialogue(pop.content);
        pop.closeButton = pop.content.TextButton(Language.Get("UI_HERO_WELCOME", "game"), 0, -700);
    });

    void AddHero(Transform parent)
    {
        // The stage and the figure share a parent and the same starting point, so that one target
        // height moves both.
        stage = HeroStage.Build(parent);
        heroSkeleton = parent.Figure(0, HeroY, HeroSize);
        heroSpawnPS = parent.Effect("hero-arrival", 0, HeroY, true);
        // Off until BeginSpawnHeroSequence, so that the effect comes with the hero.
        heroSpawnPS.GameObject.SetActive(false);
        // It lies where the code name will be; one fades out as the other fades in.
        newHeroTitle = parent.Label(Language.Get("UI_HERO_NEW", "game"), 0, CodeNameY, 110, Palette.Gold, width: 1000);
        // Plate, glow and name move and appear as one group. The code name is outside it and needs
        // its own tweens.
        heroNameTrans = parent.Group("Name", 0, NameY);
        // The stage's cloth is busy.
        heroNameTrans.Plate(Palette.Ground, 0, 22, 560, 196);
        heroNameGlow = heroNameTrans.Glow("effects/glow", 0, 0, 900, 260);
        heroName = heroNameTrans.Label("", 0, 0, 100, width: 1000);
        codeName = parent.Label(Language.Get("UI_HERO_CODENAME", "game"), 0, CodeNameY, TextKind.Number, Palette.Soft, width: 800);
    }

    void AddDescription(Transform parent)
    {
        heroDialogue = parent.Label("", 0, 130, TextKind.Value, Palette.Gold, width: 940);
        heroDesc = parent.Label("", 0, 18, TextKind.Number, width: 900, height: 160);
        // A group of its own lets the description fade in before the panel of the ultimate. The
        // hero's dialogue isn't part of it, as that is typed out instead.
        descriptionGroup = heroDesc.GameObject.Add<CanvasGroup>();
        var plate = parent.Picture("kit/panel", 0, -290, 960, 380);
        ultiPanel = plate.GameObject.Add<CanvasGroup>();
        plate.Transform.Label(Language.Get("UI_HERO_ULTIMATE", "game"), 0, 138, TextKind.Label, width: 800);
        ultiImage = plate.Transform.Place(-330, -30, 210, 210);
        ultiName = plate.Transform.Label("", -200, 66, TextKind.Name, align: TextAlign.Left, width: 640);
        ultiDesc = plate.Transform.Label("", -200, -58, TextKind.Words, align: TextAlign.Left, width: 630, height: 190);
    }

    void AddDialogue(Transform parent)
    {
        infoBox = parent.Picture("kit/panel", 0, -430, BoxWidth, BoxHeight).Rectangle;
        infoTxt = infoBox.Label("", 0, 16, TextKind.Value, width: 900, height: 170);
        loadingImgTxtBox = infoBox.Bar(0, -84, 300, 28);
        // The bar's parent is switched, so that what surrounds the bar goes with it.
        loadingTxtBox = loadingImgTxtBox.Transform.Parent!.GameObject;
        var next = infoBox.Picture("kit/arrow", 430, -76, 60, 58);
        playTxtBox = next.GameObject;
        // Far larger than the box, so that a tap nearly anywhere counts. It is on only while a
        // line waits.
        dialogBtn = parent.TapArea<BaseButton>(0, 0, 1400, 3000).WayOut();
        dialogBtn.GameObject.SetActive(false);
    }
}
