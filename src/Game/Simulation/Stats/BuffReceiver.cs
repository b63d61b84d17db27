namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>The buffs on a character.</summary>
public sealed partial class BuffReceiver;
