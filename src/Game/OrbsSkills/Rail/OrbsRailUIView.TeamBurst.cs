/*
 * Keeps the team burst's charge and gives it as a share of the full 350.
 */
namespace Trovanites.Game;

partial class OrbsRailUIView
{
    public const int MAX_TEAM_BURST_CHARGE = 350;

    Transform teamBurstBar = null!;

    public int TeamBurstCharge { get; set; }
    /// <summary>
    /// The cast comes before the division, which in whole numbers would give 0 for 175 instead of
    /// 0.5.
    /// </summary>
    public float TeamBurstPercent => (float)TeamBurstCharge / MAX_TEAM_BURST_CHARGE;
    public Transform TeamBurstBarTransform => teamBurstBar;

    public void AddTeamBurstCharge(int charge) { }
    public void AddTeamBurstChargeWithEffect(int charge) { }
    public void CheckTeamBurstAvailable(bool isUnlockTutorial) { }
    public void SetTeamBurst(int value) => TeamBurstCharge = value;
}
