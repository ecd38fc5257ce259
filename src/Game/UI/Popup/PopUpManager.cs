namespace Trovanites.Game;

/// The one way to open a pop-up: at once, or when those before it are gone.
public sealed partial class PopUpManager : MonoSingleton<PopUpManager>
{
    /// A hand that taps on orbs goes on for long. In the end it wants through.
    const double LongestTapping = 6;

    /// The shown ones, front first, and those that wait, next first.
    readonly List<PopUp> popList = [], popQueue = [];
    /// They still slide away; what follows them is to come.
    internal List<PopUp> Closing { get; } = [];
    /// The dark ground of the last one that closed, while it lies there.
    internal Image? LeavingShade { get; set; }

    public Transform popupParent = null!;
    AlertMessageEffect alertMessage = null!;
    EventJoinedEffect eventJoinedEffect = null!;

    /// Something is shown, opening, closing or waiting.
    public bool popUpRunning { get; set; }
    public bool IsPopRunning() => popUpRunning;

    public event Action<PopUp>? OnAnyPopUpOpen, OnAnyPopUpRemoved;
    public event Action<bool>? OnAllPopUpClosed;

    /// At once, over whatever stands there.
    public static PopUp Show(PopupWindowType type) => Instance.OpenPop(type, PopInsertType.IMMEDIATE);
    public static PopUp<T> Show<T>(PopupWindowType type, T popUpData) => Instance.OpenPop(type, popUpData, PopInsertType.IMMEDIATE);

    public PopUp OpenPop(PopupWindowType type, PopInsertType insertType = PopInsertType.QUEUE) => OpenPop(type, null, insertType);
    public PopUp OpenPop(PopupWindowType type, Transform? parent, PopInsertType insertType) => OpenPop(GetPopUp(type.ToString()), insertType, parent);
    public PopUp<T> OpenPop<T>(PopupWindowType type, T popUpData, PopInsertType insertType = PopInsertType.QUEUE) => OpenPop(type, popUpData, null, insertType);

    public PopUp<T> OpenPop<T>(PopupWindowType type, T popUpData, Transform? parent, PopInsertType insertType)
    {
        var made = GetPopUp(type.ToString());
        if (made is not PopUp<T> typed)
        {
            made.GameObject.Destroy();
            throw new InvalidOperationException($"The pop-up {type} takes no {typeof(T).Name}");
        }
        typed.SetData(popUpData);
        return (PopUp<T>)OpenPop(typed, insertType, parent);
    }

    /// What is shown or waits already isn't told twice: the answer is the one that tells it.
    public PopUp OpenPop(PopUp popObj, PopInsertType insertType, Transform? parent)
    {
        popObj.Transform.SetParent(parent ?? popupParent, keepWorld: false);
        popObj.Rectangle.Fill();
        popObj.Transform.SetAsLast();
        popObj.ReadyThePop();
        if (popUpRunning && insertType != PopInsertType.IMMEDIATE)
        {
            if (popList.Concat(popQueue).FirstOrDefault(popObj.TellsTheSameAs) is { } first)
            {
                popObj.GameObject.Destroy();
                return first;
            }
            popObj.Queue();
            popQueue.Insert(insertType == PopInsertType.QUEUE ? popQueue.Count : 0, popObj);
            return popObj;
        }
        // What hangs in a higher layer stays in front.
        int front = parent != null ? 0 : popList.FindIndex(p => p.Transform.Parent == popupParent);
        popList.Insert(insertType == PopInsertType.IMMEDIATE && front >= 0 ? front : popList.Count, popObj);
        Open(popObj);
        return popObj;
    }

    static bool IsOnOrbs => Input.LastPressed.Exists() && Input.LastPressed.GetInParents<OrbsRailUIView>() != null;

    /// What stands there now takes no tap before the hand has rested.
    public static void AwaitRest() => Input.AwaitRest(LongestTapping, isToBeRead: true);

