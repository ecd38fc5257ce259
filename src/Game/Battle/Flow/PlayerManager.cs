namespace Trovanites.Game;


public partial class PlayerManager : MonoSingleton<PlayerManager>
{
    public int MaxStage { get; private set; } = 1;
    public bool IsPreregistrationRewardClaimed { get; private set; }
    /// `DateTime.MinValue` before the first save.
    public DateTime LastLoginTime { get; private set; }
    public BigFloat GetCurrentStageMonsterGold() => BigFloat.ZERO;
}
