/*
 * Slides a small counter in from the right edge, sends pieces of a currency flying to it and
 * slides it out again after a stay. Show starts this and may be called again meanwhile, as it
 * first drops the pending Hide and the running slide. Hide switches the object off only at the
 * end, so IsShown stays true while it slides out.
 */
using CurrencyType = Trovanites.Game.CurrencyManager.CurrencyType;

namespace Trovanites.Game;

/// Comes in from the edge while goods fly into it.
public sealed class SideCurrencyPanel : Component
{
    const float Width = 290, Height = 84, SlideTime = 0.5f, Stay = 3, Radius = 200, FlightDelay = 0.25f;
    const int MostPieces = 20;

    CurrencyType currency;
    AudioItem sound;
    Text text = null!;

    public bool IsShown => GameObject.ActiveSelf;

    public void Show(Vector3 position, long amount)
    {
        CancelCalls(Hide);
        Tweens.Kill(this);
        if (GameObject.ActiveSelf)
        {
            // It may be halfway in or on its way out, so it jumps to its full place and the stay
            // starts anew.
            Rectangle.SetAnchoredPositionX(-Width);
            Call(Hide, Stay);
        }
        else
        {
            GameObject.SetActive(true);
            Rectangle.AnchorXTo(-Width, SlideTime).Id(this);
            // The stay counts from the end of the slide: 0.5 + 3 = 3.5 seconds.
            Call(Hide, SlideTime + Stay);
        }
        CurrencyManager.Instance.CreateCircleCurrencyExplosion(currency, amount, MostPieces, position, position, Radius, text, isUI: true, unscaledTime: false, FlightDelay);
        AudioManager.Instance.PlayAudio(sound);
    }

    public void Hide() => Rectangle.AnchorXTo(0, SlideTime).Id(this).OnComplete(() => GameObject.SetActive(false));

    public static SideCurrencyPanel Build(Transform parent, CurrencyType currency, AudioItem sound, float y)
    {
        var ground = parent.Picture("kit/row", 0, y, Width, Height);
        // Hung by its left edge on the parent's right one: x = 0 is just outside, -290 fully
        // inside.
        ground.Rectangle.Anchor(1, 0.5f).Pivot = new(0, 0.5f);
        var panel = ground.GameObject.Add<SideCurrencyPanel>();
        (panel.currency, panel.sound) = (currency, sound);
        panel.text = ground.Transform.Amount(Util.SpriteType.Gem, "", 30 - Width / 2, 0, width: Width - 60);
        Balance.Keep(panel.text, currency switch
        {
            CurrencyType.Gem => Util.SpriteType.Gem,
            CurrencyType.Dust => Util.SpriteType.MaskDust,
            _ => Util.SpriteType.Token,
        });
        return panel.Hidden();
    }
}
