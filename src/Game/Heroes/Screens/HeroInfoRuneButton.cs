namespace Trovanites.Game;

/// A slot for a rune of one shape.
public sealed class HeroInfoRuneButton : BaseButton
{
    Image image = null!;
    Text numberText = null!, levelText = null!, plusText = null!;
    ShineEffect plusShine = null!;
    FloatEffect notification = null!;
    ShapeType shapeType;
    RuneData? runeData;

    public void AssignRune(RuneData? rune, ShapeType shape)
    {
        (runeData, shapeType) = (rune, shape);
        UpdateDisplay();
    }

    public void UpdateDisplay()
    {
        string shape = shapeType.ToString().ToLowerInvariant();
        image.Sprite = Art.Sprite($"runes/{(runeData?.Color ?? ColorType.Blue).ToString().ToLowerInvariant()}-{shape}");
        image.Color = runeData == null ? new(0.3f, 0.26f, 0.5f, 0.8f) : Color.White;
        levelText.GameObject.SetActive(runeData != null);
        numberText.Value = runeData?.Level.ToString() ?? "";
        Util.SetTextWithSprite(levelText, Util.SpriteType.Star, numberText.Value);
        bool isWaiting = runeData == null && RunesManager.Instance.IsRuneAvailable(shapeType);
        plusText.GameObject.SetActive(runeData == null && IsEnabled);
        if (isWaiting) plusShine.PlayEffect();
        else plusShine.StopEffect();
        ToggleNotification(isWaiting);
    }

    public void PlayBounceEffect()
    {
        Tweens.Complete(image);
        image.Transform.PunchScale(Vector3.One, 0.2f, 20, 0).Delay(0.1f).Unscaled().Id(image);
    }

    public void ToggleNotification(bool showNotification)
    {
        if (notification.IsPlaying != showNotification) notification.Toggle(showNotification);
    }

    public void ToggleTutorialTag(bool isTutorial) => GameObject.Tag = isTutorial ? "Tutorial" : "Untagged";

    protected override void OnDestroyed() => Tweens.Kill(image);

    public static HeroInfoRuneButton Build(Transform parent, float x, float y)
    {
        var area = parent.Surface(Color.Clear, x, y, 146, 180);
        area.TakesInput = true;
        var button = area.GameObject.Add<HeroInfoRuneButton>();
        button.enablePressEffect = true;
        button.image = area.Transform.Place(0, 16, 124, 124);
        button.numberText = area.Transform.Label("", 0, 18, TextKind.Heading);
        button.levelText = area.Transform.Amount(Util.SpriteType.Star, "", 0, -68, TextKind.Words, TextAlign.Center, 140);
        button.plusText = area.Transform.Label("+", 0, 18, 64, Palette.Soft);
        button.plusShine = button.plusText.GameObject.Add<ShineEffect>();
        (button.plusShine.isLoop, button.plusShine.defaultColor, button.plusShine.effectScale) = (true, Palette.Soft, 1.1f);
        button.notification = area.Transform.BobbingBadge(50, 66, out _);
        return button;
    }
}
