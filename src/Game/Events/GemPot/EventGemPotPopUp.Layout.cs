/*
 * Builds the pop-up in code and keeps the parts that the ceremony and the buttons work with. Build
 * calls the Add methods from back to front, since what is added later to the same parent is drawn
 * over what came before. AddFrame also relies on AddScenery having run, because it extends the
 * array of fading parts that the latter creates. Some parts are only prepared here and stay out of
 * sight until the ceremony or the info button calls for them.
 */
namespace Trovanites.Game;

partial class EventGemPotPopUp
{
    /// <summary>
    /// GateY and TierY count in the parent's own units. HeadY and BellyY count inside the pot,
    /// which is scaled by PotSize, so anything outside it has to convert them: the belly lies at
    /// -60 - 176 * 0.86 = -211.36 on popMain.
    /// </summary>
    const float PotY = -60, PotSize = 0.86f, GateY = 178, TierY = -580, HeadY = 244, BellyY = -176;

    /// <summary>
    /// Filled by Build and not by a constructor, hence null! here. OnStart already hooks into the
    /// buttons, so Build has to be through by then.
    /// </summary>
    Text gemAmountAddedText = null!, gemOwnedText = null!, gemInvestAmountText = null!, gemGetAmountText = null!,
        nextGemInvestAmountText = null!, nextGemGetAmountText = null!, maxTierDialogue = null!;
    RectTransform nextGemTier = null!, gemEndPos = null!, activatedGlow = null!, glow = null!, leftBell = null!, rightBell = null!;
    CanvasGroup tierLook = null!;
    internal ImageButton infoButton = null!, investButton = null!, maxTierCloseButton = null!;
    BaseButton closeLayer = null!;
    GameObject infoBackground = null!, spotLightEffect = null!;
    Image clickIndicator = null!;
    Image leftHandImage = null!, rightHandImage = null!, glowOutline = null!, activatingGlowLeftImage = null!,
        activatingGlowRightImage = null!, activatedGlowImage = null!, glowImage1 = null!, glowImage2 = null!;
    /// <summary>
    /// Both paws share these two; UpdateUIToDefault and OpenDoors swap them.
    /// </summary>
    Sprite? handOpenSprite, handCloseSprite;
    ParticleSystem auraEffect = null!, doorOpenEffect = null!, starEffect = null!;
    /// What goes before the last words: at once, or slowly.
    GameObject[] coverAreas = [];
    /// <summary>
    /// Groups, so that one tween fades everything below them. The pot belongs to none, which is why
    /// the fox remains at the highest tier.
    /// </summary>
    CanvasGroup[] fadingParts = [];

    public static EventGemPotPopUp Build() => PopUpFrame.FullScreen<EventGemPotPopUp>(static pop =>
    {
        pop.EventCode = EventCode.GemPot;
        var main = pop.popMain;
        // The backdrop takes input so that taps don't go through to what lies behind, and goes
        // first so that it covers nothing of popMain.
        var dark = main.Surface(Color.Hex("#140E2E"));
        dark.Rectangle.Fill(-200, -200, -200, -200);
        dark.TakesInput = true;
        dark.Transform.SetAsFirst();
        pop.AddScenery(main.Group("Scenery"));
        pop.AddSpotLight(main);
        pop.AddPot(main);
        pop.AddTiers(main);
        pop.gemOwnedText = main.Counter(Util.SpriteType.Gem, "", 0, 786, 320, 76);
        pop.gemAmountAddedText = main.Label("", 270, 786, TextKind.Heading, Palette.Good.WithAlpha(0), width: 200);
        pop.AddFrame(main.Group("Frame"));
        pop.AddLastWords(main);
        // Has to stay last: its layer must lie over the other buttons to catch a tap on any of
        // them while the info is open.
        pop.AddInfo(main);
    });

