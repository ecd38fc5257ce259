/*
 * Picks orbs through the rail, marks their chains as tapped and sends a spark to each. A timed
 * sequence then shows rings, changes the orbs and hides the rings. Orbs can leave the rail
 * meanwhile, so the later steps ask again which are still there.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Sparks arc from the team's gauge to plain orbs and make them special.
public sealed class PowerSoulOrbPetSkill : PetSkill
{
    const float ArcTime = 0.15f, ArcHeight = 100, UntilRing = 0.25f, UntilChange = 0.15f, RingTime = 0.2f;

    internal OrbSpecialType orbType;

    int count => (int)Amount;
    /// <summary>
    /// For the rail's effect layer, while Projectile serves the base class's helpers. Any type but
    /// Power counts as soul.
    /// </summary>
    PetSkillEffects OnRail => orbType == OrbSpecialType.Power ? PetSkillEffects.PowerOrbUI : PetSkillEffects.SoulOrbUI;

    public override void Activate()
    {
        var orbs = Rail.UpgradeRandomOrbs(orbType, count, false);
        var start = Rail.TeamBurstBarTransform.Position + new Vector3(0, ArcHeight, 0);
        foreach (var orb in orbs)
        {
            orb.OwnerChain?.SetAllAlreadyTapped(true);
            SendSpark(start, orb.Transform.Position);
        }
        // Lives outside the callbacks because the first fills it and the last hides the same
        // rings.
        GameObject?[] rings = [];
        // Rings appear at 0.25 seconds, after the 0.15 second flight of the sparks; orbs change at
        // 0.4 and the rings go at 0.6.
        Tweens.Sequence().Id(PetsManager.Instance).Interval(UntilRing).Call(() => rings = [.. orbs.Where(IsOnRail).Select(ShowRing)])
            .Interval(UntilChange).Call(() => Change(orbs))
            .Interval(RingTime).Call(() => { foreach (var ring in rings) ring?.SetActive(false); });
    }

    void SendSpark(Vector3 start, Vector3 end)
    {
        if (EffectManager.Instance.CreateConditionEffectProjectile(start, OnRail, Rail.EffectLayer) is not { } spark) return;
        // Halfway across and 100 above the mean height: between y 300 and y 100 the top is at 300.
        var top = new Vector3((start.X + end.X) / 2, (start.Y + end.Y) / 2 + ArcHeight, 0);
        spark.Transform.Path([start, top, end], ArcTime).OnComplete(() => spark.SetActive(false));
    }

    static bool IsOnRail(Orb orb) => Rail.Orbs.Contains(orb);

    GameObject? ShowRing(Orb orb)
    {
        var ring = EffectManager.Instance.CreateConditionEffect(orb.Transform.Position, OnRail, Rail.EffectLayer);
        ring?.SetActive(true);
        return ring;
    }

    void Change(List<Orb> orbs)
    {
        foreach (var orb in orbs.Where(IsOnRail))
        {
            orb.Special = orbType;
            orb.OwnerChain?.SetAllAlreadyTapped(false);
        }
        // Told once for the whole batch, through its first orb. The count guards the index when
        // none was picked.
        if (orbs.Count > 0 && IsOnRail(orbs[0])) Rail.TriggerOnSpecialOrbSpawned(orbs[0]);
    }

    protected override bool IsCount => true;
    protected override PetSkillEffects? Projectile => orbType == OrbSpecialType.Power ? PetSkillEffects.PowerOrb : PetSkillEffects.SoulOrb;
}
