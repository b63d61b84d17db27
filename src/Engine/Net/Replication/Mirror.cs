using Engine.Scenes;

namespace Engine.Net;

/// <summary>A client's copy of the world: makes it say what a snapshot says.</summary>
internal sealed class Mirror
{
    /// <summary>
    /// What is made in one snapshot, by weight; the rest waits for the next. Most matches begin with less, and the largest need
    /// two. A host who invents objects can slow a game down, but not stop it.
    /// </summary>
    private const int MostBornAtOnce = 8 * 1024;

    private readonly NetworkRunner _runner;
    private readonly Dictionary<NetworkId, Replica> _replicas = [];
    private readonly Queue<Replica> _tombstones = [];
    private readonly List<Replica> _born = [];
    private readonly List<Replica> _ended = [];
    private readonly Predictor _predictor;
    private readonly CallQueue.Receiver _receiveCall;
    private int _weight;
    private bool _hasComplained;

    public Mirror(NetworkRunner runner, CallQueue.Receiver receiveCall)
    {
        (_runner, _receiveCall) = (runner, receiveCall);
        _predictor = new Predictor(runner);
        Reader = new SnapshotReader(_replicas);
    }

    /// <summary>Raised with a snapshot's tick once replicas and proxies have its words, before any behaviour hears of it.</summary>
    public event Action<int>? Applying;

    public SnapshotReader Reader { get; }

    public AppliedTicks Applied { get; } = new();

    public Predictor Predictor => _predictor;

    public IReadOnlyCollection<Replica> Replicas => _replicas.Values;

    public bool TryRead(ReadOnlySpan<byte> snapshot, int tick) =>
        Reader.TryRead(snapshot, tick, Applied, SnapshotReader.MostWordsInWorld - _weight);

    /// <summary>Applies what was read last: state, spawns, the correction of predictions, calls, changes, despawns.</summary>
    public void Apply(in SnapshotBasis basis)
    {
        Reader.Calls.ForgetUpTo(Applied.Newest);
        Applied.Add(basis.Tick);
        Commit(basis);
        UndoLocalWrites();
        Applying?.Invoke(basis.Tick);
        SpawnNewborn();
        if (Reader.Echo.AwaitedTick == 0)
        {
            // While the host waits for an input, he has nothing to say about what this client has made of it.
            _predictor.Reconcile(basis.Tick);
        }

        Reader.Calls.Deliver(_receiveCall);
        _runner.World.AnnounceChanges();
        foreach (var replica in _ended)
        {
            if (replica is { Instance: { } instance, Origin.Kind: not OriginKind.Nested })
            {
                _runner.World.Remove(instance);
            }
        }

        _born.RemoveAll(static replica => replica.IsGone);
    }

    private void Commit(in SnapshotBasis basis)
    {
        _ended.Clear();
        for (var index = 0; index < Reader.Count; index++)
        {
            var replica = Reader.ReplicaAt(index);
            if (replica.History.IsEmpty)
            {
                _replicas.Add(replica.Id, replica);
                _weight += SnapshotReader.Weight(replica);
                _born.Add(replica);
            }

            replica.History.ForgetBefore(Math.Min(basis.Earliest, basis.Tick - StateHistory.ShortWindow));
            Update(replica, basis.Tick, Reader.WordsAt(index));
        }

        if (basis.Baseline == 0)
        {
            EndUnlisted(basis.Tick);
        }

        // The host speaks of a dead object until it knows that the client has heard, or sends everything anew.
        while (_tombstones.TryPeek(out var dead) && dead.History.NewestTick <= basis.Baseline)
        {
            _replicas.Remove(_tombstones.Dequeue().Id);
            _weight -= SnapshotReader.Weight(dead);
        }
    }

    private void Update(Replica replica, int tick, ReadOnlySpan<int> words)
    {
        if (replica.IsGone)
        {
            return;
        }

        replica.History.Record(tick, words);
        if (replica.Instance is { IsProxy: true } proxy && replica.History.NewestTick == tick)
        {
            Confirm(proxy);
        }

        if (replica.IsGone)
        {
            _ended.Add(replica);
            _tombstones.Enqueue(replica);
        }
    }

