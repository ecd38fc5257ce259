/*
 * Plays ultimates through whole battles and checks what they leave behind: the hero's state, the
 * spirit that his PersonaController moves, the speed of the clock, and the shots and sounds. A
 * test starts a game, calls UltimateAttack directly, lets time run with Run or RunUntil, and may
 * let the hero fall or pause him on the way. Clock.Scale is shared by the whole battle, so an
 * ultimate that slows it must also give it back.
 */
namespace Trovanites.Game.Tests;

public sealed class UltimateEndTests
{
    /// <summary>
    /// Gives the hero a companion, so that his fall leaves somebody in the team. It is the dog, or
    /// the cat when the hero is the dog himself.
    /// </summary>
    static TestGame InCompany(int hero) => TestGame.WithTeam(hero, hero == TestGame.Dog ? TestGame.Cat : TestGame.Dog);

    /// Whenever the hero falls, or never: the ultimate ends, time runs on, and he charges anew.
    [Theory]
    [InlineData(0.1)]
    [InlineData(1)]
    [InlineData(2.5)]
    [InlineData(99)]
    public void Ultimates_come_to_their_end(double seconds)
    {
        // Goes through the heroes of the game's content, each in a game of his own, so that a new
        // hero is tested without a change here.
        foreach (var settings in GameContent.Load(GameFiles.Content).Heroes)
        {
            using var game = InCompany(settings.HeroId);
            var hero = game.Hero;
            hero.UltimateCharge = hero.UltimateCost;
            hero.UltimateAttack();
            // With 99 the ultimate gets 30 seconds and the hero doesn't fall. The smaller values
            // let him fall early, at 0.1 before much of the ultimate can have happened.
            game.Run(Math.Min(seconds, 30));
            if (seconds < 30) hero.Suicide();
            game.Run(40);
            // The key stands on both sides so that a failure names the hero.
            Assert.Equal((settings.Key, false, false, false, 1f), (settings.Key, hero.UltimateSkill!.IsActive, hero.IsUltiActive, hero.PersonaController!.IsActive, Clock.Scale));
            Assert.Equal(Hero.ActionState.Idle, hero.CurrentActionState);
            // The battle may have charged him again by now, so one point more is expected rather
            // than a fixed sum.
            int charge = hero.UltimateCharge;
            hero.IncreaseUltimateCharge(1);
            Assert.Equal(charge + 1, hero.UltimateCharge);
            Assert.DoesNotContain(game.Warnings, w => w.StartsWith("Stuck"));
        }
    }

    /// His ultimate goes on; its signs return with him.
    [Fact]
    public void Nothing_shines_around_a_fallen_hero()
    {
        using var game = InCompany(TestGame.Dog);
        var hero = game.Hero;
        // The spirit is judged by its alpha, because it may be unseen while its ultimate is still
        // active.
        var spirit = hero.PersonaController!.GameObject.Get<CanvasGroup>()!;
        hero.UltimateAttack();
        game.Run(5);
        Assert.Equal((1f, true), (spirit.Alpha, hero.ultiActiveBar!.GameObject.ActiveSelf));
        hero.Suicide();
        game.Run(1);
        // The fall hides the spirit and the bar but doesn't end the ultimate. If it did, there
        // would be nothing to show again after the revival.
        Assert.Equal((true, 0f, false), (hero.IsUltiActive, spirit.Alpha, hero.ultiActiveBar.GameObject.ActiveSelf));
        hero.SpecialRevive(null, 1, null);
        game.Run(1);
        Assert.Equal((true, 1f, true), (hero.IsUltiActive, spirit.Alpha, hero.ultiActiveBar.GameObject.ActiveSelf));
    }

    /// <summary>
    /// The spirit fades when the hero falls near the end of his ultimate and is switched off while
    /// he is dead. An alpha of 0 left over from then would make the next entrance invisible.
    /// </summary>
    [Fact]
    public void A_spirit_who_went_unseen_enters_in_full_sight()
    {
        using var game = InCompany(TestGame.Dog);
        var (hero, spirit) = (game.Hero, game.Hero.PersonaController!.GameObject);
        hero.UltimateAttack();
        game.Run(28);
        hero.Suicide();
        game.RunUntil(() => !spirit.ActiveSelf);
        // Makes sure that the ultimate ended during his death; otherwise the test would miss its
        // case.
        Assert.Equal(Character.State.Dead, hero.CurrentState);
        hero.SpecialRevive(null, 1, null);
        game.Run(2);
        hero.UltimateAttack();
        // Stops at the first moment the spirit is active, so a late correction of the alpha
        // doesn't count.
        game.RunUntil(() => spirit.ActiveSelf);
        Assert.Equal(1, spirit.Get<CanvasGroup>()!.Alpha);
    }

