/*
 * Calls Suicide on each monster that MonstersManager names as a target.
 */
namespace Trovanites.Game;

/// All monsters in sight fall.
public sealed class KillPerk : Perk
{
    public override AudioItem ActivateAudio => AudioItem.SFX_CHARM_EXPELRUMA;

    public override bool Activate()
    {
        if (!base.Activate()) return false;
        foreach (var monster in MonstersManager.Instance.GetAllTargets(false)) monster.Suicide();
        // True even when no monster was there, so the charge is spent all the same.
        return true;
    }
}
