using Engine.Physics;

namespace Engine.Net;

/// <summary>A networked transform whose body is simulated by the authority alone; elsewhere it is kinematic.</summary>
public sealed class NetworkRigidBody : NetworkTransform
{
    public RigidBody Body => field ??= SceneObject.Require<RigidBody>();

    internal override void Begin()
    {
        base.Begin();
        Body.IsKinematic |= !HasStateAuthority;

        // One that comes from a pool must not go on as it did in its last life.
        Body.Velocity = Body.AngularVelocity = Vector3.Zero;
    }
}
