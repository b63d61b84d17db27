/*
 * Reflects over a component type once and caches which callbacks it overrides, its frame order and
 * its physics events. Component.Refresh fetches the entry on waking and reads HasStart to decide
 * whether updates begin at once or wait for Start.
 */
using System.Collections.Concurrent;
using System.Reflection;
using Engine.Physics;

namespace Engine.Scenes;

/// <summary>Which callbacks a type of component has, so that it pays for no others.</summary>
internal sealed class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    private ComponentType(Type type)
    {
        // The attribute is inherited, so a subclass without its own takes its base's order.
        FrameOrder = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        var callbacks = CallbacksOf(type);
        HasStart = callbacks.Contains("Start");
        HasUpdate = callbacks.Contains("Update");
        HasLateUpdate = callbacks.Contains("LateUpdate");
        foreach (var callback in callbacks)
        {
            if (callback.StartsWith("OnTrigger") || callback.StartsWith("OnCollision"))
            {
                // OnTriggerEnter, for example, is parsed as TriggerEnter; a callback whose name
                // has no matching PhysicsEvent would throw here.
                PhysicsEvents |= Enum.Parse<PhysicsEvent>(callback["On".Length..]);
            }
        }
    }

    public int FrameOrder { get; }
    public bool HasStart { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }
    public PhysicsEvent PhysicsEvents { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new ComponentType(type));

    /// <summary>The names of those callbacks of every component of which the type has a version of its own.</summary>
    private static HashSet<string> CallbacksOf(Type type)
    {
        HashSet<string> names = [];
        foreach (var method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic))
        {
            // Overrides in intermediate base classes count too, while a method that merely shares
            // a callback's name does not, as its base definition lies elsewhere.
            if (
                method.DeclaringType != typeof(Component)
                && method.GetBaseDefinition().DeclaringType == typeof(Component)
            )
            {
                names.Add(method.Name);
            }
        }

        return names;
    }
}
