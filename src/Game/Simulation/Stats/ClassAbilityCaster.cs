namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A character's class ability.</summary>
public sealed partial class ClassAbilityCaster;
