using System.Collections.Concurrent;
using System.Reflection;

namespace Trovanites.Game;

/// Puts the skill whose class the settings name on a hero.
static class SkillFactory
{
    static readonly MethodInfo AddComponent = typeof(GameObject).GetMethod(nameof(GameObject.Add))!;
    static readonly ConcurrentDictionary<string, Func<GameObject, Component>?> Known = new();

    public static T? Add<T>(Hero hero, string name, SkillFields? fields) where T : HeroSkill
    {
        var make = Known.GetOrAdd(name, static name => typeof(SkillFactory).Assembly.GetType($"{typeof(SkillFactory).Namespace}.{name}") is { IsAbstract: false } type
            ? AddComponent.MakeGenericMethod(type).CreateDelegate<Func<GameObject, Component>>() : null);
        if (make?.Invoke(hero.GameObject) is not T skill) { Log.Warning($"There is no skill '{name}'"); return null; }
        skill.hero = hero;
        fields?.Apply(skill);
        return skill;
    }
}
