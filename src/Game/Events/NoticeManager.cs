namespace Trovanites.Game;

/// When the player was last told of something, by the name of an event.
public sealed class NoticeManager : MonoSingleton<NoticeManager>
{
    const string CACHE_KEY = "CACHE_NOTICEME";

    sealed class NoticeData
    {
        public string noticeId = "";
        public DateTime shownDate;
    }

    sealed class NoticeManagerSaveData { public List<NoticeData> noticeList = []; }

    NoticeManagerSaveData notices = new();

    protected override void init()
    {
        base.init();
        if (SavedText.Read(SavedText.Get(CACHE_KEY)).To<NoticeManagerSaveData>() is { } saved) notices = saved;
    }

    /// Once a day with `isDaily`, otherwise once for each event. Of events that are over nobody is told.
    public bool ShouldNoticeBeShowned(string id, bool isFutureEvent, bool isDaily)
    {
        var until = DateTime.MaxValue;
        if (!isFutureEvent)
        {
            var now = TimeManager.Instance.ServerUtcTime;
            if (!Enum.TryParse(id, out EventCode code) || EventsManager.Instance.GetEvent(code) is not { } known || known.EndDate <= now || known.JoinDate == null && known.CloseDate <= now)
            {
                notices.noticeList.RemoveAll(n => n.noticeId == id);
                return false;
            }
            until = known.OpenDate;
        }
        var shown = notices.noticeList.Find(n => n.noticeId == id)?.shownDate ?? default;
        return shown == default || (isDaily ? (Clock.UtcNow - shown).Duration() >= TimeSpan.FromDays(1) : shown.Date < until);
    }

    public void SetNoticeShowned(string id)
    {
        notices.noticeList.RemoveAll(n => n.noticeId == id);
        notices.noticeList.Add(new() { noticeId = id, shownDate = Clock.UtcNow.Date });
        Preferences.SetText(CACHE_KEY, WireJson.ToText(notices));
    }
}
