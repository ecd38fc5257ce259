/*
 * Declares the particle effects of battle, menus and HUD as static templates and stocks the shared
 * pool with them. Each template joins a name, a colour and a list of parts, which
 * `EffectTemplates` lays over each other when an instance is built. `FillPool`, called from
 * `init`, hands the templates to `EffectPool` with a count for each, and the `Create...` methods
 * later pass the same template objects to `EffectPool.Next`. A new effect therefore needs a field
 * here, a line in `FillPool` and a method that takes it.
 */
using static Trovanites.Game.EffectTemplates;

namespace Trovanites.Game;

partial class EffectManager
{
    /// <summary>
    /// Hex text that `Color.Hex` reads when an effect is built. `Violet` serves twice: in its
    /// template, and as the tint that `CreatePrestigeBurstEffect` writes when the caller names no
    /// colour.
    /// </summary>
    const string Gold = "#FFD54F", Pale = "#FFF7E0", Violet = "#C9A2FF";

    /// <summary>
    /// The first part sits on the root, whose system is the one handed out; the others become its
    /// children, moved nearer. Null leaves the parts the colours of their settings, also for the
    /// trails and `burstEffect`, which are tinted at each take. The `hud-` masks differ from their
    /// battle twins only in name and size.
    /// </summary>
    static readonly Template<ParticleSystem>
        talentUnlockEffect = MakeUnscaled("talent-unlock", Gold, "stock-glow", "stock-ring", "stock-burst"),
        heroesHitEffect = Make("heroes-hit", "#FF5E57", "stock-glow", "stock-streaks"),
        heroOrbSkillActivatedEffect = MakeUnscaled("orb-skill-activated", Pale, "stock-glow", "stock-ring", "stock-burst", "stock-streaks"),
        heroLevelUpTalentPointEffect = MakeUnscaled("talent-point", Gold, "stock-glow", "stock-row"),
        heroUltiMaxChargeEffect = Make("ultimate-charged", Gold, "stock-glow", "stock-ground", "stock-beams", "stock-rise"),
        godNewTalentEffect = MakeUnscaled("god-talent", Gold, "stock-glow", "stock-row"),

        bossEnterLimboEffect = Make("limbo", null, "limbo-mist", "limbo-swirl", "limbo-sparks"),
        miniBossEnterLimboEffect = Make("limbo-flight", null, "limbo-cloud", "limbo-light"),
        miniBossEnterLimboEffect2 = Make("limbo-return", null, "limbo-puff", "limbo-burst"),
        normalMonsterLeaveLimboEffect = Make("limbo-away", null, "limbo-cloud"),

        monsterReptMaskBreakEffect = MakeMaskBreak("reptile", "#62C24B"),
        monsterFishMaskBreakEffect = MakeMaskBreak("fish", "#3FB5D8"),
        monsterInsectMaskBreakEffect = MakeMaskBreak("insect", "#F0803C"),
        monsterAmphibianMaskBreakEffect = MakeMaskBreak("amphibian", "#9C6BEF"),
        monsterSparkMaskBreakEffect = MakeMaskBreak("golden", "#FFC53D", 1.2f),
        monsterMaskMaskBreakEffect = MakeMaskBreak("mask", "#FFF3D6", 1.2f),
        monsterVoidMaskBreakEffect = MakeMaskBreak("void", "#8FE8FF", 1.4f),
        monsterJesterMaskBreakEffect = MakeMaskBreak("jester", "#FF5A6E", 1.4f),
        uiReptMaskBreakEffect = MakeMaskBreak("hud-reptile", "#62C24B", HudSize),
        uiFishMaskBreakEffect = MakeMaskBreak("hud-fish", "#3FB5D8", HudSize),
        uiInsectMaskBreakEffect = MakeMaskBreak("hud-insect", "#F0803C", HudSize),
        uiAmphibianMaskBreakEffect = MakeMaskBreak("hud-amphibian", "#9C6BEF", HudSize),
        uiJesterMaskBreakEffect = MakeMaskBreak("hud-jester", "#FF5A6E", HudSize),

