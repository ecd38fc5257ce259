/*
 * A tappable rune slot that shows either the equipped rune with its level or an empty shape with a
 * plus sign. AssignRune stores rune and shape, and UpdateDisplay derives the whole look from these
 * two and from the runes on hand, so it can be called again alone when only the stock has changed.
 */
namespace Trovanites.Game;

/// A slot for a rune of one shape.
public sealed class HeroInfoRuneButton : BaseButton
{
    RuneFace face = null!;
    Text levelText = null!, plusText = null!;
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
        if (runeData == null) face.ShowEmpty(shapeType);
        else
        {
            face.Show(runeData);
            Util.SetTextWithSprite(levelText, Util.SpriteType.Star, runeData.Level.ToString());
        }
        // The level is written only when there is a rune; hiding the text keeps an old number from
        // showing on an empty slot.
        levelText.GameObject.SetActive(runeData != null);
        // The slot calls for attention only when it is empty and a rune of its shape could fill
        // it.
        bool isWaiting = runeData == null && RunesManager.Instance.IsRuneAvailable(shapeType);
        plusText.GameObject.SetActive(runeData == null);
        // The window is hidden once more between its filling and its opening.
        plusShine.playOnEnable = isWaiting;
        if (isWaiting) plusShine.PlayEffect();
        else plusShine.StopEffect();
        ToggleNotification(isWaiting);
    }

    public void PlayBounceEffect() => face.Wobble();

    public void ToggleNotification(bool showNotification)
    {
        // Acts on a change only, so a badge that is already moving is not started anew by each
        // refresh.
        if (notification.IsPlaying != showNotification) notification.Toggle(showNotification);
    }

    public void ToggleTutorialTag(bool isTutorial) => GameObject.Tag = isTutorial ? "Tutorial" : "Untagged";

    public static HeroInfoRuneButton Build(Transform parent, float x, float y)
    {
        var button = parent.TapArea<HeroInfoRuneButton>(x, y, 146, 180);
        button.enablePressEffect = true;
        button.face = RuneFace.Build(button.Transform, 0, 16, 112);
        button.levelText = button.Transform.Amount(Util.SpriteType.Star, "", 0, -68, TextKind.Words, TextAlign.Center, 140);
        button.plusText = button.Transform.Label("+", 0, 18, 64, Palette.Soft);
        // The shine sits on the plus sign's own object and is switched on and off along with it.
        button.plusShine = button.plusText.GameObject.Add<ShineEffect>();
        (button.plusShine.isLoop, button.plusShine.defaultColor, button.plusShine.effectScale) = (true, Palette.Soft, 1.1f);
        button.notification = button.Transform.BobbingBadge(50, 66, out _);
        return button;
    }
}
