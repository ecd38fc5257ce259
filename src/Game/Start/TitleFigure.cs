/*
 * Brings one title figure in, by a drop or by a rise depending on whether it has dust. OnStart
 * hides it, OnUpdate waits for its first drawing, and Enter runs once after the delay.
 */
namespace Trovanites.Game;

/// Enters the title once its pictures are there: fighters drop in, who lurks rises behind the hill.
sealed class TitleFigure : Component
{
    const float LandsAfter = 0.24f, Depth = 360, RiseTime = 1.6f;

    public Rig figure = null!;
    public ParticleSystem? dust;
    public float delay;

    protected override void OnStart()
    {
        // Moves down by the same Depth that Enter later adds, so the figure ends where it was
        // placed.
        if (dust == null) figure.Transform.LocalPosition -= new Vector3(0, Depth, 0);
        else figure.SetAlpha(0);
    }

    protected override void OnUpdate()
    {
        if (!figure.IsDrawn) return;
        // Stops the polling, otherwise each frame would schedule another Enter.
        Enabled = false;
        Tweens.AfterReal(delay, Enter).Id(this);
    }

    void Enter()
    {
        var idle = figure.Data.Animation("idle")!;
        if (dust == null)
        {
            figure.Set(0, idle, true);
            figure.Transform.LocalMoveYTo(figure.Transform.LocalPosition.Y + Depth, RiseTime).Ease(Ease.OutQuad).Unscaled().Id(this);
            return;
        }
        figure.SetAlpha(1);
        figure.Set(0, figure.Data.Animation("drop")!, false);
        figure.Queue(0, idle, true);
        Tweens.AfterReal(LandsAfter, () => dust.Play()).Id(this);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
