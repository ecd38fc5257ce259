/*
 * Alternates between pressing and releasing the pointer, at most one of them per step, with random
 * waits between. The place in pressedAt carries a press over to a later step and decides the
 * branch, while next holds the earliest time for what follows.
 */
namespace Trovanites.Robot;

/// Reads nothing and taps everywhere, also through lessons and windows.
sealed class CarelessPlayer(RandomSource chance) : IPlayerHabit
{
    const float Quickest = 0.1f, Slowest = 1;
    double next;
    Vector2? pressedAt;

    readonly List<GameObject> hits = [];

    /// Mostly something that looks like a button.
    Vector2 FindPlace()
    {
        // Tries up to ten random points and stops at the first with a BaseButton among its hits or
        // their parents. If none has one, the tenth is used.
        Vector2 place = default;
        for (int i = 0; i < 10 && (i == 0 || !hits.Exists(static h => h.GetInParents<BaseButton>() != null)); i++)
        {
            place = new(chance.Range(0f, Screen.Size.X), chance.Range(0f, Screen.Size.Y));
            hits.Clear();
            Input.HitAll(place, hits);
        }
        return place;
    }

    public void Step(double now)
    {
        var hand = GameEngine.Current.InputSink;
        if (pressedAt is { } place)
        {
            // After a short tap next equals the time of the press, so the following step releases
            // it. A long hold stays down for a second.
            if (now < next) return;
            pressedAt = null;
            // A finger that moved meanwhile drags.
            if (chance.Value < 0.1f) hand.PointerMoved(place += new Vector2(0, chance.Range(-400f, 400f)));
            hand.PointerReleased(place);
            next = now + chance.Range(Quickest, Slowest);
        }
        else if (now < next) return;
        else if (chance.Value < 0.05f)
        {
            hand.KeyPressed(Key.Escape);
            hand.KeyReleased(Key.Escape);
            next = now + Quickest;
        }
        else
        {
            pressedAt = FindPlace();
            hand.PointerPressed(pressedAt.Value);
            // Now and then he holds on.
            next = now + (chance.Value < 0.1f ? Slowest : 0);
        }
    }
}
