/*
 * Builds the shooter, three hidden shadows and a hit effect for each place, so that deflections
 * may overlap.
 */
namespace Trovanites.Game;

partial class DeflectDamagePassiveSkill
{
    internal override void Build()
    {
        projectileController = Caster.AddShooter("hand", Thrown(0.9f, "skill-trail"));
        shadowEffects = [Shadow(), Shadow(), Shadow()];
        hitEffects = Caster.AddEffects("skill-hit");
    }

    SpriteAlphaSubEffect Shadow()
    {
        var sprite = Transform.WorldPicture("rail/ultimate-monkey");
        // Fades out in 0.5, the same as `ShadowSeconds`, after which it is hidden.
        var shadow = sprite.GameObject.Add<SpriteAlphaSubEffect>();
        (shadow.spriteRenderer, shadow.fromAlpha, shadow.toAlpha, shadow.duration) = (sprite, 1, 0, 0.5f);
        shadow.GameObject.SetActive(false);
        return shadow;
    }
}
