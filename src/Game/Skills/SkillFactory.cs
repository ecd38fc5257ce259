/*
 * Turns the class names in the settings into live skills, charms and perks. `TypeOf` finds and
 * vets the class; `Add` then puts it on a `GameObject` through a cached delegate, while `Sample`
 * makes a bare object that belongs to nobody. Both copy the settings' fields onto the result.
 * `Check` samples everything the content names, so a wrong name shows up there and not in battle.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Trovanites.Game;

/// Makes the skills and charms whose classes the settings name.
static class SkillFactory
{
    /// <summary>
    /// Found by name alone, so a second public `GameObject.Add` would make this lookup throw as
    /// ambiguous.
    /// </summary>
    static readonly MethodInfo AddComponent = typeof(GameObject).GetMethod(nameof(GameObject.Add))!;
    /// <summary>
    /// Reflection is paid for once a type; later calls run the stored delegate.
    /// </summary>
    static readonly ConcurrentDictionary<Type, Func<GameObject, Component>> Known = new();

    public static T Add<T>(GameObject owner, string name, SkillFields? fields) where T : Component
    {
        // The delegate has no bound target, so the owner goes in as its first argument.
        var skill = (T)Known.GetOrAdd(TypeOf<T>(name), static type => AddComponent.MakeGenericMethod(type).CreateDelegate<Func<GameObject, Component>>())(owner);
        fields?.Apply(skill);
        return skill;
    }

    /// Onto a hero.
    public static T Add<T>(Hero hero, string name, SkillFields? fields) where T : HeroSkill
    {
        // Fields and hero come before `Build`, which hangs shooters and effects on him.
        var skill = Add<T>(hero.GameObject, name, fields);
        skill.hero = hero;
        skill.Build();
        return skill;
    }

    /// On nobody: a hero's only to ask it for its numbers, a pet's to be used.
    public static T Sample<T>(string name, SkillFields? fields) where T : class
    {
        // Needs a public constructor without parameters. `Build` isn't run, so whatever it makes
        // is missing here.
        var skill = (T)Activator.CreateInstance(TypeOf<T>(name))!;
        fields?.Apply(skill);
        return skill;
    }

    public static HeroOrbSkill Sample(OrbSkillSettings settings)
    {
        // No fields here, since an orb skill's numbers come as rows.
        var skill = Sample<HeroOrbSkill>(settings.Skill, null);
        skill.SetRows(settings.SkillData);
        return skill;
    }

    /// <summary>
    /// Looks only in this class's namespace and assembly, with case mattering. Abstract classes
    /// such as `BuffPassiveSkill` are refused, as is a class of another kind than T.
    /// </summary>
    static Type TypeOf<T>(string name) =>
        typeof(SkillFactory).Assembly.GetType($"{typeof(SkillFactory).Namespace}.{name}") is { IsAbstract: false } type && type.IsAssignableTo(typeof(T)) ? type
            : throw new ContentException([$"{name} is no {typeof(T).Name}"]);

    /// The settings know no classes, so what they say of them is tried here. Throws a `ContentException` that names every fault.
    public static GameContent Check(GameContent content)
    {
        List<string> faults = [];
        foreach (var hero in content.Heroes)
        {
            Try($"heroes.json: {hero.Key}", () => Sample(hero.OrbSkill));
            Try($"heroes.json: {hero.Key}", () => Sample<HeroUltimateSkill>(hero.Ultimate.Skill, hero.Ultimate.Fields));
            foreach (var mask in hero.LegendaryMaskSkills) Try($"heroes.json: {hero.Key}", () => Sample<LegendaryMaskHeroSkill>(mask.Skill, mask.Fields));
            foreach (var talent in hero.PassiveSkillSettings) Try($"talents.json: {hero.Key}", () => Sample<HeroPassiveSkill>(talent.Skill, talent.Fields));
        }
        foreach (var god in content.Gods)
            foreach (var talent in god.EvolutionSkills) Try($"gods.json: {god.GodType}", () => Sample<GodEvolutionSkill>(talent.Skill, talent.Fields));
        // Read inside the lambda, so that a fault thrown by the getter is caught too.
        foreach (var pet in content.Pets) Try($"pets.json: {pet.StringTableKey}", () => pet.NewSkill);
        foreach (var perk in content.Perks.Perks) Try($"perks.json: {perk.PerkType}", () => Sample<Perk>(perk.PerkType + "Perk", perk.Fields));
        return faults.Count == 0 ? content : throw new ContentException(faults);

        // Gathers the faults and goes on, so one run reports them all. Exceptions other than
        // `ContentException` pass through.
        void Try(string entry, Func<object> make)
        {
            try { make(); }
            catch (ContentException e) { faults.AddRange(e.Faults.Select(fault => $"{entry}: {fault}")); }
        }
    }
}
