/*
 * Lays out the milestone road as a tall scroll list whose origin is its upper edge, so y runs
 * negative downwards and milestone 0 sits at the lower end. Build makes the list, then the
 * darkness, the progress bar, one node per milestone and two arrow buttons. The three helpers
 * share the measure of one node per NodeStep, and Next and Reached turn the highest stage into
 * that measure.
 */
namespace Trovanites.Game;

partial class MilestonePopUp
{
    const float NodeStep = 250, Padding = 60, BarX = -380, TrackWidth = 60, BarWidth = 40, DarkWidth = 1500, DarkBeyond = 900;

    /// The first that isn't reached yet.
    static int Next => MilestoneManager.Datas.Count(static d => d.Stage <= MilestoneManager.Instance.HighestStage);
    static bool IsAllReached => Next == MilestoneManager.Datas.Length;

    public static MilestonePopUp Build() => PopUpFrame.Large<MilestonePopUp>(Language.Get("UI_MILESTONES", "game"), static pop =>
    {
        var datas = MilestoneManager.Datas;
        float height = 1500 + PopUpFrame.ContentY - PopUpFrame.Margin;
        pop.scroll = pop.Panel.ScrollList(0, PopUpFrame.ContentY, 968, height, out var content);
        float length = 2 * Padding + NodeStep * datas.Length;
        content.SetHeight(length);
        if (!IsAllReached) AddDarkness(content);
        AddBar(content, length);
        // Built in the order of Datas, since ReadyThePop pairs nodes[i] with milestone i. Node 0
        // has its centre 60 + 125 = 185 above the lower end.
        for (int i = 0; i < datas.Length; i++) pop.nodes.Add(MilestoneNode.Build(content, 70, -length + Padding + (i + 0.5f) * NodeStep));
        pop.topScrollBtn = WayBack(pop.Panel, PopUpFrame.ContentY - 70, 90);
        pop.btmScrollBtn = WayBack(pop.Panel, PopUpFrame.ContentY - height + 70, -90);
    });

    static ImageButton WayBack(Transform panel, float y, float turn)
    {
        var button = panel.IconButton("kit/arrow", 390, y, 96);
        button.Transform.Child(0).LocalEuler = new(0, 0, turn);
        return button;
    }

    /// Behind all that comes after the next milestone, also where the list is pulled beyond its end.
    static void AddDarkness(Transform content)
    {
        // The lower edge falls on the upper border of the next milestone's slot. With 10
        // milestones and Next 3 the height is 900 + 60 + 1500 = 2460, so it reaches from 900 above
        // the list down to -1560, while node 3 has its centre at -1685.
        float height = DarkBeyond + Padding + NodeStep * (MilestoneManager.Datas.Length - 1 - Next);
        content.Surface(Palette.Ink.WithAlpha(0.6f), 0, DarkBeyond - height / 2, DarkWidth, height);
    }

    /// Filled up to the highest stage, with a plate that tells it.
    static void AddBar(RectTransform content, float length)
    {
        float top = length - 2 * Padding, filled = Reached() * NodeStep;
        content.Plate(Palette.Ink, BarX, -Padding - top / 2, TrackWidth, top);
        // The centre moves up by half the filling, which keeps the lower end on that of the track.
        var bar = content.Plate(Palette.Gold, BarX, -length + Padding + filled / 2, BarWidth, MathF.Max(filled, BarWidth));
        if (IsAllReached) return;
        var plate = bar.Transform.Plate(Palette.Raised, 0, filled / 2, 110, 62);
        plate.Transform.Label(PlayerManager.Instance.MaxStage.ToString(), 0, 0, TextKind.Words, Palette.Gold, width: 100);
    }

    /// In nodes, counted from the lower end.
    static float Reached()
    {
        var datas = MilestoneManager.Datas;
        int stage = MilestoneManager.Instance.HighestStage, next = Next;
        if (next == datas.Length) return next;
        int before = next == 0 ? 0 : datas[next - 1].Stage;
        // Node centres lie at half steps, hence the 0.5. With stages 10, 20, 40 and a highest
        // stage of 25 it gives 2 - 0.5 + 5 / 20 = 1.75 nodes. Before the first milestone the sum
        // can be negative, as at stage 3 of 10, and becomes 0.
        return MathF.Max(0, next - 0.5f + (stage - before) / (float)(datas[next].Stage - before));
    }
}
