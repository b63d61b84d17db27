using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>To wish for a state of the character, such as sprinting, for as long as the request is unfinished.</summary>
public class CharacterStateChangeRequest(CharacterState defaultState, CharacterState actionState) : AiRequest
{
    /// <summary>The one it is meant to come from and go back to.</summary>
    public CharacterState DefaultState => defaultState;

    public CharacterState ActionState => actionState;
}

/// <summary>Goes before all other wishes for a state.</summary>
public sealed class AiReloadRequest(CharacterState defaultState, CharacterState actionState)
    : CharacterStateChangeRequest(defaultState, actionState);

/// <summary>Goes before all wishes but a reload.</summary>
public sealed class AiInteractionRequest(CharacterState defaultState, CharacterState actionState)
    : CharacterStateChangeRequest(defaultState, actionState);
