using Engine;
using Engine.Desktop;
using Engine.Rendering;
using Engine.Scenes;

namespace Gallery;

/// <summary>Where an entry is put up: an empty scene in an application of its own, which is the current one.</summary>
internal sealed class Stage(Application application, DesktopHost host)
{
    public Application Application => application;
    public DesktopHost Host => host;

    public SceneObject Create(string name) => application.Scenes.Create(name);

    /// <summary>Wakes an object that was built outside any scene.</summary>
    public SceneObject Add(SceneObject root) => application.Scenes.Active.Add(root);

    /// <summary>Adds a camera. In a window it flies: the right mouse button looks, WASD, Q and E move, Shift hurries.</summary>
    public Camera LookFrom(Vector3 position, Vector3 target, float fieldOfView = 60)
    {
        var eye = Create("Camera");
        eye.Transform.Position = position;
        eye.Transform.LookAt(target);
        eye.Add<FlyingEye>();
        return eye.Add(new Camera { FieldOfView = fieldOfView });
    }
}