    private void EndUnlisted(int tick)
    {
        var listed = Enumerable.Range(0, Reader.Count).Select(Reader.ReplicaAt);
        foreach (var replica in _replicas.Values.Except(listed))
        {
            var words = replica.History.Newest.ToArray();
            words[Replica.HeaderWord] |= Replica.GoneBit;
            Update(replica, tick, words);
        }
    }

    private void UndoLocalWrites()
    {
        foreach (var written in _runner.World.Written)
        {
            written.ForgetWrite();
            if (written.IsProxy)
            {
                Confirm(written);
            }
        }

        _runner.World.Written.Clear();
    }

    private void Confirm(NetworkObject instance)
    {
        instance.Confirm();
        if (instance.IsPredicted)
        {
            _predictor.Add(instance);
        }
    }

    /// <summary>All get their state before the first hears of it, so that they find each other.</summary>
    private void SpawnNewborn()
    {
        if (_born.Count == 0)
        {
            return;
        }

        var newborn = _born[..CountNextBorn()];
        _born.RemoveRange(0, newborn.Count);
        foreach (var replica in newborn)
        {
            try
            {
                Embody(replica);
            }
            catch (Exception exception)
            {
                _runner.Application.Log.Exception(exception);
            }
        }

        foreach (var replica in newborn)
        {
            replica.Instance?.TellSpawned();
        }
    }

    private int CountNextBorn()
    {
        var (count, weight) = (0, 0);
        for (; count < _born.Count; count++)
        {
            // What the level has costs nothing, and nested objects are made already with the outer one.
            if (_born[count].Origin.Kind == OriginKind.Template)
            {
                weight += SnapshotReader.Weight(_born[count]);
                if (weight > MostBornAtOnce && count > 0)
                {
                    return count;
                }
            }
        }

        return count;
    }

    private void Embody(Replica replica)
    {
        var (world, origin) = (_runner.World, replica.Origin);
        if (FindInstance(replica) is not { IsValid: false } instance || !instance.IsAlive())
        {
            return;
        }

        if (origin.Kind == OriginKind.Scene && replica.IsGone)
        {
            world.Release(instance, isSceneObject: true);
            return;
        }

        if (!IsAlike(replica, instance))
        {
            return;
        }

        world.Add(instance, replica);
        Confirm(instance);
        Array.ForEach(instance.Poses, static pose => pose.Begin());
    }

    private NetworkObject? FindInstance(Replica replica)
    {
        var origin = replica.Origin;
        switch (origin.Kind)
        {
            case OriginKind.Template:
                if (!_runner.Templates.TryGetTemplate(origin.Template, out var template))
                {
                    Complain($"This peer knows no template {origin.Template}.");
                    return null;
                }

                return IsAlike(replica, template)
                    ? _runner.World.Acquire(new SpawnInfo(origin.Template, replica.Id, origin.Pose))
                    : null;
            case OriginKind.Nested:
                var outer = _runner.World.Find(new NetworkId(replica.Id.Raw - (uint)origin.NestedNumber));
                return outer?.Nested.Length >= origin.NestedNumber ? outer.Nested[origin.NestedNumber - 1] : null;
            default:
                var found = _runner.FindSceneObject(origin.Guid);
                if (found is null && !replica.IsGone)
                {
                    Complain($"The host's level has an object {origin.Guid} and this peer's has not.");
                }

                return found;
        }
    }

    private bool IsAlike(Replica replica, NetworkObject here)
    {
        if (here.Words.Length == replica.History.Size)
        {
            return true;
        }

        Complain(
            $"'{here.SceneObject}' has {replica.History.Size} words of state on the host and {here.Words.Length} here."
        );
        return false;
    }

    /// <summary>Once, since a host can invent thousands of objects.</summary>
    private void Complain(string difference)
    {
        if (!_hasComplained)
        {
            _hasComplained = true;
            _runner.Application.Log.Error(
                $"{difference} The two have different content; object by object, what differs does not appear here."
            );
        }
    }
}
