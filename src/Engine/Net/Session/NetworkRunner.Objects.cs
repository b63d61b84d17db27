using System.Runtime.InteropServices;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Net;

public sealed partial class NetworkRunner
{
    private readonly Dictionary<Guid, NetworkObject> _sceneObjects = [];

    internal NetworkWorld World { get; private set; } = null!;

    /// <summary>The arguments of the remote call that is being made.</summary>
    internal List<int> CallArguments { get; } = [];

    /// <summary>Makes an object on all peers; its first tick is the next. On a client nothing happens, and it gives null.</summary>
    /// <param name="template">Must be among <see cref="Templates"/>.</param>
    /// <param name="position">The template's own if none is given.</param>
    /// <param name="rotation">The template's own if none is given.</param>
    /// <param name="inputAuthority">The player who controls it and its nested objects.</param>
    /// <param name="beforeSpawned">May set networked state; every peer is told of that as of a change.</param>
    /// <param name="predictionKey">Has no effect.</param>
    public NetworkObject? Spawn(
        NetworkObject template,
        Vector3? position = null,
        Quaternion? rotation = null,
        PlayerRef inputAuthority = default,
        Action<NetworkObject>? beforeSpawned = null,
        PredictionKey? predictionKey = null
    )
    {
        if (!HasRightTo(nameof(Spawn), template) || IsShutDown)
        {
            return null;
        }

        if (!Templates.TryGetId(template, out var templateId))
        {
            throw new InvalidOperationException(
                $"'{template.SceneObject}' is not among the session's loaded templates; nothing is spawned."
            );
        }

        var pose = new Pose(position ?? template.Transform.Position, rotation ?? template.Transform.Rotation);
        if (!pose.IsFinite)
        {
            throw new ArgumentException($"'{template.SceneObject}' cannot be spawned at {pose}.");
        }

        var id = Authority.ReserveIds(1 + template.Nested.Length);
        if (World.Acquire(new SpawnInfo(templateId, id, pose)) is not { } instance)
        {
            return null;
        }

        Authority.Add(instance, id, new Origin(OriginKind.Template, templateId, pose), inputAuthority);
        var nested = instance.Nested[..Math.Min(instance.Nested.Length, template.Nested.Length)];
        for (var number = 1; number <= nested.Length; number++)
        {
            Authority.Add(
                nested[number - 1],
                new NetworkId(id.Raw + (uint)number),
                new Origin(OriginKind.Nested, NestedNumber: number),
                inputAuthority
            );
        }

        Prepare(instance, beforeSpawned);
        foreach (var member in (ReadOnlySpan<NetworkObject>)[instance, .. nested])
        {
            if (instance.Id == id)
            {
                member.TellSpawned();
            }
        }

        return instance;
    }

    /// <summary>The same for a template that is known by a component of its root; gives that component of the instance.</summary>
    public T? Spawn<T>(
        T template,
        Vector3? position = null,
        Quaternion? rotation = null,
        PlayerRef inputAuthority = default,
        Action<T>? beforeSpawned = null,
        PredictionKey? predictionKey = null
    )
        where T : Component =>
        Spawn(
            template.SceneObject.Require<NetworkObject>(),
            position,
            rotation,
            inputAuthority,
            beforeSpawned is null ? null : instance => beforeSpawned(instance.SceneObject.Require<T>()),
            predictionKey
        )
            ?.SceneObject.Get<T>();

    /// <summary>Ends an object on all peers, here at once. Nothing happens on a client, or to one that is not spawned.</summary>
    public void Despawn(NetworkObject? instance)
    {
        if (instance is not { IsValid: true } || !HasRightTo(nameof(Despawn), instance))
        {
            return;
        }

        if (instance.Replica!.Origin.Kind == OriginKind.Nested)
        {
            throw new InvalidOperationException(
                $"'{instance.SceneObject}' is nested, and goes only with the object above it."
            );
        }

        World.Remove(instance);
    }

    /// <summary>
    /// Makes the networked objects of a level known. The authority spawns them as soon as it runs, all with their
    /// state before the first hears of it; a client, when a snapshot names their GUIDs.
    /// </summary>
    public void RegisterSceneObjects(IEnumerable<NetworkObject> objects)
    {
        var added = objects.Where(instance => _sceneObjects.GetValueOrDefault(instance.Guid) != instance).ToList();
        if (
            added
                .GroupBy(instance => instance.Guid)
                .FirstOrDefault(same => same.Count() > 1 || _sceneObjects.ContainsKey(same.Key)) is
            { } twins
        )
        {
            throw new InvalidOperationException(
                $"The GUID of '{twins.Last().SceneObject}' belongs to another object too; nothing is registered."
            );
        }

        foreach (var instance in added)
        {
            // Whatever is put below it from now on is no part of it.
            _ = instance.Nested;
            _sceneObjects.Add(instance.Guid, instance);
        }

        if (IsRunning)
        {
            SpawnSceneObjects(added);
        }
    }

    /// <summary>Null if no such object is spawned here.</summary>
    public NetworkObject? FindObject(NetworkId id) => World?.Find(id);

    /// <summary>The first behaviour of a class or interface that belongs to an object; null if there is none.</summary>
    public T? FindBehaviour<T>(NetworkId id)
        where T : class
    {
        foreach (var behaviour in FindObject(id) is { } found ? found.Behaviours : [])
        {
            if (behaviour is T match && !behaviour.IsDestroyed)
            {
                return match;
            }
        }

        return null;
    }

    /// <summary>Adds all the session's behaviours of a class or interface to a list of the caller's, enabled or not.</summary>
    public List<T> GetAllBehaviours<T>(List<T> into)
        where T : class
    {
        Schedule.Collect(into);
        return into;
    }

    /// <summary>Takes a behaviour out of ticks, frames and searches on this peer, until it is next spawned.</summary>
    public void RemoveBehaviour(SimulationBehaviour behaviour) => Schedule.Remove(behaviour);

    internal NetworkObject? FindSceneObject(Guid guid) =>
        (
            _args.SceneManager?.TryResolveSceneObject(this, guid, out var found) == true
                ? found
                : _sceneObjects.GetValueOrDefault(guid)
        ).OrNull();

    /// <summary>Sends the call that is being made to one player, or to all.</summary>
    internal void SendCall(RemoteCall call, PlayerRef? target) =>
        (Peer as AuthorityPeer)?.SendCall(call, CollectionsMarshal.AsSpan(CallArguments), target);

    private void SpawnSceneObjects(List<NetworkObject> objects)
    {
        if (IsServer)
        {
            objects.ForEach(instance =>
                Authority.Add(
                    instance,
                    Authority.ReserveIds(1),
                    new Origin(OriginKind.Scene, Guid: instance.Guid),
                    PlayerRef.None
                )
            );
            objects.ForEach(instance => instance.TellSpawned());
        }
    }

    private void Prepare(NetworkObject instance, Action<NetworkObject>? beforeSpawned)
    {
        try
        {
            beforeSpawned?.Invoke(instance);
        }
        catch (Exception exception)
        {
            Application.Log.Exception(exception, instance);
        }
    }
}
