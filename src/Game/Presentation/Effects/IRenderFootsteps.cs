using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>On a rig's root: makes its character's movement heard. Both are called in every frame.</summary>
public interface IRenderFootsteps
{
    void RenderFootStep(
        in CharacterMovement.Output movement,
        in CharacterStateMachine.Output state,
        CharacterFootstepSimulation.RenderOutput footsteps,
        bool isCrouching,
        float volumeMultiplier
    );

    void RenderFall(in CharacterStateMachine.Output state, CharacterFootstepSimulation.RenderOutput footsteps);
}
