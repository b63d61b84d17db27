/*
 * Gives a body its starting speed and switches its whole object on for one use. Activate sets the
 * velocities, switches the object on and starts the base class's timer; Deactivate, called by that
 * timer or from outside, reverses this and returns it to the pool.
 */
using Engine.Content;
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Effects.Pools;

/// <summary>Is thrown when it is activated, as a spent case is.</summary>
public sealed class PooledRigidbody : PooledComponent<PooledRigidbody>
{
    /// <summary>Seconds; 0 keeps it until it is released.</summary>
    [Serialized]
    internal float m_ReturnToPoolAfter = 3;

    /// <summary>In its own directions.</summary>
    [Serialized]
    internal Vector3 m_InitialVelocity = Vector3.UnitY;

    [Serialized]
    internal Vector3 m_angularVelocity;

    /// <summary>Whoever throws it; his own speed is added.</summary>
    [Serialized]
    internal CharacterController? m_CharacterController;

    public RigidBody Rigidbody { get; private set; } = null!;
    public Collider[] Colliders { get; private set; } = [];

    public override void Activate()
    {
        // A second call while in use neither throws it again nor extends its time.
        if (IsActivated)
        {
            return;
        }

        if (!Rigidbody.IsKinematic)
        {
            // Turned by the object's rotation, so the pose must be set before activating: upside
            // down, (0, 1, 0) becomes (0, -1, 0).
            Rigidbody.Velocity =
                Vector3.Transform(m_InitialVelocity, Transform.Rotation)
                + (m_CharacterController.OrNull()?.FixedData.RealVelocity ?? default);
            Rigidbody.AngularVelocity = m_angularVelocity;
        }

        // Must come before the timer, as an object that is off would refuse the routine.
        SceneObject.IsActive = true;
        base.Activate();
        if (m_ReturnToPoolAfter > 0)
        {
            DeactivateAfter(m_ReturnToPoolAfter);
        }
    }

    public override void Deactivate(bool inReturnToPool)
    {
        if (IsActivated)
        {
            SceneObject.IsActive = false;
            base.Deactivate(inReturnToPool);
        }
    }

    protected override void Awake() =>
        (Rigidbody, Colliders) = (SceneObject.Require<RigidBody>(), [.. SceneObject.GetAll<Collider>()]);
}
