/*
 * Turns the step and landing events that the simulation reports for a frame into sounds, played
 * through FxFacade with the surface under the rig. RenderFootStep takes only the Step events and
 * RenderFall only the Land ones, so both can read the same list without playing an event twice.
 * Footsteps3PV overrides the former, falls back to it for a rig that is not animating, and shares
 * PlayStep.
 */
using Engine.Injection;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The steps and landings of the simulation, heard where the rig stands.</summary>
public class Footsteps1PV : Component, IRenderFootsteps
{
    /// <summary>Of a customer, to whose steps nobody listens. The player still wants to hear them.</summary>
    private const float CustomersVolume = 0.4f;

    [Inject]
    private FxFacade _fxFacade = null!;

    [Inject]
    private PhysicMaterialRaycastCache _physicMaterialRaycastCache = null!;

    private PhysicsMaterial Ground => _physicMaterialRaycastCache.GetPhysicMaterialUnderPosition(Transform.Position);

    public virtual void RenderFootStep(
        in CharacterMovement.Output movement,
        in CharacterStateMachine.Output state,
        CharacterFootstepSimulation.RenderOutput footsteps,
        bool isCrouching,
        float volumeMultiplier
    )
    {
        foreach (var footstep in footsteps.FootstepsThisFrame)
        {
            if (footstep.StepType == FootStepType.Step)
            {
                PlayStep(state.CurrentState, Transform.Position, isCrouching, volumeMultiplier);
            }
        }
    }

    public void RenderFall(in CharacterStateMachine.Output state, CharacterFootstepSimulation.RenderOutput footsteps)
    {
        foreach (var footstep in footsteps.FootstepsThisFrame)
        {
            if (footstep.StepType == FootStepType.Land)
            {
                _fxFacade.PlayLandingFootstep(Ground, Transform.Position);
            }
        }
    }

    /// <summary>
    /// The position only places the sound; the surface is still the one under the rig's root, even
    /// when a foot's position is passed. For Casing the fixed volume replaces the caller's
    /// multiplier and is not scaled by it.
    /// </summary>
    private protected void PlayStep(CharacterState state, Vector3 position, bool isCrouching, float volumeMultiplier) =>
        _fxFacade.PlayFootstep(
            state,
            Ground,
            position,
            isCrouching,
            state == CharacterState.Casing ? CustomersVolume : volumeMultiplier
        );
}
