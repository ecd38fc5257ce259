/*
 * Steps through a clip's sprites by elapsed time. Play resets the time and shows the first sprite;
 * Animate then adds scaled time and Show picks the sprite for it.
 */
namespace Trovanites.Engine;

/// Pictures shown one after another.
public sealed class SpriteClip(Sprite[] sprites, float framesPerSecond, bool loop)
{
    public readonly Sprite[] Sprites = sprites;
    public readonly float FramesPerSecond = framesPerSecond;
    public readonly bool Loop = loop;
}

/// Shows a clip on the sprite or image of the same object, in game time.
public sealed class SpriteAnimator : Component, IAnimated
{
    SpriteClip? clip;
    double time;
    long since;

    public float Speed = 1;
    public bool IsPlaying { get; private set; }

    /// From the first picture.
    public void Play(SpriteClip clip)
    {
        (this.clip, time, IsPlaying, since) = (clip, 0, clip.Sprites.Length > 0, GameObject.Engine.Frame);
        Show();
    }

    void IAnimated.Animate(float delta, float unscaledDelta)
    {
        // The frame that called Play doesn't count, so the first picture gets its full time.
        if (!IsPlaying || since == GameObject.Engine.Frame) return;
        time += delta * Math.Max(0, Speed);
        // Four sprites at 8 a second end at 0.5 seconds; the last one stays visible.
        if (!clip!.Loop && Frame >= clip.Sprites.Length) IsPlaying = false;
        Show();
    }

    /// <summary>
    /// The small addition keeps a sum such as 2.9999999 from showing the previous picture.
    /// </summary>
    int Frame => (int)(time * clip!.FramesPerSecond + 1e-6);

    void Show()
    {
        if (clip is not { Sprites.Length: > 0 }) return;
        var sprite = clip.Sprites[clip.Loop ? Frame % clip.Sprites.Length : Math.Min(Frame, clip.Sprites.Length - 1)];
        if (Get<SpriteRenderer>() is { } renderer) renderer.Sprite = sprite;
        else Get<Image>()?.Sprite = sprite;
    }
}
