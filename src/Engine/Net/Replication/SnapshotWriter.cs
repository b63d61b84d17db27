namespace Engine.Net;

/// <summary>The host's word on how early a client's newest input came, by which the client sets its clock.</summary>
/// <param name="InputTick">The tick that the input was for; 0 if none has come since the last snapshot.</param>
/// <param name="ArrivalTick">The last tick that the host had run by then.</param>
internal readonly record struct InputEcho(int InputTick, int ArrivalTick)
{
    public static InputEcho Read(ref BitReader bits, int tick) =>
        bits.ReadBool() ? new InputEcho(tick + bits.ReadSigned(), tick - bits.ReadCount(tick)) : default;

    public void Write(ref BitWriter bits, int tick)
    {
        bits.Write(InputTick != 0);
        if (InputTick != 0)
        {
            bits.WriteSigned(InputTick - tick);
            bits.WriteCount((uint)(tick - ArrivalTick));
        }
    }
}

/// <summary>Writes snapshots: the echo, then, for a client that is ready, the basis, the changed objects and the calls.</summary>
internal sealed class SnapshotWriter(List<Replica> replicas)
{
    private readonly int[] _expected = new int[WordDelta.MostWords];
    private readonly byte[] _buffer = new byte[SnapshotInbox.MostBytes];

    /// <summary>Good until the next call; empty if the world is too large to be sent.</summary>
    public ReadOnlySpan<byte> Write(int tick, InputEcho echo, SnapshotBasis? world, CallQueue calls)
    {
        var bits = new BitWriter(_buffer);
        echo.Write(ref bits, tick);
        bits.Write(world is not null);
        if (world is { } basis)
        {
            basis.Write(ref bits);
            WriteObjects(ref bits, basis);
            calls.Write(ref bits, tick);
        }

        var bytes = bits.Finish();
        return bits.HasOverflowed ? default : bytes;
    }

    private void WriteObjects(ref BitWriter bits, in SnapshotBasis basis)
    {
        var lastId = 0u;
        foreach (var replica in replicas)
        {
            // Of what is gone, a newcomer has to hear only where the level would show it otherwise.
            var history = replica.History;
            if (
                history.NewestTick <= basis.Baseline
                || (basis.Baseline == 0 && replica.IsGone && replica.Origin.Kind != OriginKind.Scene)
            )
            {
                continue;
            }

            var expected = _expected.AsSpan(0, history.Size);
            var isNew = !basis.TryExpect(history, expected);
            bits.Write(true);
            bits.WriteCount(replica.Id.Raw - lastId - 1);
            bits.Write(isNew);
            if (isNew)
            {
                replica.Origin.Write(ref bits);
                bits.WriteCount((uint)history.Size - 1);
                expected.Clear();
            }

            WordDelta.Write(ref bits, history.Newest, expected);
            lastId = replica.Id.Raw;
        }

        bits.Write(false);
    }
}
