/*
 * Plays through the hero tab as a player would, by a script of clicks, keys and waits in an
 * offscreen window. The game starts against a local server, and the Purse component runs along
 * inside it to supply gold and record what happens. Once the script has ended, the test compares
 * the pop-ups that opened, in order, and the hero's last state.
 */
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

[Collection("Window")]
public class HeroTabTests
{
    /// Gives the new player gold, and writes down what opens.
    sealed class Purse : Component
    {
        public readonly List<string> Opened = [];
        public string Level = "", Talents = "";
        bool isFilled;

        protected override void OnUpdate()
        {
            // The managers come up over several frames, and before loading is completed a change
            // could meet data that isn't there yet.
            if (!GameManager.isInstanceReady || !GameManager.Instance.IsLoadCompleted) return;
            if (!isFilled)
            {
                // Set first, as OnUpdate comes back each frame: the gold must be given once and
                // the handler added once, or each pop-up would be listed repeatedly.
                isFilled = true;
                TutorialManager.Instance.SkipTutorial();
                // Whatever event runs today would greet the player.
                foreach (var known in EventsManager.Instance.EventDictionary.Values) known.IsShownOnStart = true;
                PlayerManager.Instance.AddGold(500);
                PopUpManager.Instance.OnAnyPopUpOpen += popUp => Opened.Add(popUp.GetType().Name);
            }
            // Written anew each frame, so after the run the fields hold the state of the last one.
            // It reads like 2/0 for level 2 without experience, and one digit for each talent.
            var dog = HeroesManager.Instance.Heroes[0];
            (Level, Talents) = ($"{dog.Level}/{dog.Exp}", string.Concat(dog.Data.AllPassiveSkillData.Select(t => t.Level)));
        }
    }

    /// Places on the canvas of 1080 x 1920, from its upper left corner.
    const string Tab = "270 1866", Train = "960 1118", Portrait = "92 1118", FirstTalent = "148 370", Raise = "540 1210", AllHeroes = "88 932", Outside = "540 20", Close = "1024 816";

    /// <summary>
    /// The script's places stay the same for both sizes, so this also checks that clicks are
    /// converted from canvas to window.
    /// </summary>
    [Theory]
    [InlineData("540x960")]
    [InlineData("1080x1920")]
    public void A_player_trains_a_hero_and_chooses_a_talent(string size)
    {
        // Filled by the callback during the run and read after it, when the window is already
        // closed.
        Purse purse = null!;
        OffscreenWindow.Run(() =>
        {
            LocalServer.Start();
            GameStart.Begin();
            purse = new GameObject("Purse").Add<Purse>();
            purse.GameObject.KeepAcrossScenes();
        }, size, [
            "wait 2", "click 750 1296", "wait 1", "click 540 1580", "wait 1", "click 540 1480", "wait 1", "click 540 1200", "wait 8", "click " + Tab, "wait 1",
            .. Enumerable.Repeat(new[] { "click " + Train, "wait 0.2" }, 6).SelectMany(s => s),
            "wait 2", "click 540 960", "wait 0.5", "click " + Portrait, "click " + Portrait, "wait 2", "click " + FirstTalent, "wait 0.3", "click " + Raise, "wait 0.3",
            "key Escape", "wait 0.3", "key Escape", "wait 0.3", "click " + AllHeroes, "wait 0.5", "drag 540 1500 540 600", "wheel 540 1200 -3", "wait 0.3", "click " + Outside, "wait 0.3",
            "click " + Close, "wait 0.5",
        ]);
        // The portrait is clicked twice in a row, yet HeroInfoPopUp may appear only once.
        Assert.Equal(["HeroOrbSkillUnlockPopUp", "HeroInfoPopUp", "AllHeroesPopUp"], purse.Opened);
        // Six clicks on Train have led to exactly level 2, and only the first of nine talents was
        // raised, by one.
        Assert.Equal(("2/0", "100000000"), (purse.Level, purse.Talents));
    }
}