    void AddScenery(RectTransform scenery)
    {
        // Starts the array afresh. Called after AddFrame, it would drop the frame from the fade.
        fadingParts = [scenery.GameObject.Add<CanvasGroup>()];
        scenery.Picture("events/pot-night");
        scenery.Effect("pot-fireflies", 0, -100, true);
        (activatingGlowLeftImage, activatingGlowRightImage) = (SideLight(-330), SideLight(330));
        // Comes after the side lights, so they shine from behind the gate.
        scenery.Picture("events/pot-gate", 0, GateY, 1000, 1037);
        (leftBell, rightBell) = (Bell(-262), Bell(262));

        Image SideLight(float x)
        {
            var light = scenery.Glow("effects/glow", x, -120, 620, 1100);
            // Visible as built; UpdateUIToDefault sets the alpha to 0 before the first ceremony.
            light.Color = Color.Hex("#8F4A20");
            return light;
        }

        // It hangs from the beam.
        RectTransform Bell(float x)
        {
            // The group sits at the point of suspension and the picture 78 below it. PlayEffect
            // turns the group, so the bell swings from its top instead of spinning around its
            // middle.
            var cord = scenery.Group("Bell", x, 432);
            cord.Picture("events/bell", 0, -78, 150, 150);
            return cord;
        }
    }

    void AddSpotLight(RectTransform main)
    {
        // A child of popMain and not of the scenery, whose group has faded to 0 by the time
        // PlayMaxTier switches this light on. Added before the pot, it stays behind the fox.
        var light = main.Group("SpotLight");
        light.Glow("reveal/cone", 0, 330, 900, 1500).Color = Color.Hex("#FFE9BF").WithAlpha(0.8f);
        light.Glow("effects/glow", 0, PotY - 330, 800, 200).Color = Color.Hex("#FFE9BF").WithAlpha(0.6f);
        light.Effect("pot-stars", 0, PotY, true);
        spotLightEffect = light.GameObject;
        spotLightEffect.SetActive(false);
    }

    void AddPot(RectTransform main)
    {
        // Lies outside the pot group to be drawn behind it, and so has to be scaled by hand: 720 *
        // 0.86 = 619.2 wide. PlayFoxGlow then scales it from there.
        glowOutline = main.Glow("events/pot-outline", 0, PotY, 720 * PotSize, 840 * PotSize);
        glowOutline.Color = Color.Hex("#FFD27A");
        auraEffect = main.Effect("pot-aura", 0, PotY + BellyY * PotSize);
        var pot = main.Group("Pot", 0, PotY);
        pot.LocalScale = new(PotSize);
        pot.Picture("events/pot-fox");

        // One group for rays and glow, so that OpenDoors can switch them on together. Its position
        // is also where CreateGemFly lets the gems come out.
        activatedGlow = pot.Group("Belly", 0, BellyY);
        activatedGlow.Glow("reveal/rays", 0, 0, 900, 900).Turning(12).Color = Color.Hex("#FFA63D").WithAlpha(0.45f);
        activatedGlow.Glow("effects/glow", 0, 0, 330, 330).Color = Color.Hex("#FFE08A");
        // Beside the belly group, not in it, as it only flashes: PlayEffect fades it in and out
        // again while the belly stays lit.
        activatedGlowImage = pot.Glow("effects/glow", 0, BellyY, 900, 900);
        activatedGlowImage.Color = Color.Hex("#A8651F");

        // The target of the gems that go in. The light is a group of its own below it, so its
        // scale can change without touching the target.
        gemEndPos = pot.Group("Head", 0, HeadY);
        glow = gemEndPos.Group("Glow");
        glowImage1 = glow.Glow("effects/glow", 0, 20, 460, 360);
        glowImage1.Color = Color.Hex("#FF8FD0");
        glowImage2 = glow.Glow("effects/glow", 0, 0, 220, 120);

        (handCloseSprite, handOpenSprite) = (Art.Sprite("events/pot-paw"), Art.Sprite("events/pot-paw-open"));
        (leftHandImage, rightHandImage) = (pot.Picture("events/pot-paw"), pot.Picture("events/pot-paw"));
        // The right paw is the left one mirrored. Swapping the sprite leaves the scale alone, so
        // the open paw is mirrored as well.
        rightHandImage.Transform.LocalScale = new(-1, 1, 1);
        doorOpenEffect = main.Effect("pot-open", 0, PotY + BellyY * PotSize);
        starEffect = main.Effect("pot-stars", 0, PotY);
    }

