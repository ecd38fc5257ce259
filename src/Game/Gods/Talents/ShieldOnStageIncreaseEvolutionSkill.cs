/*
 * Shields the living heroes at each stage update, for as long as the talent is on.
 */
namespace Trovanites.Game;

/// A new stage begins behind shields.
public sealed class ShieldOnStageIncreaseEvolutionSkill : GodEvolutionSkill
{
    internal float amount = 0.15f;

    protected override void TurnOn() => PlayerManager.Instance.OnStageUpdated += PlayerManager_OnStageUpdated;
    protected override void TurnOff() => PlayerManager.Instance.OnStageUpdated -= PlayerManager_OnStageUpdated;

    /// <summary>
    /// The shield has no giver, hence null; heroes who are not alive go without.
    /// </summary>
    void PlayerManager_OnStageUpdated()
    {
        foreach (var hero in AliveHeroes) hero.ReceiveShield(null, amount);
    }
}
