using Engine.Net;
using Engine.Time;

namespace Support;

/// <summary>
/// Notes the live words of the host's objects after each of its frames, and compares every snapshot that a client
/// applies with them: the same objects, word for word. A difference is logged as an error, and so fails the test.
/// </summary>
public sealed class SnapshotAudit
{
    private readonly Dictionary<int, Dictionary<NetworkId, int[]>> _truth = [];

    /// <summary>Watches the clients that are in the session now.</summary>
    public SnapshotAudit(TestSession session)
    {
        var host = session.Host.Runner;
        session.Host.Application.Loop.On(FramePhase.Ticks, () => Note(host));
        foreach (var client in session.Peers)
        {
            if (client.Runner.Peer is ClientPeer { Mirror: var mirror })
            {
                mirror.Applying += tick => Compare(client, mirror, tick);
            }
        }
    }

    /// <summary>How many snapshots have been compared.</summary>
    public int Count { get; private set; }

    /// <summary>All networked state of an object, as its peer has it now.</summary>
    public static int[] WordsOf(NetworkObject instance) => instance.Words.ToArray();

    private void Note(NetworkRunner host)
    {
        var objects =
            (host.Peer as AuthorityPeer)?.Replicas.Select(replica => replica.Instance).OfType<NetworkObject>() ?? [];
        _truth.TryAdd(host.Tick, objects.ToDictionary(instance => instance.Id, instance => instance.Words.ToArray()));
        _truth.Remove(host.Tick - 10 * TickLoop.Rate);
    }

    private void Compare(TestPeer client, Mirror mirror, int tick)
    {
        if (!_truth.TryGetValue(tick, out var truth))
        {
            return;
        }

        Count++;
        var living = mirror.Replicas.Where(replica => !replica.IsGone).ToList();
        var wrong = living.Find(replica =>
            !truth.TryGetValue(replica.Id, out var words)
            || !words.SequenceEqual(replica.Instance is { IsProxy: true } proxy ? proxy.Words : replica.History.Newest)
        );
        if (wrong is not null || living.Count != truth.Count)
        {
            client.Application.Log.Error(
                $"Snapshot {tick} has {living.Count} of the host's {truth.Count} objects; the first that differs is {wrong?.Id}."
            );
        }
    }
}
