using Engine.Scenes;

namespace Legacy;

/// <summary>A component that is made, on an object of its own, when it is first asked for.</summary>
public abstract class ComponentLazySingleton<T> : Component
    where T : Component, new()
{
    /// <summary>Null only in the frame in which the last one was destroyed, so that a scene's end makes no new one.</summary>
    public static T? Instance
    {
        get
        {
            var holder = Holder.Current;
            if (!holder.m_Instance.IsAlive())
            {
                CreateInstance();
            }

            return holder.m_Instance;
        }
        set => Holder.Current.m_Instance = value;
    }

    public static void CreateInstance()
    {
        var application = Engine.Application.Current;
        if (application.Clock.Time > Holder.Current.m_DestroyedTimestamp)
        {
            application.Scenes.Create($"SingletonHolder_{typeof(T)}").Add<T>();
        }
    }

    protected virtual T? SetupInstance() => this as T;

    protected override void Awake() => Instance = SetupInstance();

    protected override void OnDestroy() =>
        (Holder.Current.m_Instance, Holder.Current.m_DestroyedTimestamp) = (null, Clock.Time);

    private sealed class Holder
    {
        public T? m_Instance;
        public float m_DestroyedTimestamp = -1;

        public static Holder Current => Engine.Application.Current.Facility<Holder>();
    }
}
