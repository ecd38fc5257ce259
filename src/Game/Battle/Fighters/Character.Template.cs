/*
 * Holds the stats, bars, effects and anchor points of a fighter, which the rest of Character reads
 * when it draws, aims or shows a hit. Nullable parts may stay empty, so code that uses them has to
 * test first.
 */
namespace Trovanites.Game;

/// What a template fills. Missing parts are simply not seen.
partial class Character
{
    /// <summary>
    /// Init subscribes to its events without a null test, so it has to be filled before Init runs.
    /// </summary>
    internal StatModifierContainer statContainer = null!;
    /// Bars, number and icons over the fighter.
    internal GameObject? uiContainer, healthBarObject, healthBarWithShieldObject;
    internal SpriteProgressBar? healthBar, healthBarWithShield, shieldBar;
    internal Text? healthText;
    internal SpriteRenderer? shieldSprite;
    internal SpriteShaderController? healthBarShaderController, shieldBarShaderController;
    internal DebuffVisualEffect[] debuffEffects = [];
    internal ParticleSystemEffect? healEffect;
    internal ParticleSystem? staticChainHitEffect;
    internal InvulnerableEffect? invulnerableEffect;
    internal Template<BuffIconItem>? buffItemPrefab;
    internal Transform? buffIconParent, bodyPointTransform, headPointTransform;

    public SpriteRenderer? ShieldSprite => shieldSprite;
    public Recoil? Recoil { get; private set; }
}
