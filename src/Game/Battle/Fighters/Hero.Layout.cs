/*
 * Turns each entry of hero settings into a ready object tree. AddTemplates registers a builder for
 * each hero, and Build runs the Add methods in a fixed order. The figure comes before the
 * projectiles, which hang on a bone of its skeleton, and the health bars before the charge bars,
 * which need uiContainer. The skills come last and are kept in fields and arrays that the rest of
 * the class reads.
 */
namespace Trovanites.Game;

partial class Hero
{
    const float BarWidth = 172, ChargeWidth = 150, ChargeHeight = 20, ChargeY = -22;

    /// One template for each hero of the content.
    public static void AddTemplates(GameContent content)
    {
        // The lambda only holds the settings; Build runs when the template calls it.
        foreach (var settings in content.Heroes) Templates.Add(new Template<Hero>(settings.HeroPrefabPath, () => Build(settings)));
    }

    static Hero Build(HeroSettings settings)
    {
        var root = new GameObject(settings.Key);
        var hero = root.Add<Hero>();
        // Must be set before any Add method below, since they read prefab, colour and skill data
        // from it.
        hero.heroSettings = settings;
        hero.statContainer = root.Add<StatModifierContainer>();
        hero.AddFigure();
        hero.AddBars(BarWidth, "kit/bar-health");
        hero.AddChargeBars();
        hero.AddProjectiles();
        hero.AddSkills();
        return hero;
    }

    void AddFigure()
    {
        heroSkeleton = new GameObject("Figure", Transform).Add<Rig>();
        heroSkeleton.Load(heroSettings.SkeletonDataAsset);
        heroSkeleton.Layer = SortingLayer.Characters;
        targetBoneName = "aim";
        // Known only once the skeleton data is loaded. Effects placed at half of it sit at the
        // middle of the figure, the landing effect at 0.
        float height = heroSkeleton.Data.Height;
        AddBody(heroSkeleton.Transform, height);
        OnGround(heroSkeleton.Transform, "effects/footing", height).Color = heroSettings.LinkColor;
        buffEffects = [FighterEffect.AddPlayed(heroSkeleton.Transform, "hero-dodge", height / 2), FighterEffect.AddPlayed(heroSkeleton.Transform, "hero-power", height / 2)];
        prestigeLandBasicZoneEffect = FighterEffect.AddPlayed(heroSkeleton.Transform, "hero-land", 0);
        ultiParticleBurstEffect = FighterEffect.Add(heroSkeleton.Transform, "hero-ultimate", height / 2);
        orbSkillActivatedEffect = FighterEffect.Add(heroSkeleton.Transform, "hero-orb", height / 2);
        orbSkillActivatedEffect.StartColor = heroSettings.LinkColor;
        personaController = PersonaController.Add(this);
        Impacts = HeroImpacts.Add(this);
    }

    void AddChargeBars()
    {
        barsLook = uiContainer!.Add<CanvasGroup>();
        var parent = uiContainer.Transform;
        ultimateBarBackground = new("Ultimate", parent);
        (ultimateBar, ultimateBarShaderController) = Bar(ultimateBarBackground.Transform, "kit/bar-charge", ChargeWidth, ChargeHeight, ChargeY);
        ultimateBarBackground.Transform.SetAsFirst();
        (reviveBar, _) = Fill(parent, "kit/bar-shield", BarWidth, BarHeight, 0);
        // Star and ring share the point x = 150 / 2 = 75, y = -22, and both start hidden.
        fullChargeBar = parent.WorldPicture("icons/star", new(ChargeWidth / 2, ChargeY, 0), new(36)).Hidden().GameObject;
        ultiActiveBar = parent.WorldPicture("effects/ring", new(ChargeWidth / 2, ChargeY, 0), new(120)).Hidden();
    }

    void AddProjectiles()
    {
        throwingHand = BonePoint.Add(heroSkeleton!, "hand");
        projectileController = new GameObject("Projectiles", Transform).Add<ProjectileController>();
        projectileController.projectilePrefab = SkillShot.Thrown(heroSettings);
        projectileController.projectileHitEffect = this.AddEffect("skill-hit");
        projectileController.projectileSpawnTransform = throwingHand.Transform;
        projectileController.otherProjectileSpawnTransforms = [throwingHand.Transform];
    }

    void AddSkills()
    {
        // The orb skill gets no fields here and takes its values as rows right after, whereas the
        // ultimate gets its fields at once.
        orbSkill = SkillFactory.Add<HeroOrbSkill>(this, heroSettings.OrbSkill.Skill, null);
        orbSkill.SetRows(heroSettings.OrbSkill.SkillData);
        ultimateSkill = SkillFactory.Add<HeroUltimateSkill>(this, heroSettings.Ultimate.Skill, heroSettings.Ultimate.Fields);
        maxChainLengthPassiveSkill = SkillFactory.Add<MaxChainIncreasePassiveSkill>(this, heroSettings.MaxChainPassiveSkillSettings.Skill, null);
        passiveSkills = [.. heroSettings.PassiveSkillSettings.Select(talent =>
        {
            var skill = SkillFactory.Add<HeroPassiveSkill>(this, talent.Skill, talent.Fields);
            skill.skillSettings = talent;
            return skill;
        })];
        legendMaskSkills = [.. heroSettings.LegendaryMaskSkills.Select((s, i) =>
        {
            var skill = SkillFactory.Add<LegendaryMaskHeroSkill>(this, s.Skill, s.Fields);
            // The second skill of hero 3 gets 3 * 100 + 1 + 1 = 302. GetLegendMaskSkillById
            // compares this with the LegendarySkillId of the mask, so a new order in the settings
            // changes which skill a mask turns on. Ids of two heroes stay apart up to 99 skills
            // each.
            skill.ID = heroSettings.HeroId * 100 + i + 1;
            return skill;
        })];
    }
}
