using Engine.Diagnostics;

namespace Engine;

/// <summary>One object for each type, found by an array index, so that a lookup is cheap enough for a tick.</summary>
internal sealed class Facilities
{
    private static int _slotCount;

    private readonly Stack<IDisposable> _toDispose = [];
    private object?[] _bySlot = [];

    public T? Find<T>()
        where T : class => Slot<T>.Index < _bySlot.Length ? (T?)_bySlot[Slot<T>.Index] : null;

    public T Add<T>(T facility)
        where T : class
    {
        if (Slot<T>.Index >= _bySlot.Length)
        {
            Array.Resize(ref _bySlot, Slot<T>.Index + 16);
        }

        _bySlot[Slot<T>.Index] = facility;
        if (facility is IDisposable disposable)
        {
            _toDispose.Push(disposable);
        }

        return facility;
    }

    /// <summary>The youngest goes first, since it may lean on older ones.</summary>
    public void DisposeAll(EngineLog log)
    {
        while (_toDispose.TryPop(out var facility))
        {
            log.Guard(facility.Dispose);
        }
    }

    private static class Slot<T>
    {
        public static readonly int Index = Interlocked.Increment(ref _slotCount) - 1;
    }
}
