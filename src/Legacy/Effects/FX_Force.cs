using Engine.Content;
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Pushes all bodies around it away when it is enabled, and a little up.</summary>
public sealed class FX_Force : Component
{
    private const float Lift = 3;

    [Serialized]
    internal float Force = 1000;

    [Serialized]
    internal float Radius = 50;

    protected override void OnEnable()
    {
        var found = new List<Collider>();
        Application.Physics.Overlap(Shape.Sphere(Transform.Position, Radius), LayerMask.All, found);
        foreach (var body in found.Select(collider => collider.SceneObject.Get<RigidBody>()))
        {
            body?.AddExplosionForce(Force, Transform.Position, Radius, Lift);
        }
    }
}
