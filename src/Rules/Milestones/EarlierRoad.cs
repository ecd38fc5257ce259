using System.Collections.Immutable;

namespace Trovanites.Rules;

/// Earlier builds knew milestones by their places, in the game's saves and in the server's records. These were the stages there, whatever the road is now.
public static class EarlierRoad
{
    /// From this stage on one followed after each `Step`.
    const int Regular = 600, Step = 50;

    static readonly ImmutableArray<int> Stages =
    [
        2, 5, 8, 10, 12, 15, 17, 22, 25, 30, 35, 40, 50, 55, 60, 62, 68, 72, 82, 98, 118, 145, 150, 160,
        170, 180, 195, 210, 225, 240, 260, 290, 320, 330, 345, 360, 380, 400, 420, 440, 460, 480, 500, 520, 540, 560, 580,
    ];

    /// 0 before the first.
    public static int StageAt(int place) => place < Stages.Length ? Stages.ElementAtOrDefault(place) : Regular + Step * (place - Stages.Length);
}
