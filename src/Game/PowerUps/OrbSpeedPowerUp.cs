/*
 * Speeds up the orbs and lets their rail glow for as long as it runs.
 */
namespace Trovanites.Game;

/// Orbs come three times as fast.
public sealed class OrbSpeedPowerUp : PowerUp
{
    const int Glow = 0;
    /// <summary>
    /// Three times as fast means a third of the wait: 1 - 0.667 = 0.333.
    /// </summary>
    readonly StatModifier speedIncrease = new(StatModifier.Type.OrbSpawnSpeedIncrease, 0.667f);

    protected override void Begin()
    {
        GlobalStatManager.Instance.ApplyStat(speedIncrease);
        OrbsRailUIView.Instance.ToggleGlowEffect(true, Glow);
    }

    protected override void End()
    {
        GlobalStatManager.Instance.RemoveStat(speedIncrease);
        OrbsRailUIView.Instance.ToggleGlowEffect(false, Glow);
    }
}
