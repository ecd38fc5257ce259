namespace Trovanites.Game;

/// A guest who flies about above the battle until tapped, or until it is time to leave.
public sealed partial class Fairy : Component
{
    /// What she carries: gold, or something for a video, which may be gems, or the season's currency. The season's trader travels likewise.
    public enum Type { Normal, Ad, AdCrystal, Event, EventTrader }
    public enum State { Idle, Moving, Exiting, Loading, NoInternet }

    /// The trader stays until he is tapped: he rests between the buttons, not behind them.
    const float BOUND_X = 500, TraderBound = 300, EXIT_X = 900, MIN_DISTANCE = 200, MIN_WAIT = 1, MAX_WAIT = 3, LessonX = 200, AboveCards = 24, FarSize = 0.8f, LessonFlight = 2, TurnsEvery = 0.5f;

    float targetX, idleCountdown, lifetimeRemaining, loadingCountdown;
    bool isMenuOpen, isAwaited;

    public Type Kind { get; private set; }
    public State CurrentState { get; private set; }
    /// Of the first one, who waits to be tapped.
    public bool IsTutorial { get; private set; }

    /// Her gift is asked for, or couldn't be got.
    public bool IsWaiting => CurrentState is State.Loading or State.NoInternet;
    bool Ages => !IsTutorial && Kind != Type.EventTrader;

    float X { get => Rectangle.AnchoredPosition.X; set => Rectangle.SetAnchoredPositionX(value); }

    public void Spawn(Type kind, Vector2 place, float lifetime, bool isTutorial)
    {
        Tweens.Kill(this);
        (Kind, IsTutorial, isAwaited, isMenuOpen) = (kind, isTutorial, false, UIManager.Instance.IsMenuOpen);
        (idleCountdown, lifetimeRemaining) = (0, lifetime);
        SetState(State.Idle);
        Rectangle.AnchoredPosition = place;
        GameObject.SetActive(true);
        Dress();
        if (isTutorial) Tweens.AfterReal(LessonFlight, () => isAwaited = true).Id(this);
    }

    public void SetState(State state)
    {
        (CurrentState, loadingCountdown) = (state, TurnsEvery);
        loadingImage.SetActive(state == State.Loading);
        noInternetImage.SetActive(state == State.NoInternet);
        if (IsWaiting) figure.Set(0, idleAnimation, true);
    }

    /// Her time is over, whatever she was doing.
    public void Leave()
    {
        if (CurrentState == State.Exiting) return;
        lifetimeRemaining = 0;
        if (IsWaiting) SetState(State.Idle);
    }

    protected override void OnUpdate()
    {
        StayAboveCards();
        figure.Frozen = IsTutorial ? isAwaited : GameManager.Instance.IsPause;
        if (figure.Frozen) return;
        if (IsWaiting)
        {
            LookAround();
            return;
        }
        if (isMenuOpen != UIManager.Instance.IsMenuOpen)
        {
            isMenuOpen = !isMenuOpen;
            if (CurrentState != State.Exiting) SetOff();
        }
        if (Ages) lifetimeRemaining -= Clock.Delta;
        if (lifetimeRemaining <= 0 && CurrentState != State.Exiting) SetOff();
        if (CurrentState != State.Idle) Fly();
        else if (idleCountdown > 0) idleCountdown -= Clock.Delta;
        else SetOff();
    }

    /// They stand where the lower half of a guest would be: he moves up, and farther off.
    void StayAboveCards()
    {
        float covered = UIManager.Instance.Covered;
        Rectangle.SetAnchoredPositionY(covered * AboveCards);
        Transform.LocalScale = new(float.Lerp(1, FarSize, covered));
    }

    void LookAround()
    {
        loadingCountdown -= Clock.Delta;
        if (CurrentState != State.Loading || loadingCountdown > 0) return;
        loadingCountdown = TurnsEvery;
        figure.Scale *= new Vector2(-1, 1);
    }

    /// Away when her time is over: on in the direction of her flight, or to where she would have flown next.
    void SetOff()
    {
        float next = CurrentState == State.Moving && lifetimeRemaining <= 0 ? targetX : GetNewTargetX();
        bool isRight = next >= X, leaves = lifetimeRemaining <= 0;
        targetX = next;
        if (leaves) targetX = isRight ? EXIT_X : -EXIT_X;
        if (targetX == X)
        {
            Rest();
            return;
        }
        CurrentState = leaves ? State.Exiting : State.Moving;
        figure.Scale = figure.Scale with { X = MathF.CopySign(figure.Scale.X, isRight ? 1 : -1) };
        figure.Set(0, walkAnimation, true);
    }

    void Rest()
    {
        (CurrentState, idleCountdown) = (State.Idle, EffectRandom.Range(MIN_WAIT, MAX_WAIT));
        figure.Set(0, idleAnimation, true);
    }

    /// The lesson waits for the first one by the real clock.
    void Fly()
    {
        float way = targetX - X, step = Content.Fairy.Speed * (IsTutorial ? Clock.UnscaledDelta : Clock.Delta);
        if (MathF.Abs(way) > step)
        {
            X += MathF.CopySign(step, way);
            return;
        }
        X = targetX;
        if (CurrentState == State.Exiting) FairyManager.Instance.DeactivateFairy(this, false);
        else Rest();
    }

    /// The open menu leaves her only the middle.
    float GetNewTargetX()
    {
        if (IsTutorial) return LessonX;
        if (isMenuOpen) return 0;
        float x, bound = Kind == Type.EventTrader ? TraderBound : BOUND_X;
        do x = EffectRandom.Range(-bound, bound);
        while (MathF.Abs(x - X) < MIN_DISTANCE);
        return x;
    }

    protected override void OnDisabled() => Tweens.Kill(this);
}
