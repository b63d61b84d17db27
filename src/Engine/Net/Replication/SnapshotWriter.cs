namespace Engine.Net;

/// <summary>Writes snapshots: the echo, then, for a client that is ready, the basis, the changed objects and the calls.</summary>
internal sealed class SnapshotWriter(List<Replica> replicas)
{
    private readonly TrendDelta _delta = new();
    private readonly byte[] _buffer = new byte[SnapshotInbox.MostBytes];
    private readonly List<Replica> _recent = [];
    private int _recentAt;

    /// <summary>
    /// Good until the next call; empty if the world is too large to be sent. Of what ended by
    /// <paramref name="settledTick"/> the client needs no news, unless its level would still show it.
    /// </summary>
    public ReadOnlySpan<byte> Write(int tick, InputEcho echo, SnapshotBasis? world, int settledTick, CallQueue calls)
    {
        var bits = new BitWriter(_buffer);
        echo.Write(ref bits, tick);
        bits.Write(world is not null);
        if (world is { } basis)
        {
            basis.Write(ref bits);
            WriteObjects(ref bits, basis, settledTick);
            calls.Write(ref bits, tick);
        }

        var bytes = bits.Finish();
        return bits.HasOverflowed ? default : bytes;
    }

    /// <summary>Most objects stand still; they are sorted out once for all clients.</summary>
    private List<Replica> RecentlyChanged(int tick)
    {
        if (_recentAt != tick)
        {
            _recentAt = tick;
            _recent.Clear();
            foreach (var replica in replicas)
            {
                if (replica.History.NewestTick > Math.Max(0, tick - StateHistory.ShortWindow))
                {
                    _recent.Add(replica);
                }
            }
        }

        return _recent;
    }

    private void WriteObjects(ref BitWriter bits, in SnapshotBasis basis, int settledTick)
    {
        var lastId = 0u;
        _delta.Reset();
        foreach (
            var replica in basis.Baseline >= basis.Tick - StateHistory.ShortWindow
                ? RecentlyChanged(basis.Tick)
                : replicas
        )
        {
            var history = replica.History;
            if (
                history.NewestTick <= basis.Baseline
                || (history.NewestTick <= settledTick && replica.IsGone && replica.Origin.Kind != OriginKind.Scene)
            )
            {
                continue;
            }

            // One bit announces the usual case, a known object with the next id.
            var isNew = !basis.TryGetTrend(history, out var trend);
            var isUsual = !isNew && replica.Id.Raw == lastId + 1;
            bits.Write(isUsual);
            if (!isUsual)
            {
                bits.WriteCount(replica.Id.Raw - lastId);
                bits.Write(isNew);
            }

            if (isNew)
            {
                replica.Origin.Write(ref bits);
                bits.WriteCount((uint)history.Size - 1);
                trend = Trend.Blank(history.Size);
            }

            _delta.Write(ref bits, history.Newest, trend);
            lastId = replica.Id.Raw;
        }

        // A step of no ids ends the list.
        bits.Write(false);
        bits.WriteCount(0);
    }
}
