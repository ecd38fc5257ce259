/*
 * Fills a scroll list with one named cell for each look or motion and lets them play there. Two
 * tables describe the cells: Sides holds the looks with an enabled and a disabled side, which one
 * group flips together, and Others holds those that run by themselves. The tables keep only names
 * and build functions, so nothing is created until Build hands each function its cell. Side,
 * Moving, Part and Whole write the common steps once: add the component, let the entry fill its
 * fields and, for Part and Whole, start the repeat. The fields come before the repeat because a
 * first play without delay would otherwise find them unset.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// Looks and motions that no screen needs yet, each over and over.
static class SpareLooks
{
    const int Columns = 5;
    /// <summary>
    /// Five columns of 212 take 1060 of the list's 1080. Turn is the time between two repeats, and
    /// an effect's own duration should stay below it if the run is to finish before the next
    /// begins.
    /// </summary>
    const float Width = 212, Height = 200, Turn = 1.5f;

    /// <summary>
    /// The two ends of a path, local to the parent. SlashProjectileEffect is given a world point
    /// instead, so its entry converts Right with ToWorld.
    /// </summary>
    static readonly Vector3 Left = new(-80, 0, 0), Right = new(80, 0, 0);

    /// Those with two sides are turned together.
    static readonly (string Name, Func<Transform, ToggleGraphic> Build)[] Sides =
    [
        Side<ToggleFontAsset>(static (look, at) => (look.textLabel, look.enabledFontAsset, look.disabledFontAsset) =
            (Words(at), new(Font.Black, TextStyle.Outlined), new(Font.Bold, TextStyle.Plain))),
        Side<ToggleLocalizedText>(static (look, at) => (look.textLabel, look.enabledEntry, look.disabledEntry) = (Words(at), new("game", "UI_PRESTIGE"), new("game", "UI_MASK_CRAFT"))),
        Side<ToggleRichText>(static (look, at) =>
        {
            look.textLabel = Words(at);
            look.SetText("Gold");
            look.SetTextWithSprite("300", Util.SpriteType.Gold);
        }),
        Side<ToggleImage>(static (look, at) =>
        {
            (look.image, look.matchNativeSize, look.disableMat, look.enableMat) = (at.Picture("icons/gold"), true, new(), new());
            // Only the disabled material gets the threshold. The two sides share one picture
            // component, and this value is what sets their materials apart.
            look.disableMat.SetFloat(ShaderProperty.Id("_GrayscaleThreshold"), 1);
            (look.rectTransform, look.enabledSize, look.disabledSize) = (at.Plate(Palette.Gold, 0, -70, 0, 8).Rectangle, new(180, 8), new(60, 8));
            look.SetSprites(Art.Sprite("icons/gold"), Art.Sprite("icons/gem"));
        }),
        Side<ToggleStatusImageTint>(static (look, at) =>
            (look.image, look.disabledLook, look.enabledLooks) = (at.Picture("kit/plate", 0, 0, 160, 90), Palette.Soft, [(Status.UPGRADE, Palette.Gold)])),
        Side<ToggleStatusImageSprite>(static (look, at) =>
            (look.image, look.disabledLook, look.enabledLooks) = (at.Picture("icons/up", 0, 0, 110, 110), Art.Sprite("icons/down"), [(Status.UPGRADE, Art.Sprite("icons/up"))])),
        Side<ToggleStatusTextTint>(static (look, at) =>
        {
            (look.textLabel, look.disabledLook, look.enabledLooks) = (Words(at), Palette.Soft, [(Status.UPGRADE, Palette.Gold)]);
            look.SetText("Tint");
            look.SetFontSize(50);
        }),
        Side<ToggleStatusTextFont>(static (look, at) =>
        {
            (look.textLabel, look.disabledLook, look.enabledLooks) = (Words(at), 30, [(Status.UPGRADE, 60)]);
            look.SetText("Size");
        }),
    ];

    /// <summary>
    /// These are not in the toggle group, so an entry that should change over time has to start its
    /// own repeat or use an effect that runs alone.
    /// </summary>
    static readonly (string Name, Action<Transform> Build)[] Others =
    [
        ("ToggleNotificationImage", static at =>
        {
            var badge = at.GameObject.Add<ToggleNotificationImage>();
            (badge.notificationImage, badge.notificationSprite1, badge.notificationSprite2) = (at.Picture("kit/badge"), Art.Sprite("kit/badge-alert"), Art.Sprite("kit/badge-good"));
            // The lambda captures this local, which so keeps its value from one repeat to the
            // next. It is flipped before use, so the first call passes true.
            bool isAlert = false;
            badge.Repeat(() => badge.ToggleNotificationSprite(isAlert = !isAlert), 0, Turn);
        }),
        ("TextUpdate", static at =>
        {
            var update = at.GameObject.Add<TextUpdate>();
            update.text = Words(at);
            // The text has one decimal and is renewed every 0.1, so its last digit moves on at
            // about each repeat.
            update.Repeat(() => update.UpdateText($"{Clock.Real:0.0} s"), 0, 0.1f);
        }),
        ("IconText", static at =>
        {
            var words = at.Label("Soul", 0, 0, TextKind.Heading, width: 110);
            // The component sits on the label's own object and the icon is a child of the label,
            // so the two move together.
            var beside = words.GameObject.Add<IconText>();
            (beside.icon, beside.spacing) = (words.Transform.Picture("icons/soul", 0, 0, 60, 60).Rectangle, 60);
            beside.Repeat(() =>
            {
                // The side is chosen first and SetIconPosition then applies it. Any side other
                // than LEFT goes back to LEFT, so the icon changes place at each repeat.
                beside.iconPosition = beside.iconPosition == IconText.IconPosition.LEFT ? IconText.IconPosition.RIGHT : IconText.IconPosition.LEFT;
                beside.SetIconPosition();
            }, 0, Turn);
        }),
        ("RuntimeTextOutline", static at =>
        {
            var edge = Words(at).GameObject.Add<RuntimeTextOutline>();
            (edge.toggleOutline, edge.toggleUnderlay, edge.outlineColor, edge.underlayDilate) = (true, true, Palette.Gold, 0.5f);
            // Any color but black turns black, so whatever the underlay starts with, it alternates
            // between black and white from the second call on.
            edge.Repeat(() => edge.UnderlayColor = edge.UnderlayColor == Color.Black ? Color.White : Color.Black, 0, Turn);
        }),
        ("CustomGridLayout", static at =>
        {
            // Three cells of 55 with two gaps of 10 need 185 of the 190 in width, and two rows
            // need 2 * 55 + 10 = 120, the whole height. Five items therefore fit as three and two.
            var grid = at.Group("Grid", 0, 0, 190, 120).GameObject.Add<CustomGridLayout>();
            (grid.cellSize, grid.spacing) = (new(55), new(10));
            // Each picture goes in at index 0 and pushes the earlier ones back, so the dog, made
            // first, ends up last of the five. The first repeat then brings it to the front.
            for (int i = 0; i < 5; i++) grid.InsertGridItem(grid.Transform.Picture("orbs/orb-" + (i == 0 ? "dog" : "cat"), 0, 0, 55, 55).Rectangle, 0);
            grid.Repeat(() =>
            {
                // The last item is taken out before it goes in at the front, or the grid would
                // hold it twice. Arranging comes last, when the order is final.
                var last = grid.GridItems[^1];
                grid.RemoveGridItem(last);
                grid.InsertGridItem(last, 0);
                grid.ArrangeGridItems();
            }, Turn, Turn);
        }),
        ("LocalizedRichText", static at =>
        {
            var words = Words(at).GameObject.Add<LocalizedRichText>();
            (words.sheet, words.key, words.prependSprite, words.formatColors) = ("game", "UI_PRESTIGE", Util.SpriteType.Gold, [Palette.Gold]);
        }),
        ("VersionNumberText", static at => Words(at).GameObject.Add<VersionNumberText>()),
        ("LocalizedTextMesh", static at => Words(at).GameObject.Add<LocalizedTextMesh>().keyValue = "UI_PRESTIGE"),
        ("UITextLocalizer", static at =>
        {
            Words(at).GameObject.Add<UITextLocalizer>().key = "UI_PRESTIGE";
            // TextUpdate is here only as a component to hang the repeat on and gets no text. The
            // call names the language already in use, so the player's choice stays as it is.
            at.GameObject.Add<TextUpdate>().Repeat(static () => Language.SwitchLanguage(Language.CurrentLanguage()), Turn, Turn);
        }),
        ("LocalizedAsset", static at =>
        {
            var icon = at.Picture("icons/gold", 0, 0, 110, 110);
            icon.GameObject.Add<LocalizedAsset>().localizeTarget = icon;
        }),
        ("HeroSelectionButton", static at =>
        {
            var button = HeroSelectionButton.Build(at, 0, 0, 200);
            // The next status is worked out from the button's present one and runs 0, 1, 2 and
            // back to 0. A status added to the enum would not come up until the 3 is raised.
            button.Repeat(() => button.UpdateStatus((HeroSelectionButton.Status)(((int)button.CurrentStatus + 1) % 3)), Turn, Turn);
        }),
        ("ArtifactLevelUpSelectionButton", static at =>
        {
            ArtifactLevelUpSelectionButton.Build(at, -65, 0, 10).Transform.LocalScale = new(0.75f);
            ArtifactLevelUpSelectionButton.Build(at, 65, 0, 0).Transform.LocalScale = new(0.75f);
        }),
        ("RuneItem", static at =>
        {
            var rune = RuneItem.Build(at, 0, 20);
            // Takes the first rune of the content, so the content has to hold at least one.
            rune.SetRune(new(1, CurrentGame.Content.Runes.AllRuneSettings[0], 7));
            bool isChosen = false;
            rune.Repeat(() =>
            {
                rune.SetSelectIcon(isChosen = !isChosen);
                rune.SetRuneColor(isChosen ? Palette.Gold : Color.White);
            }, 0, Turn);
        }),
        ("CheatItem", static at =>
        {
            bool isOn = false;
            var cheat = new DebugTools.DebugToggle(() => isOn, on => isOn = on, "Cheat");
            var row = CheatItem.Build(at, 200);
            row.Setup(cheat.Name, cheat.InvokeCheat);
            // The row's text follows the cheat's event and not the repeat, so a tap on the row and
            // a timed call are shown in the same way. Name is read again each time.
            cheat.OnCheatInvoked += known => row.UpdateCheatText(known.Name);
            row.Repeat(cheat.InvokeCheat, Turn, Turn);
        }),
        Moving<ScaleLoopEffect>(static (effect, gem) => (effect.rect, effect.fromScale, effect.toScale) = (gem.Rectangle, new(0.6f), Vector3.One)),
        Moving<FloatEffect>(static (effect, gem) => (effect.offset, effect.isMoveRelative, effect.playOnEnable) = (new(0, 40, 0), true, true)),
        Moving<AlphaLoopEffect>(static (effect, gem) => effect.image = gem),
        Moving<ShineEffect>(static (effect, gem) => (effect.startColor, effect.effectColor, effect.isLoop, effect.playOnEnable) = (Palette.Soft, Palette.Gold, true, true)),
        Moving<RotateAroundEffect>(static (effect, gem) =>
        {
            // The gem turns around its parent, so it first has to be moved off the parent's
            // center. Left at the center, it would have no circle to run on; here the radius is
            // 80.
            gem.Transform.LocalPosition = Right;
            (effect.centerObject, effect.speed) = (gem.Transform.Parent!, 120);
        }),
        Moving<RectTransformMoveEffect>(static (effect, gem) =>
        {
            (effect.rect, effect.origin, effect.destination, effect.speed, effect.ease) = (gem.Rectangle, Left, Right, 1, Ease.OutBack);
            effect.Repeat(effect.PlayEffect, 0, Turn);
        }),
        Moving<SpriteFlashBarEffect>(static (effect, gem) =>
        {
            var bar = gem.Transform.Parent!.Bar(0, -60, 180, 30);
            // The group stands 90, half the bar's 180, to the left of the bar's origin. With false
            // the gem keeps its local position and so lands on the group instead of staying where
            // it was in the cell. The fade out set below starts at 0.8 and lasts 0.2, so it ends
            // with the whole process at 1.
            gem.Transform.SetParent(bar.Transform.Group("Start", -90, 0), false);
            (effect.rectFullBar, effect.spriteFlashBar) = (bar.Rectangle, gem);
            (effect.wholeProcessDuration, effect.fadeInDuration, effect.fadeOutDuration, effect.fadeOutStartAtDuration) = (1, 0.2f, 0.2f, 0.8f);
        }),
        Part<SpriteColorFlipSubEffect>(static (effect, sprite) => (effect.spriteRenderer, effect.color2) = (sprite, Palette.Gold)),
        Part<SpriteRotateSubEffect>(static (effect, sprite) => effect.spriteRenderer = sprite),
        Part<TransformPositionSubEffect>(static (effect, sprite) => (effect.targetTransform, effect.fromPosition, effect.toPosition) = (sprite.Transform, Left, Right)),
        Part<InsectMiniBossSubEffect>(static (effect, sprite) =>
            (effect.rotateObject, effect.spriteRenderer, effect.toRotation, effect.shootStartPosition, effect.shootEndPosition) = (sprite.Transform, sprite, new(0, 0, 90), Left, Right)),
        Part<SpriteAlphaSubEffect>(static (effect, sprite) => effect.spriteRenderer = sprite, static effect =>
        {
            // Part has already called Kill and Init in this repeat; playing backwards takes its
            // own preparation on top of that.
            effect.InitReverse();
            effect.PlayReverse();
        }),
        Part<TransformScaleSubEffect>(static (effect, sprite) => effect.targetTransform = sprite.Transform, static effect => effect.Punch()),
        Whole<BuffEffect>(static (effect, sprite) => (effect.buff, effect.duration, effect.distance) = (sprite, 1, new(0, 90, 0))),
        Whole<SlashEffect>(static (effect, sprite) => (effect.slash, effect.distance, effect.duration) = (sprite, 80, 0.5f)),
        Whole<SlashProjectileEffect>(static (effect, sprite) =>
            (effect.slash, effect.slashTransform, effect.destination, effect.duration) = (sprite, sprite.Transform, sprite.Transform.ToWorld(Right), 0.6f)),
        Whole<PlaceholderSpriteEffect>(static (effect, sprite) =>
            (effect.spriteRenderer, effect.spriteTransform, effect.startPosition, effect.endPosition, effect.endAlpha, effect.duration) = (sprite, sprite.Transform, Left, Right, 1, 1)),
    ];

    static Text Words(Transform at) => at.Label("Words", 0, 0, TextKind.Heading, width: Width);

    /// <summary>
    /// Gives back the type's name and a function that builds the look later. The component goes on
    /// the cell itself, and the entry adds the label or picture below it.
    /// </summary>
    static (string, Func<Transform, ToggleGraphic>) Side<T>(Action<T, Transform> set) where T : ToggleGraphic, new() => (typeof(T).Name, at =>
    {
        var look = at.GameObject.Add<T>();
        // Set before the entry's own lines, because some of them already call SetText. The status
        // tables above have an entry for UPGRADE alone, so another status here would find no
        // enabled look in them.
        look.CurrentStatusChecking = Status.UPGRADE;
        set(look, at);
        return look;
    }
    );

    static (string, Action<Transform>) Moving<T>(Action<T, Image> set) where T : Component, new() => (typeof(T).Name, at =>
    {
        // The effect is added to the gem and not to the cell, so for the entries
        // gem.Transform.Parent is the cell. The rotating and the flashing one rely on that.
        var gem = at.Picture("icons/gem", 0, 0, 90, 90);
        set(gem.GameObject.Add<T>(), gem);
    }
    );

    static SpriteRenderer Sprite(Transform at)
    {
        var sprite = new GameObject("Sprite", at).Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Size) = (Art.Sprite("icons/attack"), new(100));
        return sprite;
    }

    /// <summary>
    /// Without a play function the effect's Play is used; an entry passes its own to run it
    /// backwards or to punch.
    /// </summary>
    static (string, Action<Transform>) Part<T>(Action<T, SpriteRenderer> set, Action<T>? play = null) where T : SubEffect, new() => (typeof(T).Name, at =>
    {
        var effect = at.GameObject.Add<T>();
        set(effect, Sprite(at));
        effect.Repeat(() =>
        {
            // Each repeat ends the last run before it prepares a new one. In the other order, Kill
            // would strike what Init has just set up.
            effect.Kill();
            effect.Init();
            (play ?? (static e => e.Play()))(effect);
        }, 0, Turn);
    }
    );

    static (string, Action<Transform>) Whole<T>(Action<T, SpriteRenderer> set) where T : VisualEffect, new() => (typeof(T).Name, at =>
    {
        var effect = at.GameObject.Add<T>();
        set(effect, Sprite(at));
        // PlayEffect is called alone, with no Kill or Init between runs. The durations given above
        // are 1 at most, so each run is over before the next starts at 1.5.
        effect.Repeat(effect.PlayEffect, 0, Turn);
    }
    );

    internal static void Build(Transform page) => Templates.Build(() =>
    {
        page.ScrollList(0, 840, 1080, 1600, out var list);
        // The division is done in float and rounded up, so a last row that is only partly filled
        // still counts. 39 cells give 7.8, so 8 rows and a height of 1600; whole numbers would
        // give 7 and cut off the last row.
        list.SetHeight(MathF.Ceiling((Sides.Length + Others.Length) / (float)Columns) * Height);
        int cells = 0;
        Transform Next(string name)
        {
            // Columns are centered on 0 and rows go down from the top. Cell 7 is in column 2 and
            // row 1, so it stands at x = 0 and y = -300. The count goes up in the second argument,
            // after the first has read it, so both use the same number.
            var cell = list.Group(name, (cells % Columns - (Columns - 1) / 2f) * Width, -(cells++ / Columns + 0.5f) * Height, Width, Height);
            cell.Label(name, 0, -92, 24, width: Width - 10);
            return cell;
        }
        var together = page.GameObject.Add<ToggleGraphicsGroup>();
        // The spread builds these looks at once, so they take the first cells and the group holds
        // them all before its first flip.
        together.toggleGraphics = [.. Sides.Select(side => side.Build(Next(side.Name)))];
        together.Repeat(() => together.IsEnabled = !together.IsEnabled, Turn, Turn);
        foreach (var (name, build) in Others) build(Next(name));
        var info = InfoMessageEffect.Build(page, -860);
        // TextUpdate again only carries the repeat. The message belongs to the page and not to the
        // list, so it keeps its place while the list scrolls.
        page.GameObject.Add<TextUpdate>().Repeat(() => info.PlayEffect(new("Two lines", "over a bar"), null, null), 0, 5);
        return page;
    });
}
