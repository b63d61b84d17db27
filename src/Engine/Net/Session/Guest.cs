using Engine.Time;

namespace Engine.Net;

/// <summary>What the authority knows of one client: its inputs, what it has of the world, and what it is still owed.</summary>
internal sealed class Guest(Connection connection, PlayerRef player, int tick)
{
    private const int PiecesPerTick = 3;
    private const double SecondsToCatchUp = 2;

    // A trend over fewer ticks magnifies rounding; one over more is late for every turn, and repeats every leap.
    private const int TrendTicks = 2;

    // Whoever lets his line stutter on purpose is waited for no more than one whose line does so by itself.
    private const int MostTicksAwaited = 20;
    private const int MostPatience = 60;
    private const int PatiencePerSecond = 12;

    /// <summary>In a tick: a client shows what a gap has held back at double speed, once it has heard of it.</summary>
    private const double SilenceMadeUpFor = 0.5;

    private readonly AppliedTicks _acknowledged = new();
    private Allowance _patience = new(MostPatience, PatiencePerSecond);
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

    /// <summary>The last tick that has run for his objects. If it is not the host's last, they wait for his input.</summary>
    public int ServedTick { get; private set; } = tick;

    /// <summary>The last tick that has run with an input of his.</summary>
    public int HeardTick { get; private set; }

    /// <summary>For how many ticks his line has just been silent. What he sees lags behind for as long again.</summary>
    public double Silence { get; private set; }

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
            if (tick > ServedTick && tick < hostTick + InputTimeline.Length - MostTicksAwaited)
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

    /// <summary>
    /// Whether the next tick can run for his objects: his input for it has come, or it is waited for no longer, and
    /// <paramref name="missing"/> is an empty one with the last known view.
    /// </summary>
    public bool TryServe(int hostTick, out NetworkInput? missing)
    {
        missing = null;
        var tick = ServedTick + 1;
        if (Inputs.Find(tick) is { } arrived)
        {
            (_viewLag, HeardTick) = (arrived.ViewLag, tick);
        }
        else if (
            _acknowledged.Newest > 0
            && hostTick - tick < MostTicksAwaited
            && _patience.TrySpend(1, hostTick / (double)TickLoop.Rate)
        )
        {
            return false;
        }
        else
        {
            var input = Inputs.Begin(tick);
            input.ViewLag = _viewLag;
            missing = _acknowledged.Newest > 0 ? input : null;
        }

        ServedTick = tick;
        return true;
    }

    /// <summary>Once in each tick of the host's, when all has run that could.</summary>
    public void NoteSilence(int hostTick) => Silence = Math.Max(hostTick - ServedTick, Silence - SilenceMadeUpFor);

    /// <summary>Sends a snapshot unless the last ones were so large that the line needs a rest; false if it is too large.</summary>
    public bool TrySendSnapshot(SnapshotWriter writer, int tick, bool isHostReady)
    {
        _pieceCredit = Math.Min(_pieceCredit + PiecesPerTick, PiecesPerTick);
        if (_pieceCredit <= 0)
        {
            return true;
        }

        SnapshotBasis? basis = _isReady && isHostReady ? BasisAt(tick) : null;
        var echo = _echo with { AwaitedTick = ServedTick < tick ? ServedTick + 1 : 0 };
        var snapshot = writer.Write(tick, echo, basis, Math.Max(_readyTick ?? 0, _acknowledged.Newest), Calls);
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
