/*
 * One row on the road's screen. AssignData colours it from the highest stage and from whether its
 * reward was set aside, and a waiting reward gets a button that claims through MilestoneManager.
 * Both animations carry the node as their id, so starting one ends the other, and destroying the
 * node ends either.
 */
namespace Trovanites.Game;

/// One milestone of the road.
public sealed class MilestoneNode : Component
{
    static readonly Color Reached = Color.Hex("#4A3C89"), Next = Color.Hex("#6B57B8"), Ahead = Color.Hex("#2A2052"), Waiting = Color.Hex("#3F8F4A");

    Image ground = null!, picture = null!, white = null!;
    GameObject tick = null!;
    Text stage = null!, next = null!, name = null!, kind = null!;
    ImageButton claimButton = null!;
    MilestonePopUp road = null!;
    bool isNotClaim;

    public int Index { get; private set; }

    public void AssignData(MilestonePopUp popUp, int index, bool toClaim)
    {
        (road, Index, isNotClaim) = (popUp, index, toClaim);
        var data = MilestoneManager.Datas[index];
        int highest = MilestoneManager.Instance.HighestStage;
        // With milestones at 10, 20 and 30 and a highest stage of 12, the first is reached, the
        // second is next because the one before it is reached, and the third lies ahead. Index 0
        // has none before it and must not look.
        bool isReached = highest >= data.Stage, isNext = !isReached && (index == 0 || highest >= MilestoneManager.Datas[index - 1].Stage);
        picture.Sprite = MilestoneShow.PictureOf(data);
        picture.ShowFound(!data.IsHero || isReached);
        stage.Value = Language.Format("UI_STAGEX", "game", data.Stage);
        name.Value = data.IsHero && !isReached ? "???" : data.Name;
        kind.Value = data.Type;
        // Waiting is asked first, because a reward set aside belongs to a stage already reached.
        ground.Color = toClaim ? Waiting : isReached ? Reached : isNext ? Next : Ahead;
        name.Color = isReached || isNext ? Color.White : Palette.Soft;
        tick.SetActive(isReached && !toClaim);
        next.GameObject.SetActive(isNext);
        claimButton.GameObject.SetActive(toClaim);
    }

    public Sequence PunchTarget()
    {
        Tweens.Kill(this);
        // A stopped breath leaves the node at whatever size it had, so it is reset before the
        // punch. The sequence returned lasts 0.45 seconds.
        Transform.LocalScale = Vector3.One;
        return Tweens.Sequence().Unscaled().Id(this).Interval(0.15f).Append(Transform.ScaleTo(1.08f, 0.15f).Ease(Ease.InSine)).Append(Transform.ScaleTo(1, 0.15f).Ease(Ease.InSine));
    }

    /// What waits to be claimed breathes.
    public void ClaimAnimation()
    {
        if (!isNotClaim) return;
        // The loop has no end, so a second call would otherwise lay another over it. One breath
        // takes two seconds, with size and white glow together.
        Tweens.Kill(this);
        Tweens.Sequence().Unscaled().Id(this).Loops(-1).Append(Transform.ScaleTo(1.03f, 1).Ease(Ease.InSine))
            .Join(white.FadeTo(0.25f, 1)).Append(Transform.ScaleTo(1, 1).Ease(Ease.InSine)).Join(white.FadeTo(0, 1));
    }

    void ClaimMilestone()
    {
        // Cleared while the answer is awaited, so ClaimAnimation cannot start meanwhile. A refusal
        // sets it again, and success closes the whole road.
        isNotClaim = false;
        this.Ask<MilestoneData>(done => MilestoneManager.Instance.ClaimRewardByIndex(Index, done), _ => road.CloseThePop(), _ => isNotClaim = true);
    }

    /// <summary>
    /// Endless tweens would otherwise outlive the node they change.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);

    public static MilestoneNode Build(Transform parent, float x, float y)
    {
        var ground = parent.Plate(Ahead, x, y, 760, 210);
        // Hung from the top centre of its parent, so y is measured from the upper edge.
        ground.Rectangle.Anchor(0.5f, 1);
        var node = ground.GameObject.Add<MilestoneNode>();
        var at = ground.Transform;
        node.ground = ground;
        node.picture = at.Place(-280, 0, 150, 150);
        node.stage = at.Label("", -170, 58, TextKind.Label, Palette.Gold, TextAlign.Left, 300);
        node.name = at.Label("", -170, 5, TextKind.Name, align: TextAlign.Left, width: 510);
        node.kind = at.Label("", -170, -52, TextKind.Note, align: TextAlign.Left, width: 330);
        node.tick = at.Picture("kit/checkbox-on", 320, 58, 56, 56).GameObject;
        node.next = at.Label(Language.Get("UI_NEXT", "game"), 345, 58, TextKind.Label, Palette.Gold, TextAlign.Right, 150);
        // As large as the row and invisible until ClaimAnimation fades it to a quarter.
        node.white = at.Plate(Color.White.WithAlpha(0), 0, 0, 760, 210);
        node.claimButton = at.TextButton(Language.Get("UI_CLAIM", "game"), 240, -45, 240, 96).WayOut();
        node.claimButton.OnClick += node.ClaimMilestone;
        return node;
    }
}
