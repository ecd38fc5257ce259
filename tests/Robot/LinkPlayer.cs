using Trovanites.Engine;

namespace Trovanites.Robot;

/// Has come through a gift link, and finds more of them now and then. In the end they are all used up, or somebody has made one up.
sealed class LinkPlayer(HeadlessHost host) : IPlayerHabit
{
    const double Every = 300;
    double next;
    int found;

    public void Step(double now)
    {
        if (now < next) return;
        next = now + Every;
        var codes = CurrentGame.Content.Server.Grants.GiftCodes;
        host.Links.Enqueue($"trovanites://gift/{codes[found++ % codes.Length].Code}" + (found % 5 == 0 ? "/../x" : ""));
    }
}
