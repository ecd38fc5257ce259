namespace Trovanites.Game;

/// The layer above battle, menus and pop-ups: dimming with an opening, a box with words, pointers.
partial class TutorialManager
{
    const float BoxOpens = 0.25f, BoxWaits = 1, ReadingTime = 2 * BoxOpens + BoxWaits, BoxWidth = 1500, BoxHeight = 240, BoxLine = 10, UsualY = -400, TextX = 96;
    const float HoleTime = 0.2f, Rim = 6, FingerLower = 0.32f, FingerInside = 36, HandHeight = 100, HandWidth = 80;
    const string TapTarget = "Tutorial", NoTarget = "Untagged";

    static readonly Vector2 MASK_SIZE = new(4500, 4500);

    ImageButton overlay = null!;
    HoleShade shade = null!;
    RectTransform overlayMask = null!, overlayMaskButton = null!, infoBox = null!, bottomAnchor = null!;
    internal RectTransform clickIndicator = null!;
    Text infoTxt = null!;
    GameObject loadingTxtBox = null!, playTxtBox = null!;
    /// Takes the touch of whoever comes back, before he has looked.
    GameObject veil = null!;
    Image loadingImgTxtBox = null!;
    FloatEffect arrowIndicator = null!;
    Action? afterTap;
    Transform? pointedAt;
    Vector3 pointedPlace;
    float pointedAside;

    /// The next tap anywhere goes on with this step.
    void OnTap(Action next) => afterTap = next;

    public bool HoldsTaps => overlay.GameObject.ActiveInHierarchy || comicOverlay.ActiveSelf;

    /// Where a lesson waits for a tap.
    public Vector3? AsksForTapAt => comicNextButton.GameObject.ActiveInHierarchy ? comicNextButton.Transform.Position
        : !overlay.GameObject.ActiveInHierarchy || !overlay.IsEnabled ? null
        : clickIndicator.GameObject.ActiveSelf ? clickIndicator.Position : afterTap != null ? infoBox.Position : null;

    void Overlay_OnClick()
    {
        if (afterTap is not { } next) return;
        afterTap = null;
        AudioManager.Instance.PlayAudio(AudioItem.UI_SELECT);
        next.Raise();
    }

    /// `isTapOnTarget`: the player taps what the opening shows; otherwise anywhere, when the box has waited.
    void Say(string key, bool isTapOnTarget = false, float y = UsualY, bool? showsWait = null)
    {
        bool wait = showsWait ?? !isTapOnTarget;
        Tweens.Kill(infoBox);
        infoTxt.Value = UIManager.GetParsedTutorialString("TUTORIAL_INFO_" + key, "tutorial");
        infoTxt.GameObject.SetActive(false);
        overlayMaskButton.GameObject.SetActive(isTapOnTarget);
        playTxtBox.SetActive(false);
        loadingTxtBox.SetActive(false);
        overlay.IsEnabled = false;
        loadingImgTxtBox.FillAmount = 0;
        infoBox.GameObject.SetActive(true);
        infoBox.AnchoredPosition = new(0, y);
        infoBox.SizeDelta = new(0, BoxLine);
        Tweens.Sequence().Unscaled().Id(infoBox).Append(infoBox.SizeTo(new(BoxWidth, BoxLine), BoxOpens)).Append(infoBox.SizeTo(new(BoxWidth, BoxHeight), BoxOpens)).Call(() =>
        {
            infoTxt.GameObject.SetActive(true);
            loadingTxtBox.SetActive(wait);
        }).Append(loadingImgTxtBox.FillTo(1, BoxWaits)).Call(() =>
        {
            loadingTxtBox.SetActive(false);
            playTxtBox.SetActive(wait);
            overlay.IsEnabled = true;
        });
    }

    void HideInfo() => infoBox.GameObject.SetActive(false);

    /// All dark at zero, nothing dark at `MASK_SIZE`.
    void ShowHole(Vector2 size)
    {
        Tweens.Kill(overlayMask);
        overlay.GameObject.SetActive(true);
        overlayMask.GameObject.SetActive(true);
        overlayMask.SizeDelta = size;
        overlayMaskButton.SizeDelta = size;
    }

    void HideHole()
    {
        Tweens.Kill(overlayMask);
        overlayMask.GameObject.SetActive(false);
        overlayMaskButton.GameObject.SetActive(false);
        overlay.GameObject.SetActive(false);
    }

    static Vector3 MiddleOf(Transform target) => target is RectTransform rectangle ? target.ToWorld(new(rectangle.Rect.Center, 0)) : target.Position;

