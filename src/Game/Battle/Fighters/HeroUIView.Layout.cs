/*
 * Builds a hero's card in code and fills the fields that the rest of HeroUIView declares as
 * non-null, so a card has to come from Build before AssignHero is called on it.
 */
namespace Trovanites.Game;

partial class HeroUIView
{
    const float Width = 126, Height = 198, Portrait = 110;

    /// The lower edge is at its place.
    public static HeroUIView Build(Transform parent)
    {
        var root = BattleCard.Frame("Hero card", parent, Width, Height);
        var view = root.Add<HeroUIView>();
        // The middle lies at 198 - 8 - 110 / 2 = 135. The hero's picture uses the same sum, so
        // both stay centred on each other if Portrait changes.
        view.portraitGround = BattleCard.Picture(root.Transform, "kit/portrait", Portrait, Portrait, Height - 8 - Portrait / 2);
        view.heroImage = BattleCard.Picture(root.Transform, null, 96, 96, Height - 8 - Portrait / 2);
        view.healthObject = BattleCard.Group("Health", root.Transform);
        view.healthBar = BattleCard.Bar(view.healthObject.Transform, "kit/bar-health", 114, 36, 58);
        view.healthWithShieldObject = BattleCard.Group("Health and shield", root.Transform);
        view.healthBarWithShield = BattleCard.Bar(view.healthWithShieldObject.Transform, "kit/bar-health", 114, 36, 58);
        view.shieldBar = BattleCard.Fill(view.healthWithShieldObject.Transform, "kit/bar-shield", 114, 22, 65);
        // The plain health bar shows first; ShowShieldPair swaps the two groups, so that one of
        // them is visible at a time.
        view.healthWithShieldObject.SetActive(false);
        // Shares size and place with the health bars. HeroUIView.OnUpdate keeps it at 0 unless the
        // hero is dead.
        view.reviveBar = BattleCard.Fill(root.Transform, "kit/bar-shield", 114, 36, 58);
        view.healthText = BattleCard.Number(root.Transform, 58);
        view.ultimateBarBackground = BattleCard.Group("Ultimate", root.Transform);
        view.ultimateBar = BattleCard.Bar(view.ultimateBarBackground.Transform, "kit/bar-charge", 114, 26, 22);
        view.ultimateFullCharge = BattleCard.Picture(root.Transform, "icons/star", 38, 38, 22, Width / 2 - 16).GameObject;
        view.orbSkillEffect = root.Transform.Effect("hero-orb", 0, Height / 2);
        view.ultiParticleBurstEffect = root.Transform.Effect("hero-ultimate", 0, 22);
        return view;
    }
}
