using System.Collections.Concurrent;
using System.Reflection;

namespace Trovanites.Game;

/// Makes the skills whose classes the settings name.
static class SkillFactory
{
    static readonly MethodInfo AddComponent = typeof(GameObject).GetMethod(nameof(GameObject.Add))!;
    static readonly ConcurrentDictionary<string, Func<GameObject, Component>?> Known = new();

    /// Onto a hero.
    public static T? Add<T>(Hero hero, string name, SkillFields? fields) where T : HeroSkill
    {
        var make = Known.GetOrAdd(name, static name => TypeOf<HeroSkill>(name) is { } type ? AddComponent.MakeGenericMethod(type).CreateDelegate<Func<GameObject, Component>>() : null);
        if (make?.Invoke(hero.GameObject) is not T skill) { Log.Error($"There is no skill '{name}'"); return null; }
        skill.hero = hero;
        fields?.Apply(skill);
        skill.Build();
        return skill;
    }

    /// On nobody: a hero's only to ask it for its numbers, a pet's to be used.
    public static T Sample<T>(string name, SkillFields? fields) where T : class
    {
        var skill = (T)Activator.CreateInstance(TypeOf<T>(name) ?? throw new ArgumentException($"There is no skill '{name}'"))!;
        fields?.Apply(skill);
        return skill;
    }

    static Type? TypeOf<T>(string name) =>
        typeof(SkillFactory).Assembly.GetType($"{typeof(SkillFactory).Namespace}.{name}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(T)) ? type : null;
}
