/*
 * Opens the road at its lower end and scrolls to the milestone that matters now: the first to
 * claim or not yet reached. ReadyThePop picks it and starts the scroll, and OnScrollComplete then
 * plays the claim animations once. After that it listens to the player's scrolling and offers a
 * button back, which runs the same ScrollToTarget again.
 */
namespace Trovanites.Game;

/// The whole road, first milestone at the bottom.
public sealed partial class MilestonePopUp : PopUp
{
    const float SCROLL_MIN = 0.05f, scrollSpeed = 0.35f;
    const int None = -1;

    internal readonly List<MilestoneNode> nodes = [];
    internal ScrollRect scroll = null!;
    ImageButton topScrollBtn = null!, btmScrollBtn = null!;
    int targetDataIndex = None;
    float currentScrollPos;
    bool isInitialize;

    protected override void OnStart()
    {
        base.OnStart();
        topScrollBtn.OnClick += ScrollToTarget;
        btmScrollBtn.OnClick += ScrollToTarget;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_MILESTONE;
        var manager = MilestoneManager.Instance;
        // Runs downwards so that the lowest fitting index is written last and wins. With stages
        // 10, 20, 30, highest stage 20 and milestone 0 unclaimed, the target goes from 2 to 0.
        for (int i = nodes.Count - 1; i >= 0; i--)
        {
            bool toClaim = manager.NotClaim.Contains(i);
            nodes[i].AssignData(this, i, toClaim);
            if (toClaim || manager.HighestStage < MilestoneManager.Datas[i].Stage) targetDataIndex = i;
        }
        scroll.NormalizedPosition = 0;
        isInitialize = true;
        ScrollToTarget();
    }

    void ScrollToTarget()
    {
        // The listener is off during the automatic scroll, or the movement itself would bring up
        // the buttons. OnScrollComplete puts it back.
        scroll.OnValueChanged -= OnScrollValueChanged;
        topScrollBtn.GameObject.SetActive(false);
        btmScrollBtn.GameObject.SetActive(false);
        scroll.ScrollTo(targetDataIndex == None ? 1 : PlaceOf(targetDataIndex), scrollSpeed).Ease(Ease.InSine).Unscaled().Id(this).OnComplete(OnScrollComplete);
    }

    /// Where it stands in the middle.
    float PlaceOf(int node)
    {
        float view = scroll.Viewport.Size.Y, below = Padding + (node + 0.5f) * NodeStep - view / 2;
        // The share of the scrollable way that lies below the view. With a content of 2620 and a
        // view of 1120, node 3 gives (60 + 875 - 560) / 1500 = 0.25; nodes near the ends are
        // clamped, as they can't reach the middle.
        return Math.Clamp(below / (scroll.Content.Size.Y - view), 0, 1);
    }

    void OnScrollComplete()
    {
        currentScrollPos = scroll.NormalizedPosition;
        scroll.OnValueChanged += OnScrollValueChanged;
        // Set only by ReadyThePop, so a return by button doesn't repeat the animations.
        if (!isInitialize) return;
        isInitialize = false;
        if (targetDataIndex != None) nodes[targetDataIndex].PunchTarget().OnComplete(() => { foreach (var node in nodes) node.ClaimAnimation(); });
    }

    /// Buttons lead back to the point of interest.
    void OnScrollValueChanged(float position)
    {
        float way = position - currentScrollPos;
        if (MathF.Abs(way) <= SCROLL_MIN) return;
        // A negative way means that the player went down, so the target lies above. Inside
        // SCROLL_MIN nothing is changed, and a button already shown stays.
        topScrollBtn.GameObject.SetActive(way < 0);
        btmScrollBtn.GameObject.SetActive(way > 0);
    }
}
