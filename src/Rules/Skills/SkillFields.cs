using System.Collections.Immutable;
using System.Reflection;

namespace Trovanites.Rules;

/// What a skill's fields are set to. Enumerations and switches are numbers too.
public sealed class SkillFields(ImmutableDictionary<string, double> values)
{
    public static readonly SkillFields None = new(ImmutableDictionary<string, double>.Empty);

    public double this[string name] => values[name];
    public double Get(string name, double otherwise = 0) => values.GetValueOrDefault(name, otherwise);
    public IEnumerable<string> Names => values.Keys;

    /// Writes each value into the field or property of its name, whatever the case of the first letter.
    public void Apply(object skill)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase | BindingFlags.DeclaredOnly;
        foreach (var (name, value) in values)
        {
            for (var type = skill.GetType(); ; type = type.BaseType)
            {
                if (type == null) throw new ArgumentException($"{skill.GetType().Name} has no field '{name}'");
                if (type.GetField(name, any) is { } field) field.SetValue(skill, To(value, field.FieldType));
                else if (type.GetProperty(name, any) is { CanWrite: true } property) property.SetValue(skill, To(value, property.PropertyType));
                else continue;
                break;
            }
        }
    }

    static object To(double value, Type type) => type.IsEnum ? Enum.ToObject(type, (int)value) : Convert.ChangeType(value, type);

    /// Fields that settings fill with a name instead of a number.
    internal static Type TypeOf(string name) => name switch
    {
        "statModifierType" or "statModifierType2" or "statType" => typeof(StatModifier.Type),
        "buffType" => typeof(BuffType),
        "element" => typeof(Element),
        "orbType" => typeof(OrbSpecialType),
        "targetCharacter" or "staticEffectPosition" => typeof(TargetCharacter),
        _ => typeof(double),
    };
}
