using Content.Geometry;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;

namespace Content.Levels;

internal sealed partial class LevelBuilder
{
    private bool _isIntangible;

    /// <summary>What is drawn within the scope brings no solids.</summary>
    public IDisposable Intangible()
    {
        var outer = _isIntangible;
        _isIntangible = true;
        return System.Reactive.Disposables.Disposable.Create(() => _isIntangible = outer);
    }

    /// <summary>An unseen box between two corners that stops people and bullets; glass is on its own layer.</summary>
    public SceneObject? Solid(Vector3 from, Vector3 to, Surface surface) =>
        AddBox(from, to, surface, surface == Surface.Glass ? GameLayers.Glass : 0);

    /// <summary>A box that is both seen and solid.</summary>
    public void SolidBlock(Vector3 from, Vector3 to, Surface surface, float bevel = 0)
    {
        this.Block(from, to, bevel);
        Solid(from, to, surface);
    }

    /// <summary>The edge of the playable world: it stops people only.</summary>
    public void Boundary(Vector3 from, Vector3 to) => AddBox(from, to, Surface.Concrete, GameLayers.InvisibleWall);

    /// <summary>A named spot under "Places", such as "Posts/Guard", facing the way of its yaw.</summary>
    public void Place(string path, Vector3 position, float yaw = 0) =>
        Place(path, new Pose(position, Quaternion.Euler(0, yaw)));

    /// <summary>A camera's pose under "Places/Views".</summary>
    public void View(string viewName, Vector3 eye, Vector3 target) =>
        Place($"Views/{viewName}", new Pose(eye, Quaternion.LookRotation(target - eye)));

    /// <summary>A loop to walk, as numbered children of "Places/Rounds/name", each facing the next.</summary>
    public void Round(string roundName, params Vector3[] stops)
    {
        foreach (var (i, stop) in stops.Index())
            Place(
                $"Rounds/{roundName}/{i}",
                new Pose(stop, Quaternion.LookRotation((stops[(i + 1) % stops.Length] - stop).Flat))
            );
    }

    /// <summary>Stands a copy of a template at the current placement, under "Props".</summary>
    public void Put(SceneObject template)
    {
        var copy = Group("Props").AddChild(template.Clone());
        copy.Name = template.Name;
        copy.Transform.LocalPose = InLevel(Pose.Identity);
    }

    public SceneObject Place(string path, Pose pose)
    {
        var place = Group($"Places/{path}");
        place.Transform.LocalPose = InLevel(pose);
        return place;
    }

    private SceneObject? AddBox(Vector3 from, Vector3 to, Surface surface, int layer)
    {
        if (_isIntangible)
            return null;

        var solid = Group("Solids").AddChild($"{surface}");
        solid.Layer = layer;
        solid.Transform.LocalPose = InLevel(new Pose((from + to) / 2));
        solid.Add(
            new BoxCollider { Size = Vector3.Abs(to - from) * Scale, Material = Surfaces.Materials[surface].Value }
        );
        return solid;
    }

    private Pose InLevel(Pose pose) =>
        new(
            Vector3.Transform(pose.Position, Matrix),
            Quaternion.LookRotation(
                Vector3.TransformNormal(pose.Forward, Matrix),
                Vector3.TransformNormal(pose.Up, Matrix)
            )
        );

    private SceneObject Group(string path) =>
        path.Split('/')
            .Aggregate(
                Root,
                (parent, step) =>
                    Array.Find(parent.Children.ToArray(), child => child.Name == step) ?? parent.AddChild(step)
            );
}
