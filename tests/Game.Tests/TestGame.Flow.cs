namespace Trovanites.Game.Tests;

partial class TestGame
{
    public static GameManager Flow => GameManager.Instance;
    public static PlayerManager Player => PlayerManager.Instance;
    public static MonstersManager Enemies => MonstersManager.Instance;

    /// The whole game from its loading scene on. Without a folder the player has reached `stage` in his run.
    public static TestGame Started(int stage = 1, int prestige = 0, string? folder = null)
    {
        var game = new TestGame(folder);
        GameStart.Begin();
        game.RunUntil(() => GameManager.isInstanceReady && Flow.CurrentGameScene == GameManager.GameScene.Battle);
        if (Player.Stage > 0) return game;
        game.Clear();
        game.RunUntil(() => Enemies.MonsterCount > 0);
        game.Run(5);
        if (stage > 1) Player.IncreaseStages(stage - Player.Stage, 0, 0, true);
        Player.Prestige = prestige;
        return game;
    }

    /// Everything that lives dies by the first hero's hand.
    public void Clear()
    {
        RunUntil(() => Enemies.MonsterCount > 0);
        foreach (var monster in Enemies.GetAllTargets(false)) monster.ReceiveDamage(Heroes.Heroes[0], Character.AttackType.Normal, monster.CurrentHealth * 1000);
    }

    /// Clears waves until one of this kind has come.
    public void PlayTo(GameManager.WaveType kind)
    {
        for (int i = 0; Flow.CurrentWaveType != kind; i++)
        {
            Assert.True(i < 30, "It never came");
            Clear();
        }
        RunUntil(() => Enemies.MonsterCount > 0);
    }
}
