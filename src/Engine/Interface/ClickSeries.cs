using System.Numerics;

namespace Trovanites.Engine;

/// Clicks in one place without a rest between them mean what the first one met. Whatever lies there by the second, nobody has seen it yet.
sealed class ClickSeries
{
    /// Half a second, and the frame that ends it.
    const double Rest = 0.52;
    /// Since the hand was last heard. Three clicks in a row are over by then.
    const double Insisting = 1.7;
    const float Slip = 50;

    static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    Vector2 place;
    bool isMeant;
    double released = double.NegativeInfinity, counted, everywhereUntil;
    IPointerClick? met;
    /// Dear, and has said that the hand came too early.
    IPointerClick? told;
    /// What the hand clicked on and on, there, before something came between.
    object? known;

    /// Until then, or until the hand has rested, the whole screen is one place. Its rest begins now: a click that comes at once was meant for what lay there before.
    public void Spread(double seconds)
    {
        everywhereUntil = Math.Max(everywhereUntil, Clock.Real + seconds);
        if (Clock.Real - released >= Input.Reading) End();
        released = Clock.Real;
    }
    /// What the hand has met is gone.
    public void End() => met = null;
    /// What it has met wasn't listening yet: it has met nothing.
    public void Forget() => (told, met) = (met, null);

    /// Whether a press there means what lies there now.
    public bool Means(IPointerClick? target, Vector2 at)
    {
        double rest = Clock.Real - released;
        bool isEverywhere = Clock.Real < everywhereUntil;
        if (rest >= Input.Reading || !isEverywhere && Vector2.Distance(at, place) > Slip) return true;
        // Who insists has read it by now.
        if (target is { IsDear: true } && target != met) return target == told && rest >= Rest && Clock.Real - counted >= Insisting;
        if (rest >= Rest || met == null && !isEverywhere) return true;
        if (target?.Series is not { } series) return false;
        return series.Equals(met?.Series) || series.Equals(known) && !isEverywhere && Clock.Real - counted >= Input.Reading;
    }

    public bool Press(IPointerClick? target, Vector2 at)
    {
        bool hasRested = Clock.Real - released >= Rest, hasMoved = Vector2.Distance(at, place) > Slip;
        isMeant = Means(target, at);
        if (hasRested || hasMoved) known = null;
        if (isMeant)
        {
            (met, told, counted) = (target, null, Clock.Real);
            if (target is { IsResumed: true }) known = target.Series;
        }
        else
        {
            // What it had met lies elsewhere.
            if (hasMoved) met = null;
            if (hasRested) Tell(target);
        }
        if (hasRested) everywhereUntil = 0;
        place = at;
        return isMeant;
    }

    void Tell(IPointerClick? target)
    {
        told = target;
        target?.OnUnread();
    }

    /// After a drag the hand is somewhere else. One that has slipped, or pressed too long, tries again at once.
    public void Release(Vector2 at, bool isClick)
    {
        released = Clock.Real;
        if (isMeant && !isClick || Vector2.Distance(at, place) > Slip) place = Nowhere;
    }
}
