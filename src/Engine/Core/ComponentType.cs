/*
 * Looks up by reflection, once per component class, which per-frame work its instances need, and
 * keeps the answer for the whole process. Component's constructor fetches it through Of.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Trovanites.Engine;

/// Which per-frame hooks a component type overrides: those that don't cost nothing per frame.
sealed class ComponentType
{
    static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    public readonly bool Updates, LateUpdates, Animates;

    ComponentType(Type type)
    {
        // An override inherited from a class between counts too; just the empty method of
        // Component itself doesn't.
        bool Overrides(string hook) =>
            type.GetMethod(hook, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
        Updates = Overrides(nameof(Component.OnUpdate));
        LateUpdates = Overrides(nameof(Component.OnLateUpdate));
        Animates = typeof(IAnimated).IsAssignableFrom(type);
    }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static t => new ComponentType(t));
}
