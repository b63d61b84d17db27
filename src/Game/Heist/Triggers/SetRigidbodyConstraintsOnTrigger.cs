/*
 * Swaps a body's frozen axes for the configured ones when triggered. Awake notes the axes and the
 * local position that the body begins with, and Spawned puts both back, so Awake has to run first.
 */
using Engine.Content;
using Engine.Net;
using Engine.Physics;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Frees, or fixes, a body: a loose panel, a door off its hinges.</summary>
public sealed class SetRigidbodyConstraintsOnTrigger : SimulationBehaviour, ITriggerable
{
    [AutoGet]
    internal RigidBody _rigidbody = null!;

    [Serialized]
    internal FrozenAxes _triggeredConstraints;

    private FrozenAxes _rigidbodyConstraints;
    private Vector3 _initialRigidbodyLocalPosition;

    public void Trigger() => _rigidbody.FrozenAxes = _triggeredConstraints;

    protected override void Awake() =>
        (_rigidbodyConstraints, _initialRigidbodyLocalPosition) = (
            _rigidbody.FrozenAxes,
            _rigidbody.Transform.LocalPosition
        );

    /// <summary>
    /// Undoes an earlier trigger when the object is spawned again.
    /// </summary>
    protected override void Spawned() =>
        (_rigidbody.FrozenAxes, _rigidbody.Transform.LocalPosition) = (
            _rigidbodyConstraints,
            _initialRigidbodyLocalPosition
        );
}
