namespace Trovanites.Game;

/// The whole road, first milestone at the bottom.
public sealed partial class MilestonePopUp : PopUp
{
    const float SCROLL_MIN = 0.05f, scrollSpeed = 0.35f;
    const int None = -1;

    readonly List<MilestoneNode> nodes = [];
    ScrollRect scroll = null!;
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
        scroll.OnValueChanged -= OnScrollValueChanged;
        topScrollBtn.GameObject.SetActive(false);
        btmScrollBtn.GameObject.SetActive(false);
        float target = targetDataIndex == None ? 1 : Math.Max(targetDataIndex - 1, 0) / (float)nodes.Count;
        scroll.ScrollTo(target, scrollSpeed).Ease(Ease.InSine).Unscaled().Id(this).OnComplete(OnScrollComplete);
    }

    void OnScrollComplete()
    {
        currentScrollPos = scroll.NormalizedPosition;
        scroll.OnValueChanged += OnScrollValueChanged;
        if (!isInitialize) return;
        isInitialize = false;
        if (targetDataIndex != None) nodes[targetDataIndex].PunchTarget().OnComplete(() => { foreach (var node in nodes) node.ClaimAnimation(); });
    }

    /// Buttons lead back to the point of interest.
    void OnScrollValueChanged(float position)
    {
        float way = position - currentScrollPos;
        if (MathF.Abs(way) <= SCROLL_MIN) return;
        topScrollBtn.GameObject.SetActive(way < 0);
        btmScrollBtn.GameObject.SetActive(way > 0);
    }
}
