using Engine.Scenes;

namespace Engine.Net;

/// <summary>The objects that are spawned on one peer, and the changes of theirs that have not been passed on yet.</summary>
internal sealed class NetworkWorld(NetworkRunner runner, INetworkObjectProvider provider)
{
    private const int MostRoundsOfChanges = 64;

    private readonly Dictionary<NetworkId, NetworkObject> _objects = [];

    /// <summary>Raised for an object that has been told of its end and still has its state.</summary>
    public event Action<NetworkObject>? Removing;

    /// <summary>On the authority those to record; on a client the proxies to set right again.</summary>
    public List<NetworkObject> Written { get; } = [];

    public Queue<NetworkObject> Unannounced { get; } = [];

    public NetworkObject? Find(NetworkId id) => _objects.GetValueOrDefault(id);

    /// <summary>An instance of a template at its place, or null if the provider has none.</summary>
    public NetworkObject? Acquire(in SpawnInfo info)
    {
        var instance = provider.Acquire(runner, info);
        instance?.Transform.Pose = info.Pose;
        return instance;
    }

    public void Add(NetworkObject instance, Replica replica)
    {
        _objects.Add(replica.Id, instance);
        instance.Attach(runner, replica);
    }

    /// <summary>Ends an object and those that go with it, and gives it back to the provider.</summary>
    public void Remove(NetworkObject instance, bool release = true)
    {
        if (!instance.IsValid || instance.IsLeaving)
        {
            return;
        }

        var origin = instance.Replica!.Origin.Kind;
        instance.TellDespawned();
        foreach (var nested in instance.Nested)
        {
            Remove(nested, release: false);
        }

        if (instance.IsValid)
        {
            Removing?.Invoke(instance);
            _objects.Remove(instance.Id);
            instance.Detach();
        }

        if (release && origin != OriginKind.Nested)
        {
            Release(instance, origin == OriginKind.Scene);
        }
    }

    public void Release(NetworkObject instance, bool isSceneObject)
    {
        try
        {
            if (instance.IsAlive())
            {
                provider.Release(runner, instance, isSceneObject);
            }
        }
        catch (Exception exception)
        {
            runner.Application.Log.Exception(exception, instance);
        }
    }

    /// <summary>The youngest first, so that what an object has spawned goes before it.</summary>
    public void RemoveAll()
    {
        foreach (var instance in _objects.Values.OrderByDescending(instance => instance.Id).ToList())
        {
            if (instance.Replica?.Origin.Kind != OriginKind.Nested)
            {
                Remove(instance);
            }
        }
    }

    /// <summary>Calls change methods, then those of what these changed, until all is told.</summary>
    public void AnnounceChanges()
    {
        for (var round = 0; Unannounced.Count > 0; round++)
        {
            if (round == MostRoundsOfChanges)
            {
                runner.ComplainOnce(
                    "Change methods keep changing each other's state; the rest is told later.",
                    Unannounced.Peek()
                );
                return;
            }

            for (var left = Unannounced.Count; left > 0 && Unannounced.TryDequeue(out var changed); left--)
            {
                changed.Announce();
            }
        }
    }
}
