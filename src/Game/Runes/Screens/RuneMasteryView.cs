/*
 * Shows the mastery as a bar with two rank labels above it, and slides the labels along when the
 * rank rises. Show brings everything in line with RunesManager, and Preview lengthens only the
 * paler bar. For a rise, ShowFull comes first, while the old rank is still held here, and then
 * SlideOn takes over the new one. Calling Show in between would take the new rank early, and the
 * slide would no longer start from the old one.
 */
namespace Trovanites.Game;

/// How far the next mastery rank is, and which stars this one and the next one bring.
public sealed class RuneMasteryView : Component
{
    const float FirstX = -225, LabelStep = 500, LabelY = 46, BarY = -34, BarWidth = 840, SlideTime = 0.4f, NextAlpha = 0.4f;

    /// <summary>
    /// The paler increaseBar lies under progressBar, so only what it has beyond progressBar is
    /// seen.
    /// </summary>
    ProgressBar increaseBar = null!, progressBar = null!;
    Text expText = null!;
    Image arrow = null!;
    /// This rank, the next one, and one that comes into view when the rank rises.
    Holder[] holders = [];
    /// Kept until the rise has been shown.
    int rank;

    readonly record struct Holder(RectTransform Place, CanvasGroup Look, Text Level, Text Stars)
    {
        public void Tell(int rank) => (Level.Value, Stars.Value) = (LevelText(rank), StarsText(rank));
    }

    static RunesManager Runes => RunesManager.Instance;

    public static string LevelText(int rank) => Language.Format("UI_MASTERY_LEVEL", "game", rank);
    public static string StarsText(int from, int to) => $"{Util.InsertSprite(Util.SpriteType.Star)}{from} - {Util.InsertSprite(Util.SpriteType.Star)}{to}";
    public static string StarsText(int rank) => StarsText(rank, RunesManager.MaxStarAt(rank));

    /// <summary>
    /// The cast keeps the fraction: 30 of 120 gives 0.25. A step of 0 means that no rank follows,
    /// and the bar is full. Nothing is capped here, so a preview of 150 of 120 gives 1.25.
    /// </summary>
    static float Share(int exp, int needed) => needed > 0 ? (float)exp / needed : 1;

    /// None comes after the last rank.
    bool HasNext => RunesManager.GetMasteryExpReq(rank) > 0;
    float NextLook => HasNext ? NextAlpha : 0;

    public void Show()
    {
        rank = Runes.RuneMastery;
        ShowLabels();
        ShowProgress(Runes.RuneMasteryExpInRank);
    }

    /// While the rise is still to be shown.
    public void ShowFull() => ShowProgress(RunesManager.GetMasteryExpReq(rank));

    /// <summary>
    /// Measures against the rank held here, so `exp` must be counted from the start of that same
    /// rank. Both bars get one value, which also ends a preview.
    /// </summary>
    void ShowProgress(int exp)
    {
        int needed = RunesManager.GetMasteryExpReq(rank);
        expText.Value = HasNext ? $"{exp} / {needed}" : Language.Get("UI_MAX", "game");
        increaseBar.Value = progressBar.Value = Share(exp, needed);
    }

    /// What a fuse would add.
    public void Preview(int exp) => increaseBar.Value = Share(Runes.RuneMasteryExpInRank + exp, RunesManager.GetMasteryExpReq(rank));

    void ShowLabels()
    {
        for (int i = 0; i < holders.Length; i++)
        {
            // Puts the holders at -225, 275 and 775, which also undoes the shift of an earlier
            // slide.
            holders[i].Place.SetAnchoredPositionX(FirstX + i * LabelStep);
            holders[i].Tell(rank + i);
            holders[i].Look.Alpha = i switch { 0 => 1, 1 => NextLook, _ => 0 };
        }
        arrow.SetAlpha(HasNext ? 1 : 0);
    }

    /// The rank has risen, perhaps by several at once.
    public void SlideOn()
    {
        // From here on HasNext and NextLook speak of the new rank, so this must come before the
        // fades are set up.
        rank = Runes.RuneMastery;
        // Holder 0 keeps the old rank while it fades out. After a rise from 2 to 5, holder 1 says
        // 5 and holder 2 says 6.
        for (int i = 1; i < holders.Length; i++) holders[i].Tell(rank + i - 1);
        ShowProgress(Runes.RuneMasteryExpInRank);
        var slide = Tweens.Sequence().Unscaled().Id(this);
        for (int i = 0; i < holders.Length; i++)
        {
            // Each goes one step to the left: -225 to -725, 275 to -225, 775 to 275.
            slide.Insert(0, holders[i].Place.AnchorXTo(FirstX + (i - 1) * LabelStep, SlideTime));
            slide.Insert(0, holders[i].Look.FadeTo(i switch { 0 => 0, 1 => 1, _ => NextLook }, SlideTime));
        }
        // The arrow is gone while the labels pass and is back at 0.4, just as the slide ends. Show
        // then returns the holders to their own places with the same ranks in view, so the change
        // isn't seen and the next slide can start.
        slide.Insert(0, arrow.FadeTo(0, 0.1f)).Insert(0.3f, arrow.FadeTo(HasNext ? 1 : 0, 0.1f)).OnComplete(Show);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static RuneMasteryView Build(Transform parent, float x, float y)
    {
        var root = parent.Group("Mastery", x, y, BarWidth, 150);
        var view = root.GameObject.Add<RuneMasteryView>();
        view.holders = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            var place = root.Group("Rank", 0, LabelY, 420, 70);
            return new Holder(place, place.GameObject.Add<CanvasGroup>(), place.Label("", 0, 18, TextKind.Words, width: 300),
                place.Label("", 0, -20, TextKind.Words, Palette.Gold, width: 300));
        })];
        view.arrow = root.Picture("kit/arrow", FirstX + LabelStep / 2, LabelY, 60, 60);
        view.increaseBar = root.Bar(0, BarY, BarWidth);
        view.increaseBar.bar.Color = Color.White.WithAlpha(0.45f);
        view.progressBar = view.increaseBar.Over();
        view.expText = view.progressBar.Transform.Label("", 0, 0, TextKind.Number, width: BarWidth - 60);
        return view;
    }
}
