namespace Trovanites.Game;

/// Large in the light; afterwards small above his own hero, and behind whoever stands there. Always on the screen. In a team burst they all stand behind the team.
partial class PersonaController
{
    const float Large = 0.72f, Bursting = 0.7f * Large, BehindTeam = 1500, OverTeam = 150, Apart = 0.45f, Small = 0.3f, HalfWidth = 350, ShrinkTime = 0.35f, AboveHero = 310, LeftEdge = -540;
    const float PoseSize = 1.7f, PoseTime = 0.15f, PoseBackTime = 0.5f;

    bool isSmall;

    float Size => isSmall ? Small : IsBursting ? Bursting : Large;

    Vector3 Offset
    {
        get
        {
            var offset = isSmall ? new(0, AboveHero, BehindTeam) : IsBursting ? AmongSpirits : Vector3.Zero;
            return offset with { X = MathF.Max(offset.X, LeftEdge + HalfWidth * Size - hero.Transform.Position.X - Aside) };
        }
    }

    /// Further from each other than their heroes: no face hides another.
    Vector3 AmongSpirits
    {
        get
        {
            var fromMiddle = hero.Transform.Position - GameViewManager.Instance.heroCenterPosition.Position;
            return new(fromMiddle.X * Apart, OverTeam + fromMiddle.Y * Apart, BehindTeam);
        }
    }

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
