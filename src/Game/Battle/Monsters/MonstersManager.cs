/*
 * Holds the state of the present wave and passes the events of its monsters on to the rest of the
 * game. Take enters a monster in the lists and attaches the handlers; Release undoes this for a
 * death and for a removal alike, but leaves the monster in `monsters` until the next wave clears
 * it. A death is announced through OnMonsterDeath and, with the last one, OnAllMonstersDead, while
 * RemoveMonster takes a monster away without either. The saved monster type outlives a removal, so
 * a restarted boss wave can bring the same kind back.
 */
namespace Trovanites.Game;

/// The monsters' side: chooses and spawns the waves, and relays what happens to their monsters.
public sealed partial class MonstersManager : MonoSingleton<MonstersManager>, ITargetProvider
{
    const int GOLDEN_MONSTER_UNLOCK_STAGE = 7, BEGINNER_WAVE = 1, BEGINNER_WAVE2 = 2, BEGINNER_WAVE3 = 5;

    /// <summary>
    /// monstersAlive is the part of `monsters` still fighting; stunnedOnce holds those of them
    /// whose first stun was already reported.
    /// </summary>
    readonly List<Monster> monsters = [], monstersAlive = [], stunnedOnce = [];
    EnemyUIView[] enemyUIViews = [];
    EnemyUIView? bossUIView;
    MonsterType saveMonsterType;

    /// The whole wave, dead ones included.
    public IReadOnlyList<Monster> Monsters => monsters;
    /// Of any kind. He comes alone.
    public Monster? Boss => monsters is [{ IsBossLevel: true } boss, ..] ? boss : null;
    public int MonsterCount => monstersAlive.Count;
    public BigFloat CurrentWaveTotalGold { get; private set; }
    public MonsterTimer? BossTimer { get; private set; }
    /// A wave is being replaced by another.
    public bool PlayTransition { get; private set; }
    public bool ForceDisableAttack { get; private set; }

    /// Who stands in a boss wave that isn't over; `Normal` without one.
    public MonsterType SaveMonsterType
    {
        get => saveMonsterType;
        set
        {
            if (saveMonsterType == value) return;
            // Writes both copies, so that the player's saved value follows the fight.
            saveMonsterType = PlayerManager.Instance.SavedMonsterType = value;
        }
    }

    /// Null: a boss was left.
    public event Action<Monster?>? OnAllMonstersDead;
    public event Action<Monster>? OnMonsterDeath, OnSpecialMonsterSpawned;
    public event Action? OnBossTimerExpired, OnWaveSpawned;
    public event Action<Character>? OnMonsterStunned;
    /// With the hero who did it.
    public event Action<Character, Hero>? OnMonsterDeathByHero, OnMonsterDebuffed;

    public void Load() { }
    /// <summary>
    /// Sets the field alone, without writing back to PlayerManager as the property does.
    /// </summary>
    public void SetSaveMonster(MonsterType type) => saveMonsterType = type;
    public void ToggleDisableAttack(bool on) => ForceDisableAttack = on;

    /// The cards that stand for the battle while the menu is open.
    public void SetViews(EnemyUIView[] views, EnemyUIView boss) => (enemyUIViews, bossUIView) = (views, boss);

    public void TogglePauseAnimation(bool on)
    {
        foreach (var monster in monstersAlive) monster.TogglePauseAnimation(on);
    }

    /// <summary>
    /// Null when no card shows this monster, which also covers the time before SetViews, when the
    /// array is empty.
    /// </summary>
    EnemyUIView? CardOf(Monster monster) => bossUIView?.Enemy == monster ? bossUIView : Array.Find(enemyUIViews, v => v.Enemy == monster);

    void Take(Monster monster)
    {
        monster.OnDeath += Monster_OnDeath;
        monster.OnStunned += Monster_OnStunned;
        // Still there when the monster fell by nobody's hand.
        monster.OnDeathByAttacker -= Monster_OnDeathByAttacker;
        monster.OnDeathByAttacker += Monster_OnDeathByAttacker;
        monster.OnDebuffed += Monster_OnDebuffed;
        monsters.Add(monster);
        monstersAlive.Add(monster);
    }

