/*
 * Adds up the ground covered as parts of a stride and plays a step when one is full. In the air it
 * only records the fastest fall, which the first grounded frame uses to decide on a landing sound.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>The visitor's own footsteps and landings.</summary>
public sealed class VisitorSteps : Component
{
    /// <summary>Metres a second; coming down a stair is slower.</summary>
    private const float SoftestLanding = 3;
    private const float RunningSpeed = 4.8f;

    [Serialized]
    internal CharacterController _controller = null!;

    [Serialized]
    internal TourSounds _sounds = null!;

    private float _stridePart;
    private float _fallSpeed;

    protected override void Update()
    {
        var state = _controller.FixedData;
        if (!state.IsGrounded)
        {
            _fallSpeed = Math.Max(_fallSpeed, -state.RealVelocity.Y);
            return;
        }

        var speed = state.RealVelocity.Flat.Length();
        // Strides are in metres: at 6 m/s a running step comes every third of a second.
        var (sound, stride) =
            state.Height < _controller.StandingHeight ? ("Crouch", 1.05f)
            : speed > RunningSpeed ? ("Run", 2)
            : ("Walk", 1.6f);
        _stridePart += speed * Clock.DeltaTime / stride;
        if (_fallSpeed > SoftestLanding || _stridePart >= 1)
        {
            _sounds.PlayStep(_fallSpeed > SoftestLanding ? "Land" : sound, Transform.Position);
            _stridePart = 0;
        }

        // Cleared on the ground, so a landing counts once and small drops do not carry over.
        _fallSpeed = 0;
    }
}
