namespace Trovanites.Game;

public static class KitEffects
{
    static readonly int grayscaleProp = ShaderProperty.Id("_GrayscaleThreshold");

    /// For what the player doesn't have.
    public static void SetGrey(this Renderer picture, bool isGrey) => picture.Properties.SetFloat(grayscaleProp, isGrey ? 1 : 0);

    /// Particles on a canvas, in real time. `settings` names an entry of content/effects.
    public static ParticleSystem Effect(this Transform parent, string settings, float x = 0, float y = 0, bool playsWhenShown = false)
    {
        var particles = parent.Group(settings, x, y).GameObject.Add<ParticleSystem>();
        particles.Settings = ParticleSettings.Load(settings);
        particles.PlaysWhenShown = playsWhenShown;
        particles.Unscaled = true;
        return particles;
    }

    /// Light that may be stretched.
    public static Image Glow(this Transform parent, string picture, float x, float y, float width, float height)
    {
        var glow = parent.Picture(picture, x, y, width, height);
        (glow.KeepsAspect, glow.Blend) = (false, Blend.Additive);
        return glow;
    }

    /// For ever, once round in so many seconds; backwards below 0.
    public static T Turning<T>(this T what, float seconds) where T : Component
    {
        var turn = what.GameObject.Add<SpinRotationEffect>();
        turn.rotateSpeed = MathF.CopySign(360, seconds);
        turn.duration = MathF.Abs(seconds);
        turn.playOnAwake = true;
        return what;
    }

    /// Bobs so far from its place and back, each way in so many seconds. Its owner starts it, unless it plays when shown.
    public static FloatEffect Bobbing(this Component what, float x, float y, float seconds, bool playsWhenShown = false)
    {
        var bob = what.GameObject.Add<FloatEffect>();
        bob.initialPosition = new(what.Rectangle.AnchoredPosition, 0);
        bob.offset = new(x, y, 0);
        bob.duration = seconds;
        bob.playOnEnable = playsWhenShown;
        return bob;
    }

    /// Swells again and again. Large pictures need little of it, or they would cover their neighbours.
    public static void Bouncing(this Component what, float by = 0.06f)
    {
        var bounce = what.GameObject.Add<BounceEffect>();
        (bounce.bounceScale, bounce.playOnEnable) = (by, true);
    }

    /// Says no.
    public static Tween ShakeHead(this Transform what) => what.PunchRotation(new(0, 0, 5), 0.3f).Unscaled();

    /// Something landed in it.
    public static void Bounce(this Transform what)
    {
        Tweens.Complete(what);
        what.PunchScale(new(0.3f), 0.2f, 10, 0).Id(what);
    }

    public static T Hidden<T>(this T component) where T : Component
    {
        component.GameObject.SetActive(false);
        return component;
    }
}
