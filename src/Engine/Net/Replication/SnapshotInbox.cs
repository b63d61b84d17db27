using System.Buffers.Binary;

namespace Engine.Net;

/// <summary>Puts snapshots together from their pieces and hands them out in the order of their ticks.</summary>
internal sealed class SnapshotInbox
{
    public const int MostBytes = byte.MaxValue * PieceBytes;

    // The kind, the tick, the number of this piece and the number of all.
    private const int HeaderBytes = 7;

    // The usual snapshot is small, and there are sixty in a second: the kind, and the tick's lower half.
    private const int WholeHeaderBytes = 3;
    private const int PieceBytes = Connection.MostUnreliableBytes - HeaderBytes;

    private readonly Slot[] _slots = [.. Enumerable.Range(0, 64).Select(_ => new Slot())];

    /// <summary>How many are whole and waiting.</summary>
    public int Count { get; private set; }

    /// <summary>Sends a snapshot in as many pieces as it takes, and says how many that were.</summary>
    public static int Send(Connection connection, int tick, ReadOnlySpan<byte> snapshot)
    {
        var count = (snapshot.Length + PieceBytes - 1) / PieceBytes;
        if (count == 1)
        {
            Span<byte> whole = stackalloc byte[WholeHeaderBytes + snapshot.Length];
            whole[0] = (byte)MessageKind.Snapshot;
            BinaryPrimitives.WriteInt16LittleEndian(whole[1..], (short)tick);
            snapshot.CopyTo(whole[WholeHeaderBytes..]);
            connection.Send(whole, isReliable: false);
            return count;
        }

        Span<byte> message = stackalloc byte[HeaderBytes + Math.Min(snapshot.Length, PieceBytes)];
        message[0] = (byte)MessageKind.SnapshotPiece;
        BinaryPrimitives.WriteInt32LittleEndian(message[1..], tick);
        for (var index = 0; index < count; index++)
        {
            var piece = snapshot[(index * PieceBytes)..Math.Min((index + 1) * PieceBytes, snapshot.Length)];
            (message[5], message[6]) = ((byte)index, (byte)count);
            piece.CopyTo(message[HeaderBytes..]);
            connection.Send(message[..(HeaderBytes + piece.Length)], isReliable: false);
        }

        return count;
    }

    /// <summary>Keeps a piece unless its tick is past; false if it is no piece.</summary>
    public bool TryAdd(ReadOnlySpan<byte> message, int pastTick, double now)
    {
        var isWhole = message[0] == (byte)MessageKind.Snapshot;
        var headerBytes = isWhole ? WholeHeaderBytes : HeaderBytes;
        if (message.Length <= headerBytes)
        {
            return false;
        }

        var (tick, index, count) = isWhole
            ? (pastTick + (short)(BinaryPrimitives.ReadInt16LittleEndian(message[1..]) - pastTick), (byte)0, (byte)1)
            : (BinaryPrimitives.ReadInt32LittleEndian(message[1..]), message[5], message[6]);
        var piece = message[headerBytes..];
        if (
            tick is <= 0 or > Welcome.LastTick
            || index >= count
            || piece.Length > PieceBytes
            || (index < count - 1 && piece.Length < PieceBytes)
        )
        {
            return false;
        }

        if (tick > pastTick)
        {
            var slot = _slots[tick % _slots.Length];
            Count -= slot.IsWhole ? 1 : 0;
            slot.Add(tick, index, count, piece, now);
            Count += slot.IsWhole ? 1 : 0;
        }

        return true;
    }

    /// <summary>The oldest that is whole. Its bytes are good until the next piece is added.</summary>
    public bool TryTake(out int tick, out ReadOnlySpan<byte> snapshot, out double arrivedAt)
    {
        Slot? oldest = null;
        foreach (var slot in Count > 0 ? _slots : [])
        {
            oldest = slot.IsWhole && (oldest is null || slot.Tick < oldest.Tick) ? slot : oldest;
        }

        (tick, arrivedAt) = (oldest?.Tick ?? 0, oldest?.ArrivedAt ?? 0);
        snapshot = oldest is null ? default : oldest.Take();
        Count -= oldest is null ? 0 : 1;
        return oldest is not null;
    }

    private sealed class Slot
    {
        private readonly bool[] _hasPiece = new bool[byte.MaxValue];
        private byte[] _bytes = new byte[PieceBytes];
        private int _pieces;
        private int _missing;
        private int _length;

        public int Tick { get; private set; }
        public double ArrivedAt { get; private set; }
        public bool IsWhole => Tick != 0 && _missing == 0;

        public void Add(int tick, int index, int count, ReadOnlySpan<byte> piece, double now)
        {
            if (tick != Tick || count != _pieces)
            {
                (Tick, _pieces, _missing, _length) = (tick, count, count, 0);
                _hasPiece.AsSpan(0, count).Clear();
                Array.Resize(ref _bytes, Math.Max(_bytes.Length, count * PieceBytes));
            }

            if (!_hasPiece[index])
            {
                piece.CopyTo(_bytes.AsSpan(index * PieceBytes));
                (_hasPiece[index], _missing, _length, ArrivedAt) = (true, _missing - 1, _length + piece.Length, now);
            }
        }

        public ReadOnlySpan<byte> Take()
        {
            Tick = 0;
            return _bytes.AsSpan(0, _length);
        }
    }
}
