namespace Engine.Net;

/// <summary>What the authority knows of one client: its inputs, what it has of the world, and what it is still owed.</summary>
internal sealed class Guest(Connection connection, PlayerRef player)
{
    private const int PiecesPerTick = 3;
    private const double SecondsToCatchUp = 2;

    // A trend over fewer ticks magnifies rounding; one over more is late for every turn, and repeats every leap.
    private const int TrendTicks = 2;

    private readonly AppliedTicks _acknowledged = new();
    private InputEcho _echo;
    private int _newestInputTick;
    private int _lastSentTick;
    private int _earlierTick;
    private int _earliestTick;
    private int _pieceCredit;
    private int? _readyTick;
    private bool _isReady;
    private float _viewLag;
    private (ShutdownReason Reason, int LastTick, double Deadline)? _dismissal;

    public Connection Connection => connection;

    public PlayerRef Player => player;

    public InputTimeline Inputs { get; } = new();

    /// <summary>Those that the client has not acknowledged; every snapshot repeats them.</summary>
    public CallQueue Calls { get; } = new();

    public bool HasBeenReady => _readyTick is not null;

    public bool IsLeaving => _dismissal is not null;

    /// <summary>In ticks, from a snapshot to its acknowledgement.</summary>
    public double RoundTrip { get; private set; }

    /// <summary>No coming snapshot for this client builds on anything earlier.</summary>
    public int OldestNeededTick => HasBeenReady ? _earliestTick : int.MaxValue;

    /// <summary>Takes an input message, or nothing of it.</summary>
    public bool TryTakeInput(ReadOnlySpan<byte> bytes, int hostTick)
    {
        var bits = new BitReader(bytes);
        Span<int> inputs = stackalloc int[InputMessage.Words];
        if (
            !InputMessage.TryRead(ref bits, inputs, out var message, out var count)
            || message.AcknowledgedTick > _lastSentTick
        )
        {
            return false;
        }

        for (var age = 0; age < count; age++)
        {
            var tick = message.NewestTick - age;
            if (tick > hostTick && tick < hostTick + InputTimeline.Length)
            {
                inputs.Slice(age * NetworkInput.WordCount, NetworkInput.WordCount).CopyTo(Inputs.Begin(tick).Words);
            }
        }

        // Of the inputs between two snapshots, the one that came latest for its tick says most about the clock.
        if (_echo.InputTick == 0 || message.NewestTick - hostTick < _echo.InputTick - _echo.ArrivalTick)
        {
            _echo = new InputEcho(message.NewestTick, hostTick);
        }

        if (message.NewestTick > _newestInputTick || message.IsReady)
        {
            (_newestInputTick, _isReady) = (message.NewestTick, message.IsReady);
            _readyTick ??= _isReady ? hostTick : null;
        }

        Acknowledge(message.AcknowledgedTick, hostTick);
        return true;
    }

    /// <summary>An empty input with the last known view if none has come for the tick, else null.</summary>
    public NetworkInput? BeginMissingInput(int tick)
    {
        if (Inputs.Find(tick) is { } arrived)
        {
            _viewLag = arrived.ViewLag;
            return null;
        }

        var input = Inputs.Begin(tick);
        input.ViewLag = _viewLag;
        return _acknowledged.Newest > 0 ? input : null;
    }

    /// <summary>Sends a snapshot unless the last ones were so large that the line needs a rest; false if it is too large.</summary>
    public bool TrySendSnapshot(SnapshotWriter writer, int tick, bool isHostReady)
    {
        _pieceCredit = Math.Min(_pieceCredit + PiecesPerTick, PiecesPerTick);
        if (_pieceCredit <= 0)
        {
            return true;
        }

        SnapshotBasis? basis = _isReady && isHostReady ? BasisAt(tick) : null;
        var snapshot = writer.Write(tick, _echo, basis, Math.Max(_readyTick ?? 0, _acknowledged.Newest), Calls);
        if (snapshot.IsEmpty)
        {
            return false;
        }

        _pieceCredit -= SnapshotInbox.Send(connection, tick, snapshot);
        _echo = default;
        _lastSentTick = basis is null ? _lastSentTick : tick;
        return true;
    }

    public void Dismiss(ShutdownReason reason, int lastTick, double now) =>
        _dismissal ??= (reason, lastTick, now + SecondsToCatchUp);

    /// <summary>Null unless it has been dismissed, and has the last state or will not get it.</summary>
    public ShutdownReason? ReasonToLeaveAt(double now) =>
        _dismissal is var (reason, lastTick, deadline)
        && (_acknowledged.Newest >= lastTick || !HasBeenReady || now >= deadline)
            ? reason
            : null;

    private void Acknowledge(int tick, int hostTick)
    {
        if (tick <= _acknowledged.Newest)
        {
            return;
        }

        RoundTrip += (hostTick - tick - RoundTrip) * (_acknowledged.Newest == 0 ? 1 : 0.05);
        _acknowledged.Add(tick);
        _earlierTick = _acknowledged.NewestUpTo(tick - TrendTicks);
        _earliestTick = _acknowledged.NewestUpTo(_earlierTick - TrendTicks);
        Calls.ForgetUpTo(tick);
    }

    private SnapshotBasis BasisAt(int tick)
    {
        var oldest = Math.Max(1, tick - StateHistory.Window);
        return new SnapshotBasis(tick, IfKept(_acknowledged.Newest), IfKept(_earlierTick), IfKept(_earliestTick));

        int IfKept(int known) => known >= oldest ? known : 0;
    }
}
