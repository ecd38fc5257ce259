/*
 * Gives small animations a common set of calls; with playOnEnable they start and stop with their
 * object, otherwise their owner has to call Init and Play.
 */
namespace Trovanites.Game;

/// A small animation of one thing within a larger effect.
public abstract class SubEffect : Component
{
    public bool playOnEnable;

    public abstract void Init();
    public abstract void Play();
    public abstract void Stop();
    public abstract void Kill();
    /// <summary>
    /// Effects that don't scale may ignore these calls.
    /// </summary>
    public virtual void PlayScaleStart(float duration) { }
    public virtual void PlayScaleStart() { }
    public virtual void PlayScaleEnd() { }

    protected override void OnEnabled()
    {
        if (!playOnEnable) return;
        Init();
        Play();
    }

    protected override void OnDisabled()
    {
        if (playOnEnable) Stop();
    }
}
