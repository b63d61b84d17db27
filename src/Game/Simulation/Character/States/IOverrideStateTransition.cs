namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A component that may want another state than the input does. The first on the character to answer wins.</summary>
public interface IOverrideStateTransition
{
    bool TryGetOverrideStateTransition(out CharacterState state);
}
