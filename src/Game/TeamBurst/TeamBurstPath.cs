using WaveType = Trovanites.Game.GameManager.WaveType;

namespace Trovanites.Game;

/// How far a team burst comes. Each wave costs its health, and the burst takes the next one as long as it can pay.
sealed class TeamBurstPath
{
    const int MostWaves = 10000, MostShown = 5;

    readonly PlayerManager player = PlayerManager.Instance;
    readonly int normalWaves;

    /// The wave at which it stops. A boss comes after the last normal one.
    public int Stage { get; private set; }
    public int Wave { get; private set; }
    public WaveType Kind { get; private set; }
    public int WavesPassed { get; private set; }
    public bool IsJesterDefeated { get; private set; }
    /// Damage that the last wave gets.
    public BigFloat Rest { get; private set; }
    /// Of the passed waves that nobody gets to see.
    public BigFloat Gold { get; private set; }
    /// What comes after the wave on the screen. The burst stops at the last one and passes the others.
    public Queue<(int Stage, WaveType Kind)> Shown { get; } = [];
    public int StagesPassed => Stage - player.Stage;

    bool IsBossWave => Wave > normalWaves;
    bool IsJester => Kind == WaveType.Boss && player.IsJesterWave(Stage);

    /// `health`: of the wave on the screen.
    public TeamBurstPath(BigFloat damage, BigFloat health, WaveType kind)
    {
        normalWaves = player.TotalWaves;
        (Rest, Stage, Kind) = (damage, player.Stage, kind);
        Wave = kind is WaveType.Boss or WaveType.MiniBoss ? normalWaves + 1 : Math.Min(player.CurrentWave, normalWaves);
        while (Rest >= health && WavesPassed < MostWaves)
        {
            Rest -= health;
            if (WavesPassed >= MostShown) Gold += GoldOfWave();
            else
            {
                if (IsJester) IsJesterDefeated = true;
                // A jester comes only where he is at home.
                if (WavesPassed > 0) Shown.Enqueue((IsJester ? Stage : player.Stage, Kind));
            }
            if (kind != WaveType.Limbo) GoOn();
            WavesPassed++;
            health = FormulaCalculations.CalculateMonsterHealth(Stage, IsBossWave ? MonsterType.Boss : MonsterType.Normal);
        }
        StopAtJester();
        if (WavesPassed > 0) Shown.Enqueue((Stage, Kind));
    }

    BigFloat GoldOfWave() => GoldOf(Stage, IsBossWave ? MonsterType.Boss : MonstersManager.Instance.CheckIsGoldenMonsterWave() ? MonsterType.Golden : MonsterType.Normal);
    public static BigFloat GoldOf(int stage, MonsterType type) => FormulaCalculations.CalculateMonsterGold(stage, type, 1, GlobalStatManager.Instance);

    void GoOn()
    {
        if (IsBossWave)
        {
            Wave = 1;
            Stage += GameManager.Instance.GetStagesIncreased(Stage);
        }
        else Wave++;
        Kind = IsBossWave ? GameManager.BossKind(Stage) : WaveType.Normal;
    }

    /// He is never jumped over.
    void StopAtJester()
    {
        int stop = player.JesterStage;
        while (stop < player.Stage) stop += AreaManager.NEWAREA_STAGE_COUNT;
        if (IsJesterDefeated || Stage <= stop || !player.IsJesterWave(Stage)) return;
        (Stage, Wave, Kind) = (stop, normalWaves, WaveType.Normal);
        WavesPassed = normalWaves + (normalWaves + 1) * StagesPassed - player.CurrentWave;
    }
}
