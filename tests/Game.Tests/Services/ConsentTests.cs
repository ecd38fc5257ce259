/*
 * Checks that the player's answer to the consent question decides which notes are written, and
 * that the first game starts however the services behave. Start opens a game over the shared
 * folder, gives six services one mood and delay, and runs it until the question can be up. Play
 * goes on into battle and sends a user id and an ad event, which leave traces if notes are
 * allowed. Tests then dispose of the game, start again over the same folder and look at the files.
 */
namespace Trovanites.Game.Tests;

public sealed class ConsentTests : RestartTest
{
    static ConsentPopUp? Question => Scenes.Find<ConsentPopUp>();

    public ConsentTests() => game = Start();

    TestGame Start(ServiceMood mood = ServiceMood.Answers, float answersAfter = 0)
    {
        var started = new TestGame(folder, isAsked: false);
        // Moods are set before GameStart.Begin, so they already hold for the first call the game
        // makes to a service.
        foreach (object service in (object[])[CurrentGame.Games, CurrentGame.Siwa, CurrentGame.Facebook, CurrentGame.Promotion, CurrentGame.Attribution, CurrentGame.Analytics])
            (((LocalService)service).Mood, ((LocalService)service).AnswersAfter) = (mood, answersAfter);
        GameStart.Begin();
        started.Run(1.8);
        return started;
    }

    /// <summary>
    /// promotion.txt isn't listed because it may exist either way; tests look inside it for
    /// "Badger" instead.
    /// </summary>
    string[] Notes => [.. Directory.GetFiles(folder).Select(Path.GetFileName).Where(static f => f is "analytics.jsonl" or "attribution.txt")!];

    void Play()
    {
        game.RunUntil(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        TutorialManager.Instance.SkipTutorial();
        game.RunUntil(static () => MonstersManager.Instance.MonsterCount > 0);
        TolvoAgent.Instance.setCustomUserId("Badger");
        AnalyticsManager.Instance.TrackAdWatched("Koi");
        game.Run(1);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Notes_are_taken_only_of_who_agreed(bool agrees)
    {
        // Escape mustn't close the question: the next line still needs its privacy button.
        game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Tap(Question!.privacyButton.GameObject);
        game.Run(0.5);
        if (agrees) game.Tap(Scenes.Find<WebFAQPopUp>()!.closeButton!.GameObject);
        else game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Run(0.5);
        game.Tap((agrees ? Question.yesButton : Question.noButton).GameObject);
        game.Run(0.5);
        Assert.Null(Question);
        game.EnterAsGuest();
        Play();
        game.Dispose();

        game = Start();
        // The new game is also created with isAsked: false, so only the answer kept in the folder
        // can hold the question back.
        Assert.Null(Question);
        Play();
        // Sorted because the order of Directory.GetFiles isn't guaranteed.
        Assert.Equal(agrees ? ["analytics.jsonl", "attribution.txt"] : [], Notes.Order());
        Assert.Equal(agrees, File.ReadAllText(Path.Combine(folder, "promotion.txt")).Contains("Badger"));
    }

    [Theory]
    [InlineData(ServiceMood.Answers, 100)]
    [InlineData(ServiceMood.Refuses, 1)]
    [InlineData(ServiceMood.Fails, 0)]
    [InlineData(ServiceMood.IsSilent, 0)]
    public void The_first_game_begins_whatever_services_do(ServiceMood mood, float answersAfter)
    {
        // The constructor has already started a game with willing services, which has to end
        // before another uses the folder.
        game.Dispose();
        game = Start(mood, answersAfter);
        game.EnterAsGuest();
        Play();
        Assert.False(TolvoAgent.Instance.IsCovering);
        GameManager.Instance.SaveGame(true);
    }

    /// Who takes his consent back finds no notes of himself.
    [Fact]
    public void A_player_may_change_his_mind()
    {
        game.Tap(Question!.yesButton.GameObject);
        game.EnterAsGuest();
        Play();
        // Withdrawn while the notes of this run exist, so the restart must find them gone and
        // playing again mustn't write new ones.
        TolvoAgent.Instance.setConsent(false);
        game.Dispose();
        game = Start();
        Play();
        Assert.Empty(Notes);
        Assert.DoesNotContain("Badger", File.ReadAllText(Path.Combine(folder, "promotion.txt")));
    }
}
