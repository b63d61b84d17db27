/*
 * Moves a thrown grenade on the server and sets it off after a fixed time, whatever it has
 * touched. Throw begins both the flight and the Burst routine, and takes the transform's position
 * as the start, so the object must be in its place before. Update writes each step to the state,
 * and LateUpdate lets everybody else's copy glide after it. Burst sets Hit, which BurstWhenHit
 * waits for, and keeps the entity a moment longer so that others can see it.
 */
using Engine.Async;
using Engine.Physics;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Flies, bounces and goes off: with splinters, or with a flash that blinds whoever sees it.</summary>
internal sealed class Grenade : EntityListener<IB_ProjectilePhysicsState>
{
    private const float SecondsToBurst = 1.9f;
    private const float Gravity = 9.8f;
    private const float Bounce = 0.45f;
    private const float Radius = 5;
    private const float FlashRange = 12;
    private const float SecondsOfBlindness = 3;
    private const float Haste = 12;
    private const float SecondsToSee = 0.3f;

    private Vector3 _velocity;

    /// <param name="thrower">Whose doing it is.</param>
    /// <param name="combat">Knows whom it hurts.</param>
    /// <param name="velocity">In metres a second.</param>
    /// <param name="damage">At its heart; 0 for one that only blinds.</param>
    public void Throw(Contestant thrower, Combat combat, Vector3 velocity, float damage)
    {
        (_velocity, State.Position) = (velocity, Transform.Position);
        // The routine runs on combat and can outlive the grenade, which is why Burst asks whether
        // the entity is still attached.
        combat.StartRoutine(Burst(thrower, combat, damage));
    }

    protected override void Update()
    {
        // A velocity of zero means that it lies still or has burst, and then gravity must not pull
        // at it either.
        if (!Session.Current.IsServer || _velocity == default)
        {
            return;
        }

        _velocity -= new Vector3(0, Gravity * Clock.DeltaTime, 0);
        var step = _velocity * Clock.DeltaTime;
        // Looks 0.06 further than the step, to turn round before it is inside the surface. In a
        // frame with a hit only the velocity changes, not the position.
        if (Application.Physics.Raycast(State.Position, step, step.Length() + 0.06f, LayerMask.All, out var hit))
        {
            _velocity = Vector3.Reflect(_velocity, hit.Normal) * Bounce;
            // A bounce keeps 0.45 of the speed: 5 becomes 2.25, but 0.8 becomes 0.36, which is
            // below 0.4 and ends the flight.
            _velocity = _velocity.Length() < 0.4f ? default : _velocity;
        }
        else
        {
            State.Position += step;
        }

        (State.Velocity, State.Speed, Transform.Position) = (_velocity, _velocity.Length(), State.Position);
    }

    protected override void LateUpdate()
    {
        if (!Session.Current.IsServer)
        {
            // At 60 frames a second this is 0.2 of the way left. The limit of 1 keeps a long frame
            // from overshooting.
            var share = Math.Min(1, Haste * Clock.DeltaTime);
            Transform.Position = Vector3.Lerp(Transform.Position, State.Position, share);
        }
    }

    private IEnumerable<Wait> Burst(Contestant thrower, Combat combat, float damage)
    {
        yield return Wait.Seconds(SecondsToBurst);
        if (!Entity.IsAttached)
        {
            yield break;
        }

        (State.Hit, _velocity) = (true, default);
        var place = State.Position;
        if (damage > 0)
        {
            combat.Explode(thrower, place, damage, Radius);
        }
        else
        {
            Blind(combat.SceneObject.Require<Roster>(), place);
        }

        yield return Wait.Seconds(SecondsToSee);
        if (Entity.IsAttached)
        {
            Session.Current.Destroy(Entity);
        }
    }

    /// <summary>Friends, too: nobody should look.</summary>
    private static void Blind(Roster roster, Vector3 place)
    {
        foreach (var one in roster.All)
        {
            if (
                one.Standing is { } avatar
                && Vector3.Distance(avatar.Eyes, place) is < FlashRange and var distance
                && Ballistics.IsInSight(place + new Vector3(0, 0.3f, 0), avatar.Eyes)
            )
            {
                // Lasts 3.5 seconds at the heart, 3 * 0.5 + 0.5 = 2 at 6 metres, and little more
                // than 0.5 at the edge.
                var flash = Player_FlashEvent.Raise();
                (flash.Target, flash.Duration) = (one.Body, SecondsOfBlindness * (1 - distance / FlashRange) + 0.5f);
                flash.Send();
            }
        }
    }
}
