namespace Trovanites.Game;

/// A long list shown with few items: those that scroll out of view come back with new data at the other end.
public sealed class ScrollViewListPooling : Component
{
    public ScrollRect scrollRect = null!;
    public RectTransform content = null!;
    public float itemHeight = 100, itemSpacing, topPadding, bottomPadding;
    /// Items kept beyond the visible ones.
    public int bufferSize = 1;

    readonly List<RectTransform> items = [];
    Action<RectTransform, int>? setupItemFunction;

    public int ListViewDataCount { get; private set; }
    /// The data shown by the first item; the items show it and what follows.
    public int dataHead { get; private set; }
    float Step => itemHeight + itemSpacing;
    public int TargetVisibleItemCount => Math.Max((int)MathF.Ceiling(scrollRect.Viewport.Size.Y / Step), 0);
    public int AmountToInstantiate => TargetVisibleItemCount + bufferSize;
    public int TopItemOutOfView => (int)MathF.Ceiling((content.AnchoredPosition.Y - topPadding) / Step);

    /// As many as `AmountToInstantiate`, children of `content`.
    public void AddItem(RectTransform item)
    {
        item.Anchor(0.5f, 1).Pivot = new(0.5f, 1);
        items.Add(item);
    }

    protected override void OnStart() => scrollRect.OnValueChanged += OnScrolled;

    public void SetListViewData(int dataListCount, Action<RectTransform, int> setupFunction)
    {
        (ListViewDataCount, setupItemFunction) = (dataListCount, setupFunction);
        content.SetHeight(topPadding + MathF.Max(0, Step * dataListCount - itemSpacing) + bottomPadding);
        dataHead = Head;
        for (int i = 0; i < items.Count; i++) Fill(dataHead + i);
    }

    int Head => Math.Clamp(TopItemOutOfView - bufferSize, 0, Math.Max(0, ListViewDataCount - items.Count));

    void OnScrolled(float position) => UpdateContentBuffer();

    public void UpdateContentBuffer()
    {
        int old = dataHead, head = dataHead = Head;
        for (int i = head; i < head + items.Count; i++) if (i < old || i >= old + items.Count) Fill(i);
    }

    void Fill(int data)
    {
        var item = items[data % items.Count];
        item.GameObject.SetActive(data < ListViewDataCount);
        if (data >= ListViewDataCount) return;
        item.AnchoredPosition = new(item.AnchoredPosition.X, -topPadding - Step * data);
        setupItemFunction!(item, data);
    }
}
