using Engine.Scenes;

namespace Legacy;

/// <summary>A component that an application finds by its type alone. The one that woke last counts.</summary>
public abstract class ComponentSingletonBase<T> : Component
    where T : Component
{
    /// <summary>Null before one has woken, and once any of the type has been destroyed.</summary>
    public static T? Instance
    {
        get => Engine.Application.Current.Facility<Holder>().Instance;
        protected set => Engine.Application.Current.Facility<Holder>().Instance = value;
    }

    protected abstract T? SetupInstance();

    protected override void Awake() => Instance = SetupInstance();

    protected override void OnDestroy() => Instance = null;

    private sealed class Holder
    {
        public T? Instance;
    }
}
