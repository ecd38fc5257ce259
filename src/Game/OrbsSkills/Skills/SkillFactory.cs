/*
 * Turns a class name from the settings into a skill. Add puts it on a hero, applies the fields and
 * builds it, while Sample makes a loose instance just to read its numbers. Both find the class
 * through TypeOf.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Trovanites.Game;

/// Makes the skills whose classes the settings name.
static class SkillFactory
{
    /// <summary>
    /// Looked up by name alone, which throws if GameObject has several public methods called Add.
    /// </summary>
    static readonly MethodInfo AddComponent = typeof(GameObject).GetMethod(nameof(GameObject.Add))!;
    /// <summary>
    /// Unknown names are kept too, as null, so reflection runs about once for each name.
    /// </summary>
    static readonly ConcurrentDictionary<string, Func<GameObject, Component>?> Known = new();

    public static bool IsKnown(string name) => TypeOf(name) != null;

    /// Onto a hero.
    public static T? Add<T>(Hero hero, string name, SkillFields? fields) where T : HeroSkill
    {
        var make = Known.GetOrAdd(name, static name => TypeOf(name) is { } type ? AddComponent.MakeGenericMethod(type).CreateDelegate<Func<GameObject, Component>>() : null);
        if (make?.Invoke(hero.GameObject) is not T skill) { Log.Error($"There is no skill '{name}'"); return null; }
        skill.hero = hero;
        fields?.Apply(skill);
        // Last, because Build reads the hero and the fields: a mask, for example, makes its stat
        // modifier from baseAmount.
        skill.Build();
        return skill;
    }

    /// Only to ask it for its numbers.
    public static T? Sample<T>(string name, SkillFields? fields) where T : HeroSkill
    {
        // Has neither a hero nor a Build call, so code that gives the numbers must do without
        // both.
        if (TypeOf(name) is not { } type || Activator.CreateInstance(type) is not T skill) return null;
        fields?.Apply(skill);
        return skill;
    }

    /// <summary>
    /// Accepts only concrete subclasses of HeroSkill in this very namespace and assembly; upper and
    /// lower case must match.
    /// </summary>
    static Type? TypeOf(string name) =>
        typeof(SkillFactory).Assembly.GetType($"{typeof(SkillFactory).Namespace}.{name}") is { IsAbstract: false } type && type.IsSubclassOf(typeof(HeroSkill)) ? type : null;
}
