using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>To wish for a state of the character, such as sprinting, for as long as the request is unfinished.</summary>
public class CharacterStateChangeRequest(CharacterState actionState) : AiRequest
{
    public CharacterState ActionState => actionState;
}

/// <summary>It has a slot of its own, which goes before the other wishes.</summary>
public sealed class AiReloadRequest(CharacterState actionState) : CharacterStateChangeRequest(actionState);
