namespace Trovanites.Game;

/// Large in the light; afterwards small above his own hero. Always on the screen.
partial class PersonaController
{
    const float Large = 0.72f, Small = 0.3f, HalfWidth = 350, ShrinkTime = 0.35f, AboveHero = 310, LeftEdge = -540;
    const float PoseSize = 1.7f, PoseTime = 0.15f, PoseBackTime = 0.5f;

    bool isSmall;

    float Size => isSmall ? Small : Large;
    Vector3 Offset => new(MathF.Max(0, LeftEdge + HalfWidth * Size - hero.Transform.Position.X - Aside), isSmall ? AboveHero : 0, 0);

    void Stand(float duration)
    {
        if (skeletonAnimation?.Transform is not { } figure) return;
        Tweens.Kill(figure);
        if (duration > 0)
        {
            figure.LocalMoveTo(Offset, duration);
            figure.ScaleTo(Size, duration);
        }
        else (figure.LocalPosition, figure.LocalScale) = (Offset, new(Size));
    }

    /// For a pose.
    protected void Swell()
    {
        if (!isSmall || skeletonAnimation?.Transform is not { } figure) return;
        Tweens.Kill(figure);
        figure.LocalPosition = Offset;
        Tweens.Sequence().Id(figure).Append(figure.ScaleTo(Size * PoseSize, PoseTime)).Append(figure.ScaleTo(Size, PoseBackTime).Ease(Ease.InOutSine));
    }
}
