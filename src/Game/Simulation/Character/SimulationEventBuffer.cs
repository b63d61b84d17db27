namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>The events that one listener has not consumed yet.</summary>
public sealed class SimulationEventBuffer<T>(List<SimulationEvent<T>> buffer, ResimulationMode resimulationMode)
{
    private int _lastEventTick;

    public List<SimulationEvent<T>> Buffer => buffer;

    public ReadOnly ReadOnlyBuffer => new(buffer);

    public void AddEvent(int tick, T data)
    {
        if (tick < _lastEventTick && !MakeRoomFrom(tick))
        {
            return;
        }

        buffer.Add(new SimulationEvent<T>(tick, data));
        _lastEventTick = tick;
    }

    private bool MakeRoomFrom(int tick)
    {
        switch (resimulationMode)
        {
            case ResimulationMode.Skip:
                return false;
            case ResimulationMode.Prune:
                while (buffer.Count > 0 && buffer[^1].Tick >= tick)
                {
                    buffer.RemoveAt(buffer.Count - 1);
                }

                return true;
            default:
                throw new ArgumentOutOfRangeException(nameof(resimulationMode), resimulationMode, null);
        }
    }

    /// <summary>The listener's handle. Two are equal if they read the same buffer.</summary>
    public readonly record struct ReadOnly
    {
        private readonly List<SimulationEvent<T>>? _buffer;

        internal ReadOnly(List<SimulationEvent<T>> buffer) => _buffer = buffer;

        public bool IsValid => _buffer is not null;

        /// <summary>Oldest first; empty once the handle is released.</summary>
        public ReadOnlySpan<SimulationEvent<T>> Buffer =>
            System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_buffer);

        public void ConsumeEvents() => _buffer?.Clear();

        public override string ToString() => $"{Buffer.Length} events";
    }
}
