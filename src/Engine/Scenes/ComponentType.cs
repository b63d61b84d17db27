using System.Collections.Concurrent;
using System.Reflection;
using Engine.Physics;

namespace Engine.Scenes;

/// <summary>Which callbacks a type of component has, so that it pays for no others.</summary>
internal sealed partial class ComponentType
{
    private static readonly ConcurrentDictionary<Type, ComponentType> Known = new();

    private ComponentType(Type type)
    {
        FrameOrder = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        HasStart = Overrides(type, "Start");
        HasUpdate = Overrides(type, "Update");
        HasLateUpdate = Overrides(type, "LateUpdate");
        PhysicsEvents = Enum.GetValues<PhysicsEvent>()
            .Where(happening => Overrides(type, $"On{happening}"))
            .Aggregate(PhysicsEvent.None, (all, happening) => all | happening);
    }

    public int FrameOrder { get; }
    public bool HasStart { get; }
    public bool HasUpdate { get; }
    public bool HasLateUpdate { get; }
    public PhysicsEvent PhysicsEvents { get; }

    public static ComponentType Of(Type type) => Known.GetOrAdd(type, static type => new ComponentType(type));

    /// <summary>Whether <paramref name="type"/> has its own version of one of the callbacks of every component.</summary>
    public static bool Overrides(Type type, string callback) =>
        type.GetMember(callback, MemberTypes.Method, BindingFlags.Instance | BindingFlags.NonPublic)
            .Cast<MethodInfo>()
            .Any(method =>
                method.DeclaringType != typeof(Component)
                && method.GetBaseDefinition().DeclaringType == typeof(Component)
            );
}