    void AddTiers(RectTransform main)
    {
        var tier = main.Picture("kit/row", 0, TierY, 640, 130).Transform;
        (gemInvestAmountText, gemGetAmountText) = AddAmounts(tier, 54);
        // Sits on the row itself and so takes the arrow and both amounts along when it fades.
        tierLook = tier.GameObject.Add<CanvasGroup>();
        // Same place as the row but larger, 720 by 170 against 640 by 130, and added later, so it
        // covers the row completely when it lands there.
        var next = main.Picture("kit/tile-gold", 0, TierY, 720, 170);
        nextGemTier = next.Hidden().Rectangle;
        (nextGemInvestAmountText, nextGemGetAmountText) = AddAmounts(nextGemTier, 66);
        descText = main.Label("", 0, TierY - 100, TextKind.Words, width: 900);
        investButton = main.TextButton(Words("UI_POPUP_GEM_POT_INVEST"), 0, TierY - 200, 480, 140, "price");
        clickIndicator = investButton.Transform.Picture("tutorial/hand", 190, -50, 120, 120);
        clickIndicator.Bouncing(-0.25f);
        // What PlayMaxTier removes at once. The hand needs no entry, being a child of the button.
        coverAreas = [tier.GameObject, descText.GameObject, investButton.GameObject];
    }

    static (Text Invested, Text Paid) AddAmounts(Transform parent, float size)
    {
        parent.Picture("kit/arrow", 0, 0, 60, 60);
        // Left what goes in, right what comes out; the callers take the pair apart in this order.
        return (Amount(-165), Amount(165));

        Text Amount(float x)
        {
            var text = parent.Label("", x, 0, size, width: 250);
            text.PictureScale = 1.3f;
            return text;
        }
    }

    void AddFrame(RectTransform frame)
    {
        // Adds to what AddScenery has put there, so scenery and frame fade together.
        fadingParts = [.. fadingParts, frame.GameObject.Add<CanvasGroup>()];
        TitleText = frame.Label(Words("UI_POPUP_GEM_POT_TITLE"), 0, 886, TextKind.Title, width: 700);
        infoButton = frame.InfoButton(-474, 886, 74);
        closeButton = frame.CloseButton(474, 886);
        var timer = frame.Picture("kit/pill", 0, TierY - 318, 460, 66).Transform;
        timer.Label(Words("UI_POPUP_GEM_POT_TIME_LEFT"), -105, 1, TextKind.Label, width: 200);
        countdownText = timer.Label("", 100, 1, TextKind.Number, width: 210);
    }

    void AddLastWords(RectTransform main)
    {
        maxTierDialogue = main.Label("", 0, 520, TextKind.Name, width: 900, height: 330);
        // Takes the very place of the invest button, which PlayMaxTier has removed by then. At
        // scale zero it can't be seen until the last words are typed.
        maxTierCloseButton = main.TextButton(Words("UI_POPUP_GEM_POT_MAX_TIER_CLOSE"), 0, TierY - 200, 480, 140).WayOut();
        maxTierCloseButton.Transform.LocalScale = Vector3.Zero;
    }

    void AddInfo(RectTransform main)
    {
        var layer = main.Surface(Color.Black.WithAlpha(0.4f));
        layer.Rectangle.Fill(-200, -200, -200, -200);
        layer.TakesInput = true;
        // The whole layer is a button, so a tap beside the info closes it. The info is added after
        // it and lies on top.
        closeLayer = layer.GameObject.Add<BaseButton>().Hidden();
        infoBackground = main.Picture("kit/row", 0, 560, 960, 420).Hidden().GameObject;
        infoBackground.Transform.Label(Words("UI_POPUP_GEM_POT_INFO"), 0, 0, TextKind.Number, width: 860, height: 370);
    }
}
