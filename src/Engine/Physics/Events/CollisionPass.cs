/*
 * Compares the touches of this step with those of the last to tell colliders when a collision
 * begins, lasts and ends. Run swaps the two tables, Collect fills the current one from the
 * solver's contacts of active bodies, and Tell reports a touch to both sides. Each call of Run
 * counts as one step.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2.Dynamics;

namespace Engine.Physics;

/// <summary>Tells both sides of what the dynamic bodies pushed against in a step. Sleeping bodies are silent.</summary>
internal sealed class CollisionPass
{
    private Dictionary<(int, int), Touch> _before = [];
    private Dictionary<(int, int), Touch> _now = [];

    public void Run(ReadOnlySpan<RigidBody> bodies)
    {
        (_before, _now) = (_now, _before);
        _now.Clear();
        foreach (var body in bodies)
        {
            if (body.Solved is { IsActive: true } solved)
            {
                foreach (var arbiter in solved.Contacts)
                {
                    Collect(body, arbiter);
                }
            }
        }

        foreach (var (key, touch) in _now)
        {
            Tell(touch, _before.ContainsKey(key) ? PhysicsEvent.CollisionStay : PhysicsEvent.CollisionEnter);
        }

        foreach (var (key, touch) in _before)
        {
            // A sleeping body is not collected above, so its touches are carried over unreported:
            // no exit now, and a stay rather than an enter if it wakes still touching. Doing this
            // after the reporting loop keeps them silent.
            if (touch.Own.Body is { IsSleeping: true } && touch.Collision.Other.IsPlaced)
            {
                _now.TryAdd(key, touch);
            }
            else if (!_now.ContainsKey(key))
            {
                // No push was collected for this pair, so the impulse is 0; point and normal are
                // the last known.
                Tell(touch with { Collision = touch.Collision with { Impulse = 0 } }, PhysicsEvent.CollisionExit);
            }
        }
    }

    private static void Tell(in Touch touch, PhysicsEvent happening)
    {
        var (own, collision) = touch;
        Listeners.Tell(own, happening, collision);
        Listeners.Tell(collision.Other, happening, collision with { Other = own, Normal = -collision.Normal });
    }

    private void Collect(RigidBody body, Arbiter arbiter)
    {
        ref var contacts = ref arbiter.Handle.Data;
        var first = ((ISolverOwner)arbiter.Body1.Tag!).ColliderOf(contacts.Key);
        var second = ((ISolverOwner)arbiter.Body2.Tag!).ColliderOf(contacts.Key);
        var isFirst = arbiter.Body1 == body.Solved;
        var (own, other) = isFirst ? (first, second) : (second, first);
        // With both bodies active the same contact turns up from each side, and only the collider
        // with the lower id takes it.
        var isToldByOther = other.Body is { Solved.IsActive: true } && other.Id < own.Id;
        if (isToldByOther || !(Listeners.HearCollisions(own) || Listeners.HearCollisions(other)))
        {
            return;
        }

        for (var index = 0; index < 4; index++)
        {
            ref var point = ref Unsafe.Add(ref contacts.Contact0, index);

            // The mask's upper half marks the points that the solver used, even if they have parted since.
            if ((contacts.UsageMask >> (4 + index) & 1) == 0 || point.Impulse <= 0)
            {
                continue;
            }

            // A new entry starts with an impulse of 0, so the first counted point always fills it
            // in; further points, also from other arbiters with the same key, add to the sum.
            ref var touch = ref CollectionsMarshal.GetValueRefOrAddDefault(_now, (own.Id, other.Id), out _);
            var sum = touch.Collision.Impulse + point.Impulse;
            var place = arbiter.Body1.Position + point.RelativePosition1;
            touch =
                point.Impulse > touch.Collision.Impulse
                    ? new Touch(own, new Collision(other, sum, place, isFirst ? -point.Normal : point.Normal))
                    : touch with
                    {
                        Collision = touch.Collision with { Impulse = sum },
                    };
        }
    }

    private readonly record struct Touch(Collider Own, Collision Collision);
}
