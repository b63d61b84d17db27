namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>What a character is aiming at.</summary>
public sealed partial class PointDetector;
