namespace Trovanites.Game;

/// A stat that grows with a count: attacks, critical hits, buffs.
public abstract class CountedStatPassiveSkill : StatPassiveSkill
{
    /// What each one adds.
    protected abstract TalentValue Each { get; }
    protected override TalentValue[] Values => [Each];
    protected override float Amount => Each.At(Level) * Count;

    protected int Count
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            UpdateEffect();
        }
    }
}
