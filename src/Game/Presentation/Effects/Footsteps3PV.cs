using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// Steps in time with the rig's feet. A body that no camera sees is not posed, and one behind the player's back has to
/// be heard most of all: it takes the simulation's steps.
/// </summary>
public sealed class Footsteps3PV : Footsteps1PV
{
    [Serialized]
    internal List<Transform> _footTransforms = [];

    /// <summary>Metres after a step before the feet are watched again.</summary>
    [Serialized]
    internal float _minFootstepDistance;

    private Foot[] _feet = [];
    private CharacterRenderer? _rig;
    private float _totalDistanceTravelled;

    public override void RenderFootStep(
        in CharacterMovement.Output movement,
        in CharacterStateMachine.Output state,
        CharacterFootstepSimulation.RenderOutput footsteps,
        bool isCrouching,
        float volumeMultiplier
    )
    {
        if (_rig is { IsVisibleAndAnimating: false })
        {
            base.RenderFootStep(movement, state, footsteps, isCrouching, volumeMultiplier);
            return;
        }

        if (!movement.IsGrounded)
        {
            return;
        }

        _totalDistanceTravelled += movement.LateralDistanceTravelled;
        if (_totalDistanceTravelled >= _minFootstepDistance && FindGroundedFoot() is { } foot)
        {
            _totalDistanceTravelled = 0;
            PlayStep(state.CurrentState, foot.Position, isCrouching, volumeMultiplier);
        }
    }

    protected override void Awake()
    {
        _rig = SceneObject.Get<CharacterRenderer>();
        _feet =
        [
            .. _footTransforms.Select(foot => new Foot(
                foot ?? throw new InvalidOperationException("Null leg transform assigned")
            )),
        ];
    }

    /// <summary>The last of those that were at their lowest in the sample before.</summary>
    private Transform? FindGroundedFoot()
    {
        Transform? grounded = null;
        foreach (ref var foot in _feet.AsSpan())
        {
            var height = foot.Transform.Position.Y - Transform.Position.Y;
            if (foot.CurrentHeight <= foot.PreviousHeight && foot.CurrentHeight < height)
            {
                grounded = foot.Transform;
            }

            foot = new(foot.Transform, height, foot.CurrentHeight);
        }

        return grounded;
    }

    private readonly record struct Foot(Transform Transform, float CurrentHeight = 0, float PreviousHeight = 0);
}
