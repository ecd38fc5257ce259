/*
 * Owns one boost of each type and hands them out by type. Load has to come first, because the
 * array is empty until then. A win from a slot machine goes through SetAmount and then ShowNotice,
 * and loading a save takes the same path before it corrects the time left. AttackHpBoost and
 * GoldBoost are the only ones written to the save; the others end with the game.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Boosts that run for a while. Those won from slot machines outlive the game's closing.
public sealed class PowerUpManager : MonoSingleton<PowerUpManager>, ILocalSaveDataHandler
{
    public enum PowerUpType { GoldMonster, OrbSpeed, MonsterGoldBoost, AttackHpBoost, GoldBoost }

    internal sealed class PowerUpLocalSaveData
    {
        /// <summary>
        /// Holds the moment of the end and not the seconds left, so the time goes on while the game
        /// is closed.
        /// </summary>
        public sealed record Running(PowerUpType index, float amount, DateTime expireTime);
        public List<Running> powerUps = [];
    }

    public const string SAVEKEY_LOCAL = "POWERUP";
    const float IconSize = 72;

    /// Each at the place of its type.
    PowerUp[] powerUps = [];

    public void Load()
    {
        var lengths = Content.PowerUps;
        // Has to follow the order of PowerUpType, whose number is the index: GoldBoost is 4 and
        // therefore the fifth.
        powerUps = [Make<GoldMonsterPowerUp>(lengths.GoldMonster), Make<OrbSpeedPowerUp>(lengths.OrbSpeed), Make<MonsterGoldBoostPowerUp>(lengths.MonsterGoldBoost),
            Make<AttackHpBoostPowerUp>(lengths.AttackHpBoost), Make<GoldBoostPowerUp>(lengths.GoldBoost)];
        // Comes after the array is filled, because loading a save reaches into it.
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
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

    /// Of an absence that is paid: their time goes by, as if the game had been closed.
    public void Pass(double seconds)
    {
        // Does no harm to a boost that isn't running: Deactivate returns at once, and Activate
        // sets the elapsed time back to 0.
        foreach (var boost in powerUps) boost.Pass((float)seconds);
    }

    /// Of `AttackHpBoost` and `GoldBoost`. The caller shows a notice of it: `ShowNotice`.
    public void SetAmount(PowerUpType type, float amount)
    {
        // The cast throws for the three types that don't grow.
        var boost = (GrowingPowerUp)GetPowerUp(type);
        // Has to happen before the amount changes, or the notice with the old amount would stay
        // beside the new one.
        if (boost.IsActive) UIManager.Instance.RemoveDisplayTextBySprite(boost.GetData().displayIcon);
        boost.Add(amount);
    }

    public DisplayTextWithTimer ShowNotice(PowerUpType type)
    {
        var boost = (GrowingPowerUp)GetPowerUp(type);
        var (text, icon) = boost.GetData();
        // Asks the boost itself each time, so the notice follows when its time is renewed or
        // lengthened. The 0 is needed for a boost that was stopped early and still has time left
        // on its own count.
        var notice = UIManager.Instance.ShowDisplayTextWithTimer(text, icon, () => boost.IsActive ? boost.DurationRemaining : 0);
        notice.UpdateIconSize(IconSize, IconSize);
        return notice;
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        var now = TimeManager.Instance.ServerUtcTime;
        var saved = new PowerUpLocalSaveData();
        foreach (var type in (PowerUpType[])[PowerUpType.AttackHpBoost, PowerUpType.GoldBoost])
            if (GetPowerUp(type) is GrowingPowerUp { IsActive: true } boost) saved.powerUps.Add(new(type, boost.Amount, now.AddSeconds(boost.DurationRemaining)));
        return WireJson.ToNode(saved);
    }

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        // LatestTime leans on LastLoginTime, which means something only once the player's local
        // record is loaded.
        var now = PlayerManager.Instance.LatestTime;
        foreach (var (type, amount, end) in saveDataObject.To<PowerUpLocalSaveData>()!.powerUps)
        {
            // The check of the type also keeps the cast in SetAmount from throwing.
            if (end <= now || type is not (PowerUpType.AttackHpBoost or PowerUpType.GoldBoost)) continue;
            SetAmount(type, amount);
            // Has to follow SetAmount, which grants the full time. With 600 seconds in full and 90
            // left until the end, the boost counts 510 as already gone.
            GetPowerUp(type).SetDuration((float)(end - now).TotalSeconds);
            ShowNotice(type);
        }
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
