namespace Trovanites.Game;

/// When the player was last told of something, by the name of an event.
public sealed class NoticeManager : MonoSingleton<NoticeManager>
{
    const string CACHE_KEY = "CACHE_NOTICEME";

    public sealed class NoticeData
    {
        public string noticeId = "";
        /// `default` for one that was never shown.
        public DateTime shownDate;
    }

    sealed class NoticeManagerSaveData { public List<NoticeData> noticeList = []; }

    NoticeManagerSaveData notices = new();

    protected override void init()
    {
        base.init();
        if (SavedText.Read(SavedText.Get(CACHE_KEY)).To<NoticeManagerSaveData>() is not { } saved) return;
        foreach (var notice in saved.noticeList) AddNotice(notice);
    }

    public NoticeData? GetNoticeByID(string id) => notices.noticeList.Find(n => n.noticeId == id);
    public void AddNotice(string id) => AddNotice(new NoticeData { noticeId = id });

    /// At most one for each id.
    public void AddNotice(NoticeData notice)
    {
        if (GetNoticeByID(notice.noticeId) == null) notices.noticeList.Add(notice);
    }

    public void RemoveNotice(string id) => notices.noticeList.RemoveAll(n => n.noticeId == id);

    /// Once a day with `isDaily`, otherwise once for each event. Of events that are over nobody is told.
    public bool ShouldNoticeBeShowned(string id, bool isFutureEvent, bool isDaily)
    {
        var until = DateTime.MaxValue;
        if (!isFutureEvent)
        {
            var now = TimeManager.Instance.ServerUtcTime;
            if (!Enum.TryParse(id, out EventCode code) || EventsManager.Instance.GetEvent(code) is not { } known || known.EndDate <= now || known.JoinDate == null && known.CloseDate <= now)
            {
                RemoveNotice(id);
                return false;
            }
            until = known.OpenDate;
        }
        AddNotice(id);
        var shown = GetNoticeByID(id)!.shownDate;
        return shown == default || (isDaily ? (Clock.UtcNow - shown).Duration() >= TimeSpan.FromDays(1) : shown.Date < until);
    }

    public void SetNoticeShowned(string id)
    {
        if (GetNoticeByID(id) is not { } notice) return;
        notice.shownDate = Clock.UtcNow.Date;
        Preferences.SetText(CACHE_KEY, WireJson.ToText(notices));
    }
}
