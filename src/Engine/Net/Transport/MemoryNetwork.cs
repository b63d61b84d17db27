using System.Net;
using Engine.Mathematics;

namespace Engine.Net;

/// <summary>A network inside the process, for one thread. It has a clock of its own, and the same seed gives the same luck.</summary>
public sealed class MemoryNetwork(int seed = 1)
{
    private int _lastMachine;
    private int _lastNumber;

    /// <summary>Seconds.</summary>
    public double Time { get; private set; }

    internal SeededRandom Luck { get; } = new(seed);

    internal Dictionary<IPEndPoint, MemoryTransport> Listeners { get; } = [];

    internal Stack<byte[]> SpareBuffers { get; } = [];

    public void Advance(double seconds) => Time += seconds;

    /// <summary>Plugs a machine in. The conditions hold for the connections that it makes.</summary>
    public MemoryLine AddLine(LinkConditions conditions = default) =>
        new(this, new IPAddress([10, 0, (byte)(++_lastMachine >> 8), (byte)_lastMachine])) { Conditions = conditions };

    /// <summary>Counts up: for ports, connections and the order of packets.</summary>
    internal int NextNumber() => ++_lastNumber;
}
