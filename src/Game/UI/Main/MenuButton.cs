/*
 * Holds a tab's three states: open, locked and notified. SetMenuButton flips the first and
 * animates it, ToggleLock sets the second, and UpdateNotification joins the wish for a badge with
 * the lock. Build must have set the parts before any of these is called.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// A tab on the panel's upper edge. It stands out while its screen is open.
public sealed partial class MenuButton : AlertImageButton
{
    const float Height = 80, Grown = 118, Settled = 88, StepTime = 0.1f;

    public MenuType menuType;
    public string shortKey = "";
    GameObject indicator = null!, lockBackground = null!;
    RectTransform menuButtonMainRect = null!;
    Image ground = null!;
    RectTransform icon = null!;
    public FloatEffect notification = null!;
    Text redNotificationText = null!;
    Vector3 initIndicatorPos;
    bool isOpen, isNotified;

    public event Action? OnNotificationUpdated;

    public bool IsLock { get; private set; }
    public string Name => Language.Get(shortKey, "game");

    /// The first stage with this tab. After a prestige all are open.
    public static int OpensAt(MenuType type) => type switch
    {
        MenuType.Perk => MilestoneManager.StageOf(RewardType.PerkGold),
        MenuType.Artifact => MilestoneManager.StageOf(RewardType.TutorialArcana),
        MenuType.Pet => MilestoneManager.StageOf(RewardType.TutorialWisp),
        MenuType.Shop => MilestoneManager.StageOf(RewardType.Shop),
        _ => 0,
    };

    protected override void OnStart()
    {
        base.OnStart();
        initIndicatorPos = indicator.Transform.LocalPosition;
        // The tab may have been opened before its start; then its look must stay.
        if (isOpen) return;
        indicator.SetActive(false);
        menuButtonMainRect.SetHeight(Height);
    }

    /// Behind a lock it waits.
    public void UpdateNotification(bool showNotification)
    {
        // The wish is kept even behind a lock, so ToggleLock can show the badge later.
        isNotified = showNotification;
        bool isShown = isNotified && !IsLock;
        // Without a change the badge isn't restarted, and the event is raised only when it
        // appears.
        if (isShown == notification.IsPlaying) return;
        notification.Toggle(isShown);
        if (isShown) OnNotificationUpdated.Raise();
    }

    /// <summary>
    /// 0 gives "!", 3 gives "3".
    /// </summary>
    public void SetRedNotificationText(int number) => redNotificationText.Value = number < 1 ? "!" : number.ToString();

    /// Out, or back in line.
    public void SetMenuButton()
    {
        // Finishes a running change first, so its closing callback can't hide the indicator after
        // the tab has opened again.
        Tweens.Complete(this);
        // This flips the state, so calls must come in pairs: a second one closes what the first
        // opened.
        isOpen = !isOpen;
        ground.Sprite = Art.Sprite(isOpen ? "kit/tab-open" : "kit/tab");
        var sequence = Tweens.Sequence().Unscaled().Id(this);
        if (isOpen)
        {
            // Shoots up to 118, shows the indicator there, then settles at 88, in 0.2 s together.
            sequence.Append(GrowTo(Grown)).Call(() => indicator.SetActive(true)).Append(GrowTo(Settled));
            return;
        }
        sequence.Append(indicator.Transform.LocalMoveYTo(menuButtonMainRect.LocalPosition.Y, StepTime)).Join(GrowTo(Height)).Call(() =>
        {
            indicator.SetActive(false);
            // Put back while hidden, since opening only switches the indicator on and doesn't
            // place it.
            indicator.Transform.LocalPosition = initIndicatorPos;
        });
    }

    Tween GrowTo(float height) => Tweens.Make(menuButtonMainRect, static r => r.Size.Y, static (r, v) => r.SetHeight(v), height, StepTime);

    public void ToggleLock(bool on)
    {
        IsLock = on;
        isEnabled = !on;
        lockBackground.SetActive(on);
        // Runs after IsLock is set, as it reads it: locking hides the badge and unlocking brings
        // back one that waited.
        UpdateNotification(isNotified);
    }

    /// Something landed in it.
    public void BounceIcon() => icon.Bounce();
}
