namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>What a character is doing.</summary>
public sealed partial class CharacterStateMachine;
