/*
 * Animates the milestone badge between its HUD button and the middle of the screen, the bubble
 * that announces the next milestone, and the flight of a reward to the place in the menu where it
 * belongs. Build creates the three pictures hidden, and each show method switches on its own one,
 * runs a tween in unscaled time and hides it again. Callers go on through the callbacks. HomeOf
 * and Target decide where a reward lands, PictureOf what it looks like.
 */
namespace Trovanites.Game;

/// The flights between milestone button, reward and menu.
sealed class MilestoneShow : Component
{
    const float Flight = 0.75f, Fade = 0.2f, BubbleTime = 0.5f, BubbleStay = 5, Big = 1.2f, Small = 0.3f, Middle = 0.5f;

    Image circle = null!, reward = null!, nextPicture = null!;
    RectTransform bubble = null!;
    Text bubbleText = null!;

    static Vector3 Button => HUDUIManager.Instance.MilestoneButton.Transform.Position;
    /// <summary>
    /// World points, with the middle of the screen at zero. From a button at (-400, 800) the way
    /// leads through (-400, 400), so it starts straight towards the middle height and only then
    /// turns inwards. Read anew for each flight, as the button may have moved.
    /// </summary>
    Vector3[] Path => [Button, new(Button.X, Button.Y * Middle, 0), Vector3.Zero];

    public void FlyIn(Action arrived)
    {
        if (TutorialManager.Instance.TutorialSkip)
        {
            // Without a flight the caller must still go on, so the callback comes at once.
            arrived();
            return;
        }
        // FlyBack leaves the badge shrunk to nothing, so the scale has to be set again.
        circle.Transform.LocalScale = Vector3.One;
        circle.GameObject.SetActive(true);
        circle.Transform.Position = Button;
        circle.Transform.Path(Path, Flight).Unscaled().OnComplete(() =>
        {
            arrived();
            circle.GameObject.SetActive(false);
        });
    }

    public void FlyBack(Action arrived)
    {
        circle.GameObject.SetActive(true);
        circle.Transform.LocalScale = Vector3.One;
        circle.Transform.Position = Vector3.Zero;
        // The same way backwards, then the badge shrinks on the button. It is hidden before the
        // callback runs.
        Tweens.Sequence().Unscaled().Append(circle.Transform.Path([.. Path.Reverse()], Flight)).Append(circle.Transform.ScaleTo(0, Fade)).OnComplete(() =>
        {
            circle.GameObject.SetActive(false);
            arrived();
        });
    }

    public void ShowNext(MilestoneData next)
    {
        // Stops a bubble that still runs under this id, or its end would hide the new one too
        // early. The flights carry no such id.
        Tweens.Kill(this);
        nextPicture.Sprite = PictureOf(next);
        nextPicture.ShowFound(!next.IsHero);
        bubbleText.Value = Language.Format("UI_STAGEX", "game", next.Stage);
        bubble.GameObject.SetActive(true);
        bubble.LocalScale = Vector3.Zero;
        // Grows from 0 to 0.5 s and shrinks from 5 to 5.5 s, as Insert counts from the start of
        // the sequence.
        Tweens.Sequence().Unscaled().Id(this).Append(bubble.ScaleTo(1, BubbleTime).Ease(Ease.OutBack)).Insert(BubbleStay, bubble.ScaleTo(0, BubbleTime))
            .OnComplete(() => bubble.GameObject.SetActive(false));
    }

    /// From the middle of the screen. Its place may move meanwhile: the player opens a tab.
    public void FlyReward(MilestoneData data, Action? arrived, Action? nearlyThere = null)
    {
        if (TutorialManager.Instance.TutorialSkip)
        {
            // Both callbacks, in the order in which the flight would raise them.
            nearlyThere.Raise();
            arrived.Raise();
            return;
        }
        reward.Sprite = PictureOf(data);
        reward.Transform.LocalScale = Vector3.One;
        reward.Transform.Position = Vector3.Zero;
        reward.GameObject.SetActive(true);
        // Swells from 0.3 to 0.6 s, settles until 0.9 s, then shrinks and flies from 1 to 1.7 s.
        // nearlyThere comes at 1.5 s, shortly before it lands.
        Tweens.Sequence().Unscaled().Insert(0.3f, reward.Transform.ScaleTo(Big, 0.3f)).Insert(0.6f, reward.Transform.ScaleTo(1, 0.3f))
            .Insert(1, reward.Transform.ScaleTo(Small, 0.7f))
            .Insert(1, Tweens.Value(static () => 0f, way => reward.Transform.Position = way * Target(data.RewardType), 1, 0.7f).Ease(Ease.InQuad))
            .CallAt(1.5f, () => nearlyThere.Raise()).OnComplete(() =>
            {
                reward.GameObject.SetActive(false);
                HomeOf(data.RewardType)?.BounceIcon();
                arrived.Raise();
            });
    }

