/*
 * Casts, and at the animation's hit event calls SpecialRevive on the heroes among the targets;
 * when the animation completes, the cast and then the ultimate end.
 */
namespace Trovanites.Game;

/// The hen raises, heals and shields everybody.
public sealed class ShieldAllAlliesUltimateSkill : HeroUltimateSkill
{
    const float SafeSeconds = 5;
    static readonly Color ShieldColor = new(0, 1, 0);

    /// Only told; the shield is always a full one.
    internal float shieldPercentage = 0.5f;

    public override string[] GetValueString() => [SkillTexts.Number(shieldPercentage * 100)];

    public override void Activate()
    {
        base.Activate();
        if (!IsCasterAlive || Cast() is not { } cast) return;
        cast.OnEvent += Cast_OnEvent;
        cast.OnComplete += Cast_OnComplete;
    }

    void Cast_OnEvent(RigTrack track, RigEvent moment)
    {
        if (moment != Caster.HeroSettings.HitEventAsset) return;
        // A target that is no Hero becomes null in the conversion and is passed over.
        foreach (var hero in HeroesManager.Instance.GetAllTargets(true)) (hero as Hero)?.SpecialRevive(Caster, SafeSeconds, ShieldColor);
    }

    void Cast_OnComplete(RigTrack track)
    {
        EndCast();
        End();
    }
}
