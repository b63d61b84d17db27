namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>What a character throws.</summary>
public sealed partial class ThrowableAbilityCaster;
