using Engine.Time;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine.Physics;

/// <summary>Decides for the solver which shapes touch at all, and how hard it may push them apart.</summary>
internal sealed class ContactFilter(PhysicsWorld world) : IBroadPhaseFilter, INarrowPhaseFilter
{
    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        var (one, other) = (ColliderOf((RigidBodyShape)proxyA), ColliderOf((RigidBodyShape)proxyB));
        return world.LayersTouching(one.Layer).Contains(other.Layer)
            && (one.Body?.Group is null || one.Body.Group != other.Body?.Group)
            && (one.Body is { IsDynamic: true } || other.Body is { IsDynamic: true });
    }

    public bool Filter(
        RigidBodyShape shapeA,
        RigidBodyShape shapeB,
        ref JVector pointA,
        ref JVector pointB,
        ref JVector normal,
        ref float penetration
    )
    {
        // The solver undoes a fixed part of an overlap in each step, so it is shown no more than it may undo.
        var speed = Math.Min(DepenetrationSpeed(shapeA), DepenetrationSpeed(shapeB));
        var deepest =
            ContactData.Contact.AllowedPenetration + speed * TickLoop.Seconds / ContactData.Contact.BiasFactor;
        if (penetration > deepest)
        {
            pointA -= normal * (penetration - deepest);
            penetration = deepest;
        }

        return true;
    }

    private static float DepenetrationSpeed(RigidBodyShape shape) =>
        shape.RigidBody.Tag is RigidBody body ? body.MaxDepenetrationSpeed : float.MaxValue;

    private static Collider ColliderOf(RigidBodyShape shape) =>
        shape.RigidBody.Tag is RigidBody body
            ? body.ColliderOf(shape.ShapeId)!
            : ((StandIn)shape.RigidBody.Tag!).Collider;
}
