namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>A flash grenade's hold on a character.</summary>
public sealed partial class StunEffect;
