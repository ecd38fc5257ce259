namespace Trovanites.Game;

/// A running quest.
public sealed class Mission(MissionData data, int progress = 0)
{
    public MissionData AssignedData => data;
    /// May pass the target.
    public int Progress { get; private set; } = progress;
    /// Nobody has seen it yet.
    public bool IsNew { get; set; }
    public bool Completed => Progress >= data.Count;
    public string Desc => data.GetDesc(HeroesManager.Instance.GetHeroDataByHeroId(data.HeroId)?.HeroSettings.NameNonCaps);

    public event Action? OnProgressUpdated, OnCompleted;

    /// `heroId`: who did it, or -1.
    public void IncreaseProgress(MissionType type, int count, int heroId)
    {
        if (type != data.MissionType || data.HeroId >= 0 && data.HeroId != heroId || Completed) return;
        Progress += count;
        OnProgressUpdated.Raise();
        if (Completed) OnCompleted.Raise();
    }
}
