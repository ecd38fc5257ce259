/*
 * Maps each pet or orb condition to the particles of its flight and of its landing. Both Create
 * methods find the look through LookOf, take a particle system at the look's depth and, if asked,
 * move it onto a canvas layer. They return null when there is no look, no effect or no particle
 * system to be had.
 */
using static Trovanites.Game.EffectTemplates;

namespace Trovanites.Game;

/// What pets and boost orbs send, and what it does where it arrives.
partial class EffectManager
{
    /// <summary>
    /// The value of a member is its index in Conditions: Ulti is 8 and finds "ultimate". Add or
    /// move a member and its look together, or those after it get the wrong particles.
    /// </summary>
    public enum PetSkillEffects
    {
        Stun, Frost, Burn, Static, Damage, Heal, Shield, Critical, Ulti, Dodge, Speed, Revive, Yellow, Red, PowerOrb, SoulOrb, PowerOrbUI, SoulOrbUI, OrbSpeed, Fairy, Astral,
    }

    /// <summary>
    /// These replace the Z asked for. Heal at Z 300 flies at -50 but lands at 300, as it gives no
    /// depth for its landing; stun uses -50 for both.
    /// </summary>
    const float Front = -50, Behind = 50;

    /// Depths are those asked for unless given here.
    sealed record ConditionLook(Template<ParticleSystem> Projectile, Template<ParticleSystem>? Effect, float? ProjectileZ = null, float? EffectZ = null, bool IsEffectShown = true);

    /// <summary>
    /// Must stay above Conditions: static fields are initialised in the order they are written, and
    /// the table would otherwise take in a null here.
    /// </summary>
    static readonly Template<ParticleSystem> soulOrbEffect = Landing("soul-orb", "#C06BFF");

    /// In the order of `PetSkillEffects`.
    static readonly ConditionLook[] Conditions =
    [
        Both("stun", "#FFF3B0", Front, Front), Both("frost", "#7FE3FF", Front, Front), Both("fire", "#FF6B3D", Front, Front), Both("electric", "#FFE45C", Front, Front),
        Both("damage", "#FF5E57", Front), Both("heal", "#7ED957", Front), Both("shield", "#4FA8FF"), Both("critical", "#FF9F3F", Front), Both("ultimate", "#FFD54F", Front),
        Both("dodge", "#B388FF", Front), Both("speed", "#5CE6D0", Front), Both("revive", "#FFF7E0", Front),
        new(Flight("yellow", "#FFD54F"), null, Front), new(Flight("red", "#FF5E57"), null, Front),
        Both("power-orb", "#FFB52E", Front), new(Flight("soul-orb", "#C06BFF"), soulOrbEffect, Front),
        Ring("power", "#FFB52E"), Ring("soul", "#C06BFF"),
        Both("orb-speed", "#5CE6D0"), new(Flight("fairy", "#FF8FB1"), soulOrbEffect), Both("astral", "#F2F0FF", Front),
    ];

    /// <summary>
    /// The suffix keeps the names of the two templates apart, as in "heal-flight" and "heal".
    /// </summary>
    static Template<ParticleSystem> Flight(string name, string colour) => Make(name + "-flight", colour, "stock-tail", "stock-head", "stock-sparks");
    static Template<ParticleSystem> Landing(string name, string colour) => Make(name, colour, "stock-glow", "stock-ground", "stock-rise");
    static ConditionLook Both(string name, string colour, float? projectileZ = null, float? effectZ = null) =>
        new(Flight(name, colour), Landing(name, colour), projectileZ, effectZ);

    /// For the orbs on the rail.
    static ConditionLook Ring(string name, string colour) =>
        new(MakeUnscaled(name + "-rail-flight", colour, "stock-tail", "stock-head", "stock-sparks"), MakeUnscaled(name + "-ring", colour, "stock-rings", "stock-burst"),
            EffectZ: Behind, IsEffectShown: false);

    /// <summary>
    /// A value outside the table gives null instead of an exception, and the callers pass that on.
    /// </summary>
    static ConditionLook? LookOf(PetSkillEffects condition) => Conditions.HasIndex((int)condition) ? Conditions[(int)condition] : null;

    /// In the battle, or on the canvas `layer`.
    public GameObject? CreateConditionEffectProjectile(Vector3 position, PetSkillEffects condition, Transform? layer = null) =>
        LookOf(condition) is { } look ? Onto(layer, Take(look.Projectile, position with { Z = look.ProjectileZ ?? position.Z })) : null;

    /// Some have none. Rings stay hidden until the caller shows them.
    public GameObject? CreateConditionEffect(Vector3 position, PetSkillEffects condition, Transform? layer = null) =>
        LookOf(condition) is { Effect: { } effect } look ? Onto(layer, Take(effect, position with { Z = look.EffectZ ?? position.Z }, look.IsEffectShown)) : null;

    static GameObject? Onto(Transform? layer, ParticleSystem? effect)
    {
        // Without a layer the effect stays under the parent it has; a null effect passes through
        // as null.
        if (layer != null) effect?.Transform.SetParent(layer);
        return effect?.GameObject;
    }
}
