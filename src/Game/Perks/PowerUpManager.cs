namespace Trovanites.Game;

/// Boosts that run for a while.
public sealed partial class PowerUpManager : MonoSingleton<PowerUpManager>
{
    public enum PowerUpType { GoldMonster, OrbSpeed }

    /// Each at the place of its type.
    PowerUp[] powerUps = [];

    public void Load()
    {
        var lengths = Content.PowerUps;
        powerUps = [Make<GoldMonsterPowerUp>(lengths.GoldMonster), Make<OrbSpeedPowerUp>(lengths.OrbSpeed)];
    }

    T Make<T>(float duration) where T : PowerUp, new()
    {
        var made = GameObject.Add<T>();
        made.Init(duration);
        return made;
    }

    public PowerUp GetPowerUp(PowerUpType type) => powerUps[(int)type];
    public void ActivatePowerUp(PowerUpType type) => GetPowerUp(type).Activate();
    public void DeactivatePowerUp(PowerUpType type) => GetPowerUp(type).Deactivate();
    /// Also of one that runs.
    public void UpdateDuration(PowerUpType type, float multiplier) => GetPowerUp(type).UpdateDuration(multiplier);
}