    /// A team burst may call the monkey's spirit back while he leaves.
    [Theory]
    [InlineData(0.1)]
    [InlineData(2)]
    public void The_monkey_strikes_back_once(double beforeBurst)
    {
        using var game = TestGame.WithTeam(TestGame.Monkey, TestGame.Dog);
        var spirit = game.Hero.PersonaController!;
        int struck = 0;
        // Only hits of the ultimate are counted, since ordinary attacks go on around it.
        game.Hero.OnAttackHit += (_, _, type) => struck += type == Character.AttackType.Ulti ? 1 : 0;
        game.Hero.UltimateAttack();
        game.RunUntil(() => spirit.IsActive);
        // The burst has to come after the spirit's own work: first it must have become active,
        // then inactive. Waiting only for the second would end at once.
        game.RunUntil(() => !spirit.IsActive);
        game.Run(beforeBurst);
        spirit.ActivateSpecial();
        spirit.ActivateBeam();
        game.Run(1);
        spirit.DeactivateBeam();
        game.Run(3);
        // Three hits are the sum of the ultimate and the burst together. Calling the spirit back
        // must not add another round of them.
        Assert.Equal(3, struck);
    }

    /// The caster moves at his usual speed in the slow battle, and like all others not at all in a pause.
    [Fact]
    public void A_pause_holds_the_caster_too()
    {
        using var game = TestGame.InBattle(TestGame.Dog);
        var figure = game.Hero.SkeletonComponent!;
        game.Hero.UltimateAttack();
        game.Run(0.5);
        game.Hero.TogglePauseAnimation(true);
        game.Run(0.5);
        game.Hero.TogglePauseAnimation(false);
        // The figure makes up for the slow clock: at a clock scale of 0.2, for example, its own
        // would be 5. The pause in between must not lose that.
        Assert.Equal(1, figure.TimeScale * Clock.Scale);
        game.Hero.TogglePauseAnimation(true);
        game.Run(2);
        // The clock returns to 1 while the figure is held. The end of the pause must therefore
        // work out the figure's scale anew, as the one from before would now make him too fast.
        Assert.Equal((0f, 1f), (figure.TimeScale, Clock.Scale));
        game.Hero.TogglePauseAnimation(false);
        Assert.Equal(1, figure.TimeScale);
    }

    [Fact]
    public void Spirits_enter_while_the_light_is_on()
    {
        foreach (var settings in GameContent.Load(GameFiles.Content).Heroes)
        {
            using var game = InCompany(settings.HeroId);
            game.Hero.UltimateAttack();
            game.RunUntil(() => game.Hero.PersonaController!.GameObject.ActiveSelf);
            // Read at the moment the spirit appears: the battle must still be slow then.
            Assert.Equal((settings.Key, true), (settings.Key, Clock.Scale < 1));
        }
    }

    [Fact]
    public void A_volley_of_the_eagle_is_one_shot_for_each_place()
    {
        using var game = TestGame.InBattle(TestGame.Eagle);
        game.Hero.UltimateAttack();
        game.Run(3);
        // The shots hang beside the skill under the same parent, so the search starts there. Those
        // that are switched off don't count.
        var shots = game.Hero.UltimateSkill!.GameObject.Transform.Parent!.All<ProjectileEffect>();
        Assert.Equal(4, shots.Count(static s => s.EffectData.chainLength == SkillParts.VolleyShot && s.GameObject.ActiveSelf));
    }

    [Fact]
    public void Arrows_of_the_eagle_are_heard_as_they_strike()
    {
        using var game = TestGame.Started();
        TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(TestGame.Eagle)!);
        game.Run(1);
        var eagle = TestGame.Heroes.Heroes[^1];
        // Keeps his ordinary attacks quiet, so that the sounds counted come from the ultimate.
        eagle.ForceDisableAttack = true;
        int heard = 0;
        // Sounds are found through the log: with this switch the audio manager writes them there,
        // and the handler below counts the lines that name the impact.
        AudioManager.Instance.isLogging = true;
        Log.OnLine += (_, line, _) => { if (line.Contains("SFX_EAGLE_IMPACT")) heard++; };
        eagle.UltimateAttack();
        game.Run(4);
        Assert.NotEqual(0, heard);
    }
}
