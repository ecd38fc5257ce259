namespace Trovanites.Game.Tests;

public sealed class SkillTextTests
{
    static readonly GameContent Content = GameContent.Load(GameFiles.Content);

    static HeroSettings Hero(int id) => Content.Heroes.First(h => h.HeroId == id);

    /// The numbers of a talent at a level, and with what the next one adds.
    [Theory]
    [InlineData(TestGame.Dog, 1, 0, "10%", "10%<+5%>")]
    [InlineData(TestGame.Dog, 1, 4, "25%", "25%<+5%>")]
    [InlineData(TestGame.Dog, 2, 2, "6%", "6%<+1%>")]
    [InlineData(TestGame.Dog, 4, 1, "7.7 30%", "7.7<-0.3> 30%<+5>")]
    [InlineData(TestGame.Eagle, 3, 1, "14", "14<-1>")]
    [InlineData(TestGame.Hen, 5, 3, "17% 144", "17%<+2%> 144<-12>")]
    [InlineData(TestGame.Bear, 2, 1, "20% 50%", "20%<+5%> 50%")]
    [InlineData(TestGame.Bear, 7, 1, "0.1%", "0.1%<+0.1%>")]
    [InlineData(TestGame.Dog, 1, 11, "", "")]
    public void Talents_tell_their_numbers(int hero, int talent, int level, string plain, string withNext)
    {
        var settings = Hero(hero).PassiveSkillSettings[talent - 1];
        Assert.Equal(plain, string.Join(' ', settings.GetValueStringsWithColor(level, false, Color.White)));
        Assert.Equal(withNext.Replace("<", "<#FF0000FF>(").Replace(">", ")</color>").Replace("<#FF0000FF)</color>", "<#FF0000FF>"),
            string.Join(' ', settings.GetValueStringsWithColor(level, true, new(1, 0, 0))));
    }

    [Theory]
    [InlineData(TestGame.Dog, "400%", "700%", "400 30")]
    [InlineData(TestGame.Eagle, "400% 20% 5", "700% 30% 8", "5 150 1.4")]
    [InlineData(TestGame.Cat, "900% 20% 5 0%", "1600% 40% 8 100%", "40 20")]
    [InlineData(TestGame.Stag, "600% 20% 5", "1000% 40% 8", "50 15")]
    public void Casts_tell_their_numbers(int hero, string three, string five, string ultimate)
    {
        var chains = Hero(hero).OrbSkillValueStrings;
        Assert.Equal((three, five, ultimate), (string.Join(' ', chains[2]), string.Join(' ', chains[4]), string.Join(' ', Hero(hero).UltimateValueStrings)));
        Assert.All(chains[0], value => Assert.Equal("", value));
    }
}
