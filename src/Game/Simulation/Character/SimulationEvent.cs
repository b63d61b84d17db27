namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Something that happened in a tick.</summary>
public readonly record struct SimulationEvent<T>(int Tick, T Data)
{
    public override string ToString() => $"Tick: {Tick}, Data: {Data}";
}

/// <summary>What a buffer does with an event of a tick that is simulated once more.</summary>
public enum ResimulationMode
{
    /// <summary>Forgets what it holds from that tick on, and takes the event.</summary>
    Prune = 0,

    /// <summary>Keeps what it holds, and drops the event.</summary>
    Skip = 1,
}
