namespace Trovanites.Game;

/// A stat for the whole team, whether the hero lives or not.
public sealed class GlobalStatIncreasePassiveSkill : StatIncreasePassiveSkill
{
    protected override bool IsShared => true;
    protected override bool Condition => Level > 0;
}