    /// The dark closes in on the target from beyond the screen's edges. What marks it stays whole.
    void SetOverlayMask(Transform target, Vector2 maskSize, Vector2 offset = default)
    {
        var hole = Rect.Around(MiddleOf(target).ToXY() + offset, maskSize);
        foreach (var badge in BadgesIn(hole.Grown(Rim), target)) hole = hole.Join(badge.Rectangle.Rect.In(badge.Transform.World).Grown(2 * Rim));
        CloseHole(new(hole.Center, 0), hole.Size);
    }

    /// Some hang on the target, others beside it.
    static IEnumerable<Image> BadgesIn(Rect place, Transform target)
    {
        List<Image> pictures = [];
        (target.GameObject.GetInParents<PopUp>()?.GameObject ?? target.Root.GameObject).GetInChildren(pictures);
        return pictures.Where(p => p.Sprite is { } sprite && sprite.Name.StartsWith("kit/badge-") && p.GameObject.ActiveInHierarchy && place.Contains(p.Transform.Position.ToXY()));
    }

    /// Its rim stays on the screen.
    void CloseHole(Vector3 place, Vector2 maskSize)
    {
        var corner = Vector3.Abs(Camera.Canvas.ScreenToWorld(Screen.Size)) - new Vector3(Rim, Rim, 0);
        Vector3 half = new(maskSize / 2, 0), low = Vector3.Max(place - half, -corner), high = Vector3.Min(place + half, corner);
        (place, maskSize) = ((low + high) / 2, new(high.X - low.X, high.Y - low.Y));
        ShowHole(MASK_SIZE);
        overlayMask.Position = place;
        overlayMask.SizeTo(maskSize, HoleTime).Unscaled().Id(overlayMask);
        overlayMaskButton.Position = place;
        overlayMaskButton.SizeDelta = maskSize;
    }

    protected override void OnUpdate()
    {
        WelcomePlayerBack();
        FollowReader();
        FollowTarget();
    }

    /// What is pointed at may slide meanwhile.
    void FollowTarget()
    {
        if (pointedAt == null || !clickIndicator.GameObject.ActiveSelf) return;
        // Tapped: its spark flies on, and then the lesson ends.
        if (!pointedAt.GameObject.ActiveSelf && pointedAt.GameObject.Get<Orb>() != null)
        {
            clickIndicator.GameObject.SetActive(false);
            ShowHole(MASK_SIZE);
            return;
        }
        var way = MiddleOf(pointedAt) - pointedPlace;
        if (way == Vector3.Zero) return;
        overlayMask.Position += way;
        overlayMaskButton.Position += way;
        PlaceHand(pointedAt);
    }

    void PointAt(Transform target, float aside = 0)
    {
        (pointedAt, pointedAside) = (target, aside);
        PlaceHand(target);
        clickIndicator.GameObject.SetActive(true);
    }

    /// At the target's lower part, on a tall card below its price: what it says stays readable. At the screen's lower edge the hand comes from above, at the right one from the left.
    void PlaceHand(Transform target)
    {
        pointedPlace = MiddleOf(target);
        float height = target is RectTransform rectangle ? rectangle.Size.Y : 0;
        float lower = -MathF.Max(height * FingerLower, height / 2 - FingerInside);
        var corner = Camera.Canvas.ScreenToWorld(Screen.Size);
        bool isFromAbove = pointedPlace.Y + lower < HandHeight - corner.Y, isFromLeft = pointedPlace.X + pointedAside > corner.X - HandWidth;
        clickIndicator.Position = pointedPlace + new Vector3(pointedAside, isFromAbove ? -lower : lower, 0);
        clickIndicator.LocalEuler = new(0, 0, isFromAbove ? 180 : isFromLeft ? -90 : 0);
    }

    /// From above; from below with a negative distance.
    void ArrowAt(Vector3 place, float distance) => ArrowAt(place, new Vector3(0, distance, 0), distance > 0 ? 180 : 0);
    /// From the right; from the left with a negative distance.
    void ArrowBeside(Vector3 place, float distance) => ArrowAt(place, new Vector3(distance, 0, 0), distance > 0 ? 90 : -90);

    void ArrowAt(Vector3 place, Vector3 aside, float turn)
    {
        arrowIndicator.StopEffect();
        arrowIndicator.Transform.LocalEuler = new(0, 0, turn);
        arrowIndicator.Transform.Position = place + aside;
        arrowIndicator.GetInitialPosition();
        arrowIndicator.SetOffset(Vector3.Normalize(aside) * 20);
        arrowIndicator.GameObject.SetActive(true);
        arrowIndicator.PlayEffect();
    }

    void HideArrow() => arrowIndicator.GameObject.SetActive(false);

    static void Tag(Component target, bool isTapTarget) => target.GameObject.Tag = isTapTarget ? TapTarget : NoTarget;
}
