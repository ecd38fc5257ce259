/*
 * Builds a button of the reward tree from its pictures and labels, and joins buttons into the
 * tree. Build makes the parts, Colour gives them the season's colours, and LeadTo sets the links
 * and dots that the other half of the class reads. LeadTo measures anchored positions, so both
 * buttons must already stand in their places. Colour partly just stores its values, so it has to
 * run before UpdateUI paints with them.
 */
namespace Trovanites.Game;

partial class SeasonalEventRewardButton
{
    public const float StepX = 200, StepY = 200;
    const float Size = 146, IconSize = 92;
    const int Dots = 4;

    Image background = null!, glow = null!, costBackground = null!;
    SeasonalRewardIcon icon = null!;
    Text costText = null!;
    GameObject unlockImage = null!;
    /// <summary>
    /// Empty rather than null, so that UpdatePath has nothing to do on a side without a next
    /// button.
    /// </summary>
    Image[] leftDots = [], rightDots = [];
    FloatEffect notification = null!;
    ParticleSystem burst = null!;
    Color linkedGround = Color.White, lockedDot = Palette.Ink;

    public static SeasonalEventRewardButton Build(Transform parent, int id, float x, float y)
    {
        var button = parent.Button<SeasonalEventRewardButton>("kit/round-light", x, y, Size, Size);
        button.Id = id;
        button.background = button.GameObject.Get<Image>()!;
        button.glow = button.Transform.Glow("effects/glow", 0, 0, Size * 1.9f, Size * 1.9f);
        button.icon = SeasonalRewardIcon.Build(button.Transform, 0, 8, IconSize);
        button.costBackground = button.Transform.Picture("kit/plate", 0, -68, 118, 50);
        button.costText = button.costBackground.Transform.Label("", 0, 1, TextKind.Label, Color.White, width: 106);
        button.unlockImage = button.Transform.Picture("events/check", 50, -50).GameObject;
        button.notification = button.Transform.BobbingBadge(54, 54, out _);
        button.burst = button.Transform.Effect("reward-flash");
        return button;
    }

    /// Ties it to the one at its upper left or upper right, by a path of dots behind both.
    public void LeadTo(SeasonalEventRewardButton next, RectTransform paths)
    {
        Image[] dots = [.. Enumerable.Range(1, Dots).Select(i =>
        {
            // With four dots the fractions are 3/9, 4/9, 5/9 and 6/9, so the dots fill the middle
            // third and stay clear of both buttons. The `f` keeps the division from being one of
            // whole numbers, which would give 0.
            var place = Vector2.Lerp(Rectangle.AnchoredPosition, next.Rectangle.AnchoredPosition, (i + 2) / (Dots + 5f));
            return paths.Picture("events/dot", place.X, place.Y);
        })];
        // The links are crossed: a button at X 0 that leads to one at -200 gets it as LeftNext and
        // becomes its RightPrevious. Equal X counts as right. Each side holds one link and one set
        // of dots, so a second call for the same side replaces the first.
        if (next.Rectangle.AnchoredPosition.X < Rectangle.AnchoredPosition.X) (LeftNext, next.RightPrevious, leftDots) = (next, this, dots);
        else (RightNext, next.LeftPrevious, rightDots) = (next, this, dots);
    }

    /// <summary>
    /// The plate and the glow change at once, the ground and the dots at the next UpdateUI.
    /// </summary>
    public void Colour(PickUpPopUpSetting season)
    {
        (linkedGround, lockedDot) = (Color.Hex(season.RewardCostPlateColor), Color.Hex(season.RewardPathDotUnlinkColor));
        costBackground.Color = linkedGround;
        glow.Color = Color.Hex(season.FinalRwardStarEffectColor).WithAlpha(0.35f);
    }
}
