namespace Engine.Audio;

/// <summary>
/// Carries the list of all that should sound from the main thread to the audio thread. Three lists go round, one
/// being written, one read, one waiting, so neither thread ever waits; a list that is overtaken loses nothing.
/// </summary>
internal sealed class VoiceOrders
{
    public const int Capacity = 128;

    private Sheet _written = new();
    private Sheet _waiting = new();
    private Sheet _read = new();

    public void Add(in VoiceOrder order) => _written.Orders[_written.Count++] = order;

    public void Publish()
    {
        _written.IsFresh = true;
        _written = Interlocked.Exchange(ref _waiting, _written);
        _written.Count = 0;
    }

    /// <summary>On the audio thread: the newest list, if there is one that it has not had.</summary>
    public bool TryTake(out ReadOnlySpan<VoiceOrder> orders)
    {
        orders = default;
        if (!Volatile.Read(ref _waiting).IsFresh)
        {
            return false;
        }

        _read.IsFresh = false;
        _read = Interlocked.Exchange(ref _waiting, _read);
        orders = _read.Orders.AsSpan(0, _read.Count);
        return true;
    }

    private sealed class Sheet
    {
        public VoiceOrder[] Orders { get; } = new VoiceOrder[Capacity];
        public int Count { get; set; }
        public bool IsFresh { get; set; }
    }
}
