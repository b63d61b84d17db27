using Engine;
using Engine.Scenes;

namespace Legacy.Streaming;

/// <summary>A component that is made when it is first asked for, on an object of its name that outlives all scenes.</summary>
internal sealed class Living<T>
    where T : Component, new()
{
    private T? _component;

    public static T Instance
    {
        get
        {
            var living = Application.Current.Facility<Living<T>>();
            if (!living._component.IsAlive())
            {
                living._component = new SceneObject(typeof(T).Name).Add<T>();
                Application.Current.Scenes.Persistent.Add(living._component.SceneObject);
            }

            return living._component!;
        }
    }
}
