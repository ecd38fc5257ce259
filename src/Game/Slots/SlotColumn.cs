/*
 * Moves a strip of pooled symbols downwards and reuses those that drop out below. Build sets the
 * rect that Init hands to the pool, so it must come first. StartSpin refills the strip and starts
 * the fall, and OnUpdate recycles one symbol for each row that yPos says has passed. A countdown
 * decides which new symbol is the result, so travel, row count and countdown must agree.
 */
namespace Trovanites.Game;

/// One reel: a strip that runs down behind the machine's window. What leaves it below comes back above.
public sealed class SlotColumn : Component
{
    public const float REWARD_SIZE_Y = 160;
    const int PoolSize = 30, StripLength = 10, WindowRows = 3, Middle = 1;
    /// The reel falls into its notch.
    const float Notch = 16, NotchTime = 0.25f;

    /// <summary>
    /// Split by the enum's numeric order: a new type joins one set or the other by its value
    /// against EventCurrency.
    /// </summary>
    static readonly SlotType[] EventFillers = [.. Enum.GetValues<SlotType>().Where(static t => t >= SlotType.EventCurrency)],
        Fillers = [.. Enum.GetValues<SlotType>().Where(static t => t < SlotType.EventCurrency)];

    readonly List<SlotReward> rewardList = [];
    GameObjectPool<SlotReward> rewardPool = null!;
    RectTransform thisRect = null!;
    SlotType slotType = SlotType.Empty;
    int totalCount;
    float yPos;

    /// Seconds until it rests, and the rows that pass meanwhile.
    public float spinTime = 1;
    /// <summary>
    /// Needs at least 12: the countdown starts at totalDisplay - StripLength, and Recycle places
    /// the result when it stands at 2.
    /// </summary>
    public int totalDisplay = 30;
    public bool isEvent;

    /// Symbols still come and go.
    public bool IsMoving { get; private set; }
    public bool IsSpinning { get; private set; }

    SlotType Filler => Any(isEvent ? EventFillers : Fillers);
    static SlotType Any(SlotType[] types) => types[EffectRandom.Range(0, types.Length)];
    /// The server's symbol once the reel rests.
    public RectTransform GetRewardRect => rewardList[^2].Rectangle;

    public void Init()
    {
        rewardPool = new(SlotReward.Template, PoolSize, thisRect);
        FillStrip();
        for (int i = 0; i < StripLength; i++)
        {
            bool isSeen = i < WindowRows;
            rewardList[i].Assign(isSeen ? Filler : SlotType.AllBuff, !isSeen, isEvent);
        }
    }

    void FillStrip()
    {
        for (int i = 0; i < StripLength; i++)
        {
            var symbol = rewardPool.GetObject();
            symbol.Init((i - Middle) * REWARD_SIZE_Y);
            rewardList.Add(symbol);
        }
    }

    public void ResetColumn()
    {
        foreach (var symbol in rewardList) Return(symbol);
        rewardList.Clear();
    }

    void Return(SlotReward symbol)
    {
        symbol.GameObject.SetActive(false);
        rewardPool.ReturnObject(symbol);
    }

    public void StartSpin(SlotType type)
    {
        // The old fall or the notch's punch would go on driving the same rect against the new
        // fall.
        Tweens.Kill(this);
        ResetColumn();
        FillStrip();
        (slotType, totalCount, yPos) = (type, totalDisplay - StripLength, -REWARD_SIZE_Y);
        IsMoving = IsSpinning = true;
        thisRect.SetAnchoredPositionY(0);
        // With 30 rows the strip falls 27 of them, 4320 units. Symbol 28, counted from 0, starts
        // at 27 * 160 and so ends at 0, the middle row.
        thisRect.AnchorYTo((WindowRows - totalDisplay) * REWARD_SIZE_Y, spinTime).Ease(Ease.OutQuad).Unscaled().Id(this).OnComplete(Rest);
    }

    void Rest()
    {
        IsSpinning = false;
        thisRect.PunchPosition(new(0, -Notch, 0), NotchTime, 8, 0.4f).Unscaled().Id(this);
    }

    /// At once, for somebody in a hurry.
    public void Stop()
    {
        // Completing puts the strip at its end and runs Rest; the next OnUpdate then recycles the
        // remaining rows in one go.
        if (IsSpinning) Tweens.Complete(this);
    }

    /// In the middle row, without a spin.
    public void SpecialAssign(SlotType type) => rewardList[Middle].Assign(type, false);

    protected override void OnUpdate()
    {
        // After a long frame several have left.
        while (IsMoving && yPos >= thisRect.AnchoredPosition.Y) Recycle();
    }

    void Recycle()
    {
        yPos -= REWARD_SIZE_Y;
        Return(rewardList[0]);
        rewardList.RemoveAt(0);
        // With 30 rows the 21st to leave finds nothing more to add. Nine symbols stay, enough for
        // the last six rows of the fall.
        if (totalCount < 1)
        {
            IsMoving = false;
            return;
        }
        var symbol = rewardPool.GetObject();
        symbol.Init(rewardList[^1].Rectangle.AnchoredPosition.Y + REWARD_SIZE_Y);
        rewardList.Add(symbol);
        // Counts 4 and 3 come in below the result and 1 above it, which leaves the result last but
        // one, where GetRewardRect looks.
        symbol.Assign(totalCount switch
        {
            2 => slotType,
            < 5 => Filler,
            _ => SlotType.AllBuff,
        }, totalCount >= 5);
        totalCount--;
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static SlotColumn Build(Transform parent, float x, float spinTime, int totalDisplay, bool isEvent)
    {
        var strip = parent.Group("Reel", x, 0, REWARD_SIZE_Y, REWARD_SIZE_Y);
        var column = strip.GameObject.Add<SlotColumn>();
        (column.thisRect, column.spinTime, column.totalDisplay, column.isEvent) = (strip, spinTime, totalDisplay, isEvent);
        return column;
    }
}
