/*
 * Walks a character to and fro between two points by writing to its Puppet, and drives an animated
 * figure from the movement that results. Begin must be called before the first Tick or Render, as
 * it fills all the fields they use.
 */
using Engine.Animation;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using Support;

namespace Gallery.Characters;

/// <summary>Sends a character up and down a lane, and shows it as a figure.</summary>
[TickBefore(typeof(CharacterInput))]
internal sealed class Pacer : SimulationBehaviour
{
    /// <summary>
    /// A limit on the turn, so that a walker swings round at the end of a lane instead of snapping
    /// about.
    /// </summary>
    private const float DegreesPerTick = 6;

    private Animator _figure = null!;
    private Puppet _puppet = null!;
    private CharacterMovement _movement = null!;
    private (Vector3 From, Vector3 To) _leg;

    public void Begin(SceneObject figure, Vector3 from, Vector3 to, NetworkCharacterInput gait)
    {
        _figure = figure.Instantiate(SceneObject).Require<Animator>();
        _figure.Play("Move");
        (_puppet, _movement) = (SceneObject.Require<Puppet>(), SceneObject.Require<CharacterMovement>());
        (_puppet.Input, _leg) = (gait, (from, to));
    }

    protected override void Tick()
    {
        var way = (_leg.To - Transform.Position).Flat;
        // The ends of a leg must lie further apart than this, or they would be swapped on every
        // tick. The new leg counts from the next tick, since way is already worked out.
        if (way.Length() < 0.8f)
        {
            _leg = (_leg.To, _leg.From);
        }

        var turn = Scalars.DeltaAngle(
            Transform.Rotation.EulerAngles.Y,
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z))
        );
        _puppet.Input.AimDelta.Yaw = Math.Clamp(turn, -DegreesPerTick, DegreesPerTick);
        // Stands still until nearly in line: after a half turn, 27 ticks of 6 degrees bring 180
        // down to 18.
        _puppet.Input.DesiredMovementFraction = Math.Abs(turn) < 20 ? Vector2.UnitY : Vector2.Zero;
    }

    protected override void Render()
    {
        var velocity = _movement.GetSimulationOutput().PlayerRelativeVelocity;
        _figure.SetFloat("Forward", velocity.Z);
        _figure.SetFloat("Sideways", velocity.X);
        _figure.SetFloat("Crouch", _movement._characterStance.GetRenderOutput().CrouchFraction);
    }
}
