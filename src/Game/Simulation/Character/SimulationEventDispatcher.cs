using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Stamps events with their tick and copies them to every listener, who reads them at its own pace.</summary>
public sealed class SimulationEventDispatcher<T>(ObjectPoolRoot objectPoolRoot, ResimulationMode resimulationMode)
{
    private readonly List<SimulationEventBuffer<T>> _buffers = new(3);
    private readonly CollectionPool<List<SimulationEvent<T>>, SimulationEvent<T>> _bufferPool =
        objectPoolRoot.GetCollectionPool<List<SimulationEvent<T>>, SimulationEvent<T>>();

    /// <summary>A buffer for the events from now on. It grows until its listener consumes or releases it.</summary>
    public SimulationEventBuffer<T>.ReadOnly AcquireBuffer()
    {
        _buffers.Add(new SimulationEventBuffer<T>(_bufferPool.Acquire(), resimulationMode));
        return _buffers[^1].ReadOnlyBuffer;
    }

    /// <summary>Gives the buffer up and makes the handle invalid; one that is invalid already is ignored.</summary>
    public void ReleaseBuffer(ref SimulationEventBuffer<T>.ReadOnly handle)
    {
        if (!handle.IsValid)
        {
            return;
        }

        for (var i = 0; i < _buffers.Count; i++)
        {
            if (_buffers[i].ReadOnlyBuffer == handle)
            {
                _bufferPool.Release(_buffers[i].Buffer);
                _buffers[i] = _buffers[^1];
                _buffers.RemoveAt(_buffers.Count - 1);
                handle = default;
                return;
            }
        }

        throw new InvalidOperationException(
            "Failed to find a SimulationEventBuffer for the given SimulationEventBuffer.ReadOnly"
        );
    }

    public void AddEvent(int tick, T data)
    {
        foreach (var buffer in _buffers)
        {
            buffer.AddEvent(tick, data);
        }
    }
}
