namespace Trovanites.Game;

public sealed partial class FairyManager : MonoSingleton<FairyManager>
{
    /// The trader of the running event may come, and is there.
    public bool IsEventTraderActive { get; private set; }
    public bool EventTraderObjIsActive => false;

    public void SpawnFairies(int count) { }
    public void Load() { }
    public void SetEventTraderActive(bool on) => IsEventTraderActive = on;
}
