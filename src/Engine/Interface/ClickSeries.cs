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
    /// Whom the last click that counted was for.
    IPointerClick? met;
    /// Dear, and has said that the hand came too early.
    IPointerClick? told;
    /// What the hand clicked on and on, there, before something came between.
    object? known;

    double Rested => Clock.Real - released;
    bool IsEverywhere => Clock.Real < everywhereUntil;
    bool IsElsewhere(Vector2 at) => Vector2.Distance(at, place) > Slip;

    /// Until then, or until the hand has rested, the whole screen is one place. Its rest begins now: a click that comes at once was meant for what lay there before.
    public void Spread(double seconds)
    {
        everywhereUntil = Math.Max(everywhereUntil, Clock.Real + seconds);
        if (Rested >= Input.Reading) End();
        released = Clock.Real;
    }
    /// What the hand has met is gone.
    public void End() => met = null;
    /// What it has met wasn't listening yet: it has met nothing.
    public void Forget() => (told, met) = (met, null);

    /// Whether a press there means what lies there now.
    public bool Means(IPointerClick? target, Vector2 at)
    {
        if (Rested >= Input.Reading) return true;
        if (IsElsewhere(at) && !IsEverywhere) return true;
        if (target is { IsDear: true } && target != met) return Insists(target);
        if (Rested >= Rest) return true;
        if (met == null && !IsEverywhere) return true;
        return GoesOnWith(target);
    }

    /// It has shaken, and the hand came back slowly: by now it has been read.
    bool Insists(IPointerClick target) => target == told && Rested >= Rest && Clock.Real - counted >= Insisting;

    /// With what it met, or with what it had clicked on before something came between.
    bool GoesOnWith(IPointerClick? target)
    {
        if (target?.Series is not { } series) return false;
        if (series.Equals(met?.Series)) return true;
        return series.Equals(known) && !IsEverywhere && Clock.Real - counted >= Input.Reading;
    }

    public bool Press(IPointerClick? target, Vector2 at)
    {
        bool hasRested = Rested >= Rest, hasMoved = IsElsewhere(at);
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
        if (isMeant && !isClick || IsElsewhere(at)) place = Nowhere;
    }
}
