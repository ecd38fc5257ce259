/*
 * A tappable tile for one rune, also used as a plain picture or an empty slot. SetRune gives it
 * its rune and clears the fuse marks of its former use, so frames, pair numbers and outcomes have
 * to be set after it. The glow is a timed effect that hides level and wearer and puts them back at
 * its end. Opacity is shared by several setters, of which the last call wins.
 */
namespace Trovanites.Game;

/// A rune wherever runes are listed: level, wearer, news, and its place in a fuse.
public sealed class RuneItem : AlertImageButton
{
    public const float Width = 150, Height = 170;
    public const float IconSize = 108;
    /// <summary>
    /// FrameSize is 108 * 1.375 = 148.5, the same ratio as the setting in RuneFace, so frame and
    /// light match its edge.
    /// </summary>
    const float IconY = 16, FrameSize = IconSize * 1.375f, Dimmed = 0.3f, HalfSeen = 0.5f, GlowTime = 0.4f;

    /// <summary>
    /// Its alpha is written by IsEnabled, SetRuneHalfTransparent and ShowOutcome. The notification
    /// lies outside this group and isn't dimmed with it.
    /// </summary>
    CanvasGroup looks = null!;
    RuneFace face = null!;
    Text levelText = null!, fuseText = null!;
    Image heroIcon = null!, selectIcon = null!, frame = null!, glow = null!, fusePair = null!, arrow = null!;
    BounceEffect notification = null!;

    public RuneData? AssignedRuneData { get; private set; }

    /// Null empties it.
    public void SetRune(RuneData? rune)
    {
        SetFusePair(null);
        // Done before the new rune is assigned: the end of the glow shows level and wearer of the
        // old one, and the lines below then correct both. For the same rune the glow runs on.
        if (rune != AssignedRuneData) Tweens.Complete(glow);
        AssignedRuneData = rune;
        levelText.GameObject.SetActive(rune != null);
        heroIcon.GameObject.SetActive(rune?.EquippedHero != null);
        face.GameObject.SetActive(rune != null);
        if (rune == null) return;
        face.Show(rune);
        frame.Sprite = RuneData.HighlightSprite(rune.Shape);
        glow.Sprite = RuneData.LightSprite(rune.Shape);
        // Takes over the present alpha, so that a running fade doesn't jump.
        glow.Color = Color.Lerp(Palette.Of(rune.Color), Color.White, 0.5f).WithAlpha(glow.Color.A);
        Util.SetTextWithSprite(levelText, Util.SpriteType.Star, rune.Level.ToString());
        if (rune.EquippedHero is { } wearer) heroIcon.Sprite = MasksManager.Instance.GetMaskDataByMaskId(wearer.EquippedMaskId)?.UiIconSprite;
    }

