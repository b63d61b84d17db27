using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>Reads a snapshot to its end without changing anything, so that a bad one can be dropped whole.</summary>
internal sealed class SnapshotReader(Dictionary<NetworkId, Replica> replicas)
{
    /// <summary>What all objects of a session may fill together, each counted with a few more for its keeping.</summary>
    public const int MostWordsInWorld = 64 * 1024;

    private const int WordsPerObject = 16;

    private readonly List<(Replica Replica, int Start)> _changed = [];
    private readonly List<int> _words = [];
    private readonly TrendDelta _delta = new();

    public InputEcho Echo { get; private set; }

    /// <summary>Null if the snapshot tells nothing of the world.</summary>
    public SnapshotBasis? Basis { get; private set; }

    public CallQueue Calls { get; } = new();

    /// <summary>How many objects it lists, by rising id.</summary>
    public int Count => _changed.Count;

    public static int Weight(Replica replica) => replica.History.Size + WordsPerObject;

    /// <summary>One that the client does not have yet is not among its replicas, and has no history.</summary>
    public Replica ReplicaAt(int index) => _changed[index].Replica;

    public ReadOnlySpan<int> WordsAt(int index) =>
        CollectionsMarshal.AsSpan(_words).Slice(_changed[index].Start, ReplicaAt(index).History.Size);

    /// <param name="bytes">The snapshot.</param>
    /// <param name="tick">Its tick.</param>
    /// <param name="applied">The snapshots that it may build on.</param>
    /// <param name="room">The weight that new objects may add.</param>
    public bool TryRead(ReadOnlySpan<byte> bytes, int tick, AppliedTicks applied, int room)
    {
        _changed.Clear();
        _words.Clear();
        var bits = new BitReader(bytes);
        Echo = InputEcho.Read(ref bits, tick);
        Basis = bits.ReadBool() ? SnapshotBasis.Read(ref bits, tick) : null;
        if (Basis is not { } basis)
        {
            return bits.IsFinished;
        }

        return (basis.Baseline == 0 || applied.Contains(basis.Baseline))
            && (basis.Earlier == 0 || applied.Contains(basis.Earlier))
            && (basis.Earliest == 0 || applied.Contains(basis.Earliest))
            && TryReadObjects(ref bits, basis, room)
            && Calls.TryRead(ref bits, tick)
            && bits.IsFinished;
    }

    private bool TryReadObjects(ref BitReader bits, in SnapshotBasis basis, int room)
    {
        _delta.Reset();
        for (var id = 0; id < int.MaxValue; )
        {
            var isUsual = bits.ReadBool();
            var step = isUsual ? 1 : bits.ReadCount(int.MaxValue - id);
            if (step == 0)
            {
                return true;
            }

            id += step;
            var replica = replicas.GetValueOrDefault(new NetworkId((uint)id));
            var isNew = !isUsual && bits.ReadBool();
            if (isNew)
            {
                var (origin, size) = (Origin.Read(ref bits), bits.ReadCount(WordDelta.MostWords - 1) + 1);
                if (replica is null)
                {
                    replica = new Replica(new NetworkId((uint)id), origin, size);
                    room -= Weight(replica);
                }

                if (room < 0 || replica.History.Size != size)
                {
                    return false;
                }
            }

            if (replica is null || !TryReadWords(ref bits, basis, replica, isNew))
            {
                return false;
            }
        }

        return false;
    }

    private bool TryReadWords(ref BitReader bits, in SnapshotBasis basis, Replica replica, bool isNew)
    {
        var start = _words.Count;
        _changed.Add((replica, start));
        CollectionsMarshal.SetCount(_words, start + replica.History.Size);
        var trend = Trend.Blank(replica.History.Size);
        if (!isNew && !basis.TryGetTrend(replica.History, out trend))
        {
            return false;
        }

        _delta.Read(ref bits, CollectionsMarshal.AsSpan(_words)[start..], trend);
        return !bits.IsSpoiled;
    }
}
