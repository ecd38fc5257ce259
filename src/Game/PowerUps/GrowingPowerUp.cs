namespace Trovanites.Game;

/// Won from slot machines. A further one adds to it, and its time begins anew.
public abstract class GrowingPowerUp(StatModifier.Type type, string icon, string textKey) : PowerUp
{
    public readonly record struct Data(string displayText, Sprite? displayIcon);

    readonly StatModifier stat = new(type, 0);

    /// 0.5 is half as much again.
    public float Amount { get; private set; }

    public Data GetData() => new(Language.Format(textKey, "tooltips", NumberUtils.ToGameDisplayString(Math.Round(Amount * 100d))), Art.Sprite(icon));

    public void Add(float amount)
    {
        Amount = IsActive ? Amount + amount : amount;
        stat.UpdateAmount(StatModifier.GetStatComputeType(type) == StatModifier.StatComputeType.Multiply ? 1 + Amount : Amount);
        SetDuration(ActualDuration);
        Activate();
    }

    protected override void Begin() => GlobalStatManager.Instance.ApplyStat(stat);
    protected override void End() => GlobalStatManager.Instance.RemoveStat(stat);
}