    /// Empty, for a rune of that shape.
    public void SetRuneShape(ShapeType shape)
    {
        // Hides the face and leaves AssignedRuneData null, so the face has to be shown again
        // afterwards, and SetGlowEffect does nothing on such a tile.
        SetRune(null);
        face.GameObject.SetActive(true);
        face.ShowEmpty(shape);
    }

    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set
        {
            // Setting the same value again leaves an opacity chosen by another setter alone.
            if (value == IsEnabled) return;
            base.IsEnabled = value;
            looks.Alpha = value ? 1 : Dimmed;
        }
    }

    public void SetRuneHalfTransparent(bool on) => looks.Alpha = on ? HalfSeen : 1;
    public void UpdateNotification(bool show) => notification.GameObject.SetActive(show);

    public void SetSelectIcon(bool on) => selectIcon.GameObject.SetActive(on);
    public void SetRuneColor(Color color) => face.Tint(color);

    /// Null takes the frame away.
    public void SetSelectedBackground(Color? color)
    {
        frame.GameObject.SetActive(color != null);
        if (color is { } shown) frame.Color = shown;
    }

    /// With its number in the row; 0 while it waits for a partner, null when it isn't to be fused.
    public void SetFusePair(int? number)
    {
        // Takes away a frame set earlier as well, so a frame in another colour must come after
        // this call.
        SetSelectedBackground(number == null ? null : Color.White);
        arrow.GameObject.SetActive(false);
        fusePair.GameObject.SetActive(number != null);
        // A comparison with null is false, so null and 0 both give gold and "?", but for null the
        // plate is hidden. 3 gives the good colour and "3".
        fusePair.Color = number > 0 ? Palette.Good : Palette.Gold;
        fuseText.Value = number > 0 ? number.Value.ToString() : "?";
    }

    /// What so many pairs become.
    public void ShowOutcome(int pairs)
    {
        arrow.GameObject.SetActive(true);
        // One pair needs no count: the outcome stands there plainly. Three pairs show "x3", and
        // none leaves the outcome dimmed.
        fusePair.GameObject.SetActive(pairs > 1);
        fusePair.Color = Palette.Raised;
        fuseText.Value = $"x{pairs}";
        looks.Alpha = pairs > 0 ? 1 : Dimmed;
    }

    public void PlayEffect() => face.Wobble();

    /// A fuse or the mastery has touched it. `isFading`: the light is at its height already.
    public void SetGlowEffect(bool isFading = false)
    {
        if (AssignedRuneData is not { } rune) return;
        // Finishes a glow still running, so that level and wearer are restored before they are
        // hidden again.
        Tweens.Complete(glow);
        glow.GameObject.SetActive(true);
        glow.SetAlpha(isFading ? 1 : 0);
        heroIcon.GameObject.SetActive(false);
        levelText.GameObject.SetActive(false);
        var light = Tweens.Sequence().Unscaled().Id(glow);
        // The full effect takes 0.4 s up and 0.4 s down; with isFading it starts at full light and
        // takes 0.4 s.
        if (!isFading) light.Append(glow.FadeTo(1, GlowTime).Ease(Ease.InSine));
        light.Append(glow.FadeTo(0, GlowTime).Ease(Ease.InSine)).OnComplete(() =>
        {
            glow.GameObject.SetActive(false);
            levelText.GameObject.SetActive(true);
            // Asks for the wearer at the end, as it may have changed during the glow.
            heroIcon.GameObject.SetActive(rune.EquippedHero != null);
        });
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(glow);
        base.OnDestroyed();
    }

    /// Only to be looked at.
    public static RuneItem BuildPicture(Transform parent, float x, float y)
    {
        var item = Build(parent, x, y);
        item.Enabled = false;
        return item;
    }

    public static RuneItem Build(Transform parent, float x = 0, float y = 0)
    {
        var item = parent.TapArea<RuneItem>(x, y, Width, Height);
        (item.enablePressEffect, item.findScrollRect) = (true, true);
        // Parts made later lie over earlier ones, so frame and light cover the face; all three are
        // centred on IconY.
        var seen = item.Transform.Group("Looks", 0, 0, Width, Height);
        item.looks = seen.GameObject.Add<CanvasGroup>();
        item.face = RuneFace.Build(seen, 0, IconY, IconSize);
        item.levelText = seen.Amount(Util.SpriteType.Star, "", 0, -64, TextKind.Words, TextAlign.Center, Width);
        item.heroIcon = seen.Place(-44, -22, 60, 60);
        item.selectIcon = seen.Picture("kit/checkbox-on", 44, -22, 52, 52).Hidden();
        item.frame = seen.Place(0, IconY, FrameSize, FrameSize).Hidden();
        item.glow = seen.Place(0, IconY, FrameSize, FrameSize).Hidden();
        item.glow.Blend = Blend.Additive;
        item.arrow = seen.Picture("kit/arrow", -76, IconY, 44, 42).Hidden();
        item.fusePair = seen.Plate(Palette.Good, -50, 62, 52, 48).Hidden();
        item.fuseText = item.fusePair.Transform.Label("", 0, 0, TextKind.Number, width: 44);
        // Hung on the item itself, so it stays clear when the looks are pale.
        item.notification = item.Transform.Badge(52, 60, out _).Hidden();
        return item;
    }
}