        newMaskDropGlowEffect = MakeUnscaled("gathered", Gold, "stock-glow", "stock-ring", "stock-burst"),
        trailEffect = Make("trail", null, "stock-tail", "stock-sparks"),
        trailEffect2 = Make("trail-bright", null, "stock-tail", "stock-head"),
        burstEffect = Make("burst", null, "stock-burst", "stock-ring"),
        prestigeBurstEffect = Make("prestige-burst", Violet, "stock-glow", "stock-ring", "stock-burst", "stock-streaks"),
        prestigeSelectHeroEffect = MakeOnTop("hero-lands", Gold, "stock-glow", "stock-ground", "stock-beams", "hero-land"),
        staticChainEffect = Make("static-chain", "#FFE45C", "stock-tail", "stock-head", "static-sparks"),
        voidWarpStarsEffect = MakeOnTop("warp-stars", null, "warp-stars"),
        soulEffect = Make("soul", null, "soul", "soul-sparks"),
        orbFeverScoreEffect = MakeUnscaled("fever-score", Gold, "stock-tail", "stock-head", "stock-sparks"),
        newHeroSkinEffect = MakeUnscaled("new-skin", Gold, "stock-glow", "stock-rings", "stock-beams", "stock-rise");

    /// <summary>
    /// Typed by the component that plays them, because whoever takes one has to call `PlayEffect`
    /// before anything is seen.
    /// </summary>
    static readonly Template<ParticleSystemEffect>
        shieldBrokeDmgEffect = MakePlayed("shield-strikes-back", "#7ED957", "stock-glow", "stock-ring", "stock-streaks"),
        teamBurstLaserHitEffect = MakePlayed("laser-hit", "#FFF3B0", "stock-glow", "stock-streaks");

    /// <summary>
    /// Scales a whole mask break, so 0.45 shows it at less than half its battle size. It may stand
    /// below the fields that use it because it is a constant; a static readonly field in this place
    /// would still be 0 when they are initialised.
    /// </summary>
    const float HudSize = 0.45f;

    /// Made a few each frame while the battle loads.
    static void FillPool()
    {
        Add(8, staticChainEffect);
        // The local `Add` accepts only `Template<ParticleSystem>`, so the two played effects go to
        // the pool directly, with the count last.
        EffectPool.Add(teamBurstLaserHitEffect, 8);
        EffectPool.Add(shieldBrokeDmgEffect, 8);
        // The count holds for each template, not for the group: eight masks at 6 ask for 48
        // instances.
        Add(6, monsterReptMaskBreakEffect, monsterFishMaskBreakEffect, monsterInsectMaskBreakEffect, monsterAmphibianMaskBreakEffect,
            monsterSparkMaskBreakEffect, monsterMaskMaskBreakEffect, monsterVoidMaskBreakEffect, monsterJesterMaskBreakEffect);
        Add(4, trailEffect, trailEffect2, burstEffect, miniBossEnterLimboEffect, normalMonsterLeaveLimboEffect);
        Add(10, orbFeverScoreEffect);
        Add(2, talentUnlockEffect, heroesHitEffect, heroOrbSkillActivatedEffect, heroLevelUpTalentPointEffect, godNewTalentEffect);
        Add(4, heroUltiMaxChargeEffect, prestigeBurstEffect, prestigeSelectHeroEffect);
        Add(20, soulEffect);
        Add(1, bossEnterLimboEffect, miniBossEnterLimboEffect2, newMaskDropGlowEffect, voidWarpStarsEffect, newHeroSkinEffect,
            uiReptMaskBreakEffect, uiFishMaskBreakEffect, uiInsectMaskBreakEffect, uiAmphibianMaskBreakEffect, uiJesterMaskBreakEffect);
        EffectPool.Add(StageSweep.Template, 1);
        // A condition whose effect is shown asks for 4 flights and 6 landings, another for 10 of
        // each. One without an `Effect` adds its flights only.
        foreach (var look in Conditions)
        {
            // Of rings one for each orb that a grown pet changes.
            var (flights, landings) = look.IsEffectShown ? (4, 6) : (10, 10);
            Add(flights, look.Projectile);
            if (look.Effect != null) Add(landings, look.Effect);
        }
    }

    static void Add(int count, params ReadOnlySpan<Template<ParticleSystem>> effects)
    {
        foreach (var effect in effects) EffectPool.Add(effect, count);
    }
}
