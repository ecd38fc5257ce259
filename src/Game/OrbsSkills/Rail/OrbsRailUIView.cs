namespace Trovanites.Game;


public partial class OrbsRailUIView : MonoSingleton<OrbsRailUIView>
{
    public void InitHeroOrbs(Hero hero) { }
    /// The next hero orb is his.
    public void SetSpecificHeroOrb(Hero hero) { }
}