    /// The fairy leaves to where she then comes from.
    static Vector3 Target(RewardType type) => type switch
    {
        RewardType.Fairy => UIManager.Instance.fairyContainer.ToWorld(new(FairyManager.Entrance, 0)),
        RewardType.Midas => HUDUIManager.Instance.MidasButton.Transform.Position,
        _ => HomeOf(type)?.Transform.ToWorld(new(0, 40, 0)) ?? Button,
    };

    /// <summary>
    /// The tab that a reward belongs to, or null for one without. A type not named here goes to the
    /// heroes, so a new kind of reward needs its own case if it belongs elsewhere.
    /// </summary>
    static MenuButton? HomeOf(RewardType type) => type switch
    {
        RewardType.Shop => Tab(UIManager.MenuType.Shop),
        RewardType.Arcana or RewardType.TutorialArcana or RewardType.Relic1 or RewardType.Relic2 or RewardType.Relic3 => Tab(UIManager.MenuType.Artifact),
        >= RewardType.PerkGold and <= RewardType.PerkSpeed => Tab(UIManager.MenuType.Perk),
        RewardType.Wisp or RewardType.TutorialWisp => Tab(UIManager.MenuType.Pet),
        RewardType.Fairy or RewardType.Midas or RewardType.Gem or RewardType.FateToken or RewardType.Prestige => null,
        _ => Tab(UIManager.MenuType.Hero),
    };

    /// <summary>
    /// Takes the enum's number as the index, so MenuButtons must stand in the order of MenuType.
    /// </summary>
    static MenuButton Tab(UIManager.MenuType type) => UIManager.Instance.MenuButtons[(int)type];

    public static Sprite? PictureOf(MilestoneData data) => data.RewardType switch
    {
        RewardType.MaskRare or RewardType.MaskEpic => ItemPictures.Of(ItemType.Masks),
        RewardType.Wisp => ItemPictures.Of(ItemType.Pets),
        RewardType.Gem => ItemPictures.Of(ItemType.Gems),
        RewardType.MaskDust => ItemPictures.Of(ItemType.MaskDust),
        RewardType.FateToken => ItemPictures.Of(ItemType.Token),
        RewardType.Rune or RewardType.TutorialRuneFuse => ItemPictures.Of(ItemType.Runes),
        RewardType.FortuneRune => ItemPictures.Of(ItemType.FortuneRune),
        _ => Art.Sprite(PictureOfPlace(data)),
    };

    static string PictureOfPlace(MilestoneData data) => data.RewardType switch
    {
        _ when data.IsHero => "portraits/" + Content.Hero(data.HeroId).Key.ToLowerInvariant(),
        RewardType.Fairy => "icons/fairy",
        RewardType.MaskLegend => "shop/container-legendary",
        RewardType.TutorialMask => "icons/new-mask",
        RewardType.TutorialWisp => "tabs/pets",
        RewardType.Shop => "tabs/shop",
        RewardType.Arcana => "icons/soul",
        RewardType.Midas => "icons/golden-cat",
        RewardType.Prestige => "icons/soul",
        RewardType.TutorialRune => "icons/rune-red-round",
        >= RewardType.PerkGold and <= RewardType.PerkSpeed => "charms/" + data.PerkType.ToString().ToLowerInvariant(),
        _ => "tabs/relics",
    };

    /// <summary>
    /// Needs the HUD's milestone button to exist, since the bubble becomes its child and not one of
    /// this group.
    /// </summary>
    public static MilestoneShow Build(Transform parent)
    {
        var show = parent.Group("Milestone").GameObject.Add<MilestoneShow>();
        show.circle = show.Transform.Glow("effects/halo", 0, 0, 220, 220);
        show.circle.Transform.Picture("icons/milestone", 0, 0, 130, 130);
        show.reward = show.Transform.Place(0, 0, 300, 300);
        // It leaves the screen with its button, and keeps below the counters that a reward runs into.
        show.bubble = HUDUIManager.Instance.MilestoneButton.Transform.Plate(Palette.Raised, 0, -156, 230, 74).Rectangle;
        show.nextPicture = show.bubble.Place(-74, 0, 60, 60);
        show.bubbleText = show.bubble.Label("", 32, 0, TextKind.Words, width: 146);
        show.circle.GameObject.SetActive(false);
        show.reward.GameObject.SetActive(false);
        show.bubble.GameObject.SetActive(false);
        return show;
    }
}
