using System.Reflection;
using System.Text.Json;

namespace Trovanites.Rules;

/// What a skill's fields are set to, as the settings write it: only its class knows what they hold.
public sealed class SkillFields(JsonElement json)
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.IgnoreCase;

    /// Writes each value into the field of its name, whatever the case; private ones are no settings. Throws a `ContentException` that names every fault.
    public void Apply(object skill)
    {
        var type = skill.GetType();
        List<string> faults = [];
        foreach (var setting in json.EnumerateObject())
        {
            if (type.GetField(setting.Name, Any) is not { IsPrivate: false } field) faults.Add($"{type.Name} doesn't know '{setting.Name}'");
            else if (SettingsReader.TryLeaf(setting.Value, field.FieldType, out object? value)) field.SetValue(skill, value);
            else faults.Add($"{type.Name}.{setting.Name} {SettingsReader.Misfit(setting.Value, field.FieldType)}");
        }
        if (faults.Count > 0) throw new ContentException(faults);
    }
}