    void Open(PopUp popObj)
    {
        if (IsOnOrbs) AwaitRest();
        else if (!Input.IsClicking) Input.AwaitRest(Input.Reading);
        popObj.OpenThePop();
        popUpRunning = true;
        OnAnyPopUpOpen.Raise(popObj);
    }

    public static string PathOf(PopupWindowType type) => "popups/" + type;
    public static bool IsKnown(PopupWindowType type) => Templates.Has(PathOf(type));

    /// Throws when there is no such window; nothing is listed then.
    public PopUp GetPopUp(string popUpName)
    {
        var made = ReturnInstantiateObjectFromPath("popups/" + popUpName);
        made.GameObject.Name = popUpName;
        return made;
    }

    public PopUp ReturnInstantiateObjectFromPath(string path) =>
        Templates.Find<PopUp>(path)?.Create() ?? throw new InvalidOperationException($"There is no pop-up at {path}");

    public bool HasPopStack(bool includeQueue = false) => popList.Count > 0 || includeQueue && popQueue.Count > 0;
    public bool HasFullScreenPop => popList.Exists(static p => p.Size == PopUp.SizeType.FullScreen);
    public bool HasAnyPopAppear() => popList.Exists(static p => p.GameObject.ActiveSelf);
    public PopUp? GetFirstPopUp(bool includeQueue = false) => popList.FirstOrDefault() ?? popQueue.FirstOrDefault();
    public PopUp GetLastPopUp() => popList[^1];

    public void CloseFirstPopUp()
    {
        if (popList.Count > 0 && popList[0].GameObject.ActiveSelf) popList[0].OnBackPressed();
    }

    /// What waits is dropped unseen. What the closings open closes too, but what those open stays: a window that always comes back would never let this end.
    public void TerminateAllPop()
    {
        foreach (var waiting in popQueue) waiting.GameObject.Destroy();
        popQueue.Clear();
        for (int round = 0; round < 2; round++)
            foreach (var open in popList.Concat(Closing).ToArray()) if (popList.Contains(open) || Closing.Contains(open)) open.CloseThePopImmediately();
    }

    public void RemovePopFromList(PopUp _thePop)
    {
        if (popList.Remove(_thePop)) OnAnyPopUpRemoved.Raise(_thePop);
    }

    /// Whoever waits leaves the screen to what still flies over it.
    public void DelayNext(float seconds)
    {
        if (popQueue.Count > 0) popQueue[0].delayOpenDuration = MathF.Max(popQueue[0].delayOpenDuration, seconds);
    }

    public void CheckNextPop()
    {
        popList.RemoveAll(static p => !p.Exists());
        foreach (var late in popQueue) if (late.Exists() && !late.IsStillDue) late.GameObject.Destroy();
        popQueue.RemoveAll(static p => !p.Exists());
        popUpRunning = popList.Count > 0 || popQueue.Count > 0;
        if (popList.Count > 0) return;
        if (popQueue.Count == 0)
        {
            OnAllPopUpClosed.Raise(true);
            return;
        }
        var next = popQueue[0];
        popQueue.RemoveAt(0);
        popList.Insert(0, next);
        OpenAfter(next.delayOpenDuration, next);
    }

    /// Once a question of the system is answered: the shades of both would leave the screen nearly black. The player may have been away for long by then.
    void OpenAfter(float delay, PopUp next)
    {
        if (delay > 0 || PluginAgent.Instance.HasDialog) Tweens.AfterReal(delay, () => OpenAfter(0, next)).Id(next);
        else if (next.IsStillDue) Open(next);
        else
        {
            next.GameObject.Destroy();
            CheckNextPop();
        }
    }

    /// `key`: in the game's own texts.
    public static void Alert(string key) => Instance.PlayAlertMessage(new(Language.Get(key, "game")));
    public void PlayAlertMessage(AlertMessageEffect.Data data) => alertMessage.PlayEffect(data, null, null);
    public void PlayEventJoinedEffect(EventJoinedEffect.Data data) => eventJoinedEffect.PlayEffect(data, null, null);
}