    void Release(Monster monster)
    {
        monster.OnDeath -= Monster_OnDeath;
        monster.OnStunned -= Monster_OnStunned;
        monster.OnDebuffed -= Monster_OnDebuffed;
        // Pooled monsters come back in later waves, and their first stun there has to count as
        // new.
        stunnedOnce.Remove(monster);
        monstersAlive.Remove(monster);
        // A pause ends only for the living.
        monster.TogglePauseAnimation(false);
    }

    void Monster_OnDeath(Character character)
    {
        var monster = (Monster)character;
        // Comes first, so that listeners of OnMonsterDeath already find the monster gone from
        // monstersAlive. OnDeathByAttacker stays attached, so the kill can still be credited if
        // that event follows.
        Release(monster);
        OnMonsterDeath.Raise(monster);
        // Reset before OnAllMonstersDead, whose listeners may ask for the next wave: ChooseWave
        // would otherwise bring the beaten kind again.
        if (saveMonsterType != MonsterType.Normal && saveMonsterType == monster.Type) SaveMonsterType = MonsterType.Normal;
        if (monstersAlive.Count == 0) OnAllMonstersDead.Raise(monster);
    }

    void Monster_OnStunned(Character monster)
    {
        if (stunnedOnce.Contains((Monster)monster)) return;
        stunnedOnce.Add((Monster)monster);
        OnMonsterStunned.Raise(monster);
    }

    void Monster_OnDeathByAttacker(Character monster, Character attacker)
    {
        // Detaches itself here, as Release doesn't do it.
        monster.OnDeathByAttacker -= Monster_OnDeathByAttacker;
        if (attacker is Hero hero && hero.Exists()) OnMonsterDeathByHero.Raise(monster, hero);
    }

    void Monster_OnDebuffed(Character monster, Character source)
    {
        if (source is Hero hero && hero.Exists()) OnMonsterDebuffed.Raise(monster, hero);
    }

    /// Without a death.
    public void RemoveMonster(Monster monster)
    {
        // OnMonsterDeath isn't raised and SaveMonsterType isn't touched.
        Release(monster);
        monster.OnDeathByAttacker -= Monster_OnDeathByAttacker;
        CardOf(monster)?.Leave();
        monster.Deactivate();
    }

    void RemoveAll()
    {
        // A wave still waiting for its area must not appear after the ground was cleared.
        waitingSpawn?.Stop();
        // Runs backwards because RemoveMonster takes the entry out of this same list.
        for (int i = monstersAlive.Count - 1; i >= 0; i--) RemoveMonster(monstersAlive[i]);
    }

    public void RestartBossWave(int stage, GameManager.WaveType waveType)
    {
        // SpawnNewWave clears the ground too, but not when it returns early for a pause or a load;
        // here the old wave goes in either case.
        RemoveAll();
        SpawnNewWave(stage, waveType, true);
    }

    public void LeaveBossWave()
    {
        RemoveAll();
        OnAllMonstersDead.Raise(null);
    }

    /// Golden monsters take the place of the present wave.
    public void EnterSparkMonsterWaves()
    {
        if (monstersAlive.Count == 0 || monstersAlive[0].Type == MonsterType.Golden) return;
        // Stands through the removal and the spawn, so that code run by them can tell a change of
        // waves from an ordinary end. The new wave is picked by ChooseWave like any other.
        PlayTransition = true;
        RemoveAll();
        SpawnNewWave(PlayerManager.Instance.Stage, GameManager.Instance.CurrentWaveType, true);
        PlayTransition = false;
    }

    public void PrestigeReset()
    {
        // RemoveMonster shortens the list by its first entry each time, which ends the loop.
        while (monstersAlive.Count > 0)
        {
            var monster = monstersAlive[0];
            monster.GameObject.SetActive(false);
            RemoveMonster(monster);
        }
        SaveMonsterType = MonsterType.Normal;
    }
}
