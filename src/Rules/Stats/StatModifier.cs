namespace Trovanites.Rules;

/// One bonus: a stat and by how much. Shared by its owner and every container that holds it.
public sealed partial class StatModifier(StatModifier.Type modifierType, float amount)
{
    /// The form in settings.
    public sealed record Data(Type ModifierType, float Amount);

    const string LOCALIZATION_SHEET_NAME = "stats";

    readonly List<IStatModifierContainer> containers = [];

    public StatModifier(Data data) : this(data.ModifierType, data.Amount) { }

    public Type ModifierType { get; } = modifierType;
    public float Amount { get; private set; } = amount;
    /// It comes and goes with the battle, as a buff does.
    public bool IsPassing { get; init; }

    public void UpdateAmount(float newAmount)
    {
        float old = Amount;
        Amount = newAmount;
        for (int i = 0; i < containers.Count; i++) containers[i].UpdatePermanentStat(this, old, newAmount);
    }

    public void Register(IStatModifierContainer container)
    {
        if (!containers.Contains(container)) containers.Add(container);
    }

    public void Unregister(IStatModifierContainer container) => containers.Remove(container);

    public static string GetNameFormat(Type type) => RulesHost.Text($"STATS_{(int)type}_NAME", LOCALIZATION_SHEET_NAME);

    /// {0} opens the amount's colour, {1} is the amount, {2} returns to the line's colour.
    public static string GetDescriptionFormat(Type type) => RulesHost.Text($"STATS_{(int)type}_DESC", LOCALIZATION_SHEET_NAME);

    /// The amount as descriptions show it.
    public string GetAmountText(float multiplier = 1)
    {
        float v = Amount * multiplier;
        if (IsCount(ModifierType)) return MathF.Round(v, 2).ToString();
        return v >= 1 ? NumberUtils.ToGameDisplayString(v * 100d) : (v * 100).ToString(v < 0.1f ? "0.00" : "0.0");
    }
}
