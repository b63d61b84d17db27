using System.Security.Cryptography;
using System.Text;
using Engine.Content;
using Engine.Scenes;

namespace Engine.Net;

/// <summary>
/// Makes its scene object one that all peers share, with the behaviours on and below it. A networked object below
/// another in a template is nested: it has an id of its own, and comes and goes with the outer one.
/// </summary>
public sealed partial class NetworkObject : Component
{
    [Serialized]
    internal Guid _guid;

    private Guid? _placeGuid;
    private SimulationBehaviour[]? _behaviours;
    private NetworkObject[]? _nested;

    /// <summary>None while it is not spawned, also for the nested objects of one that went back to its pool.</summary>
    public NetworkId Id { get; private set; }

    /// <summary>Null while it is not spawned.</summary>
    public NetworkRunner Runner { get; private set; } = null!;

    public bool IsValid => Id.IsValid;

    /// <summary>Names it in a level on all peers: as authored, or else worked out from its place in the hierarchy.</summary>
    public Guid Guid => _guid != Guid.Empty ? _guid : _placeGuid ??= GuidFrom(PlaceOf(SceneObject));

    /// <summary>The player whose input it gets, and whose client predicts it.</summary>
    public PlayerRef InputAuthority =>
        IsValid ? new PlayerRef(_words[Replica.HeaderWord] & ~Replica.GoneBit) : PlayerRef.None;

    public bool HasStateAuthority => IsValid && Runner.IsServer;

    public bool HasInputAuthority => InputAuthority is { IsValid: true } player && player == Runner.LocalPlayer;

    /// <summary>Whether this peer only follows it. What a proxy writes lasts until the next snapshot and is told to nobody.</summary>
    public bool IsProxy { get; private set; }

    /// <summary>In hierarchy order, without those of nested objects.</summary>
    public ReadOnlySpan<SimulationBehaviour> Behaviours => _behaviours ??= Assemble();

    /// <summary>All networked objects below it when this was first asked, in hierarchy order.</summary>
    public ReadOnlySpan<NetworkObject> Nested =>
        _nested ??= [
            .. SceneObject.GetAllInChildren<NetworkObject>(includeInactive: true).Where(other => other != this),
        ];

    internal bool IsAssembled => _behaviours is not null;

    internal bool IsPredicted { get; private set; }

    /// <summary>True from its first <c>Despawned</c> on, so that nobody despawns it a second time from there.</summary>
    internal bool IsLeaving { get; private set; }

    internal Replica? Replica { get; private set; }

    internal PoseBehaviour[] Poses { get; private set; } = [];

    /// <summary>Hands it to a player, or with none takes it back. Only the authority can.</summary>
    public void AssignInputAuthority(PlayerRef player)
    {
        if (!IsValid)
        {
            throw new InvalidOperationException($"'{SceneObject}' is not spawned, so nobody can control it.");
        }

        if (Runner.HasRightTo(nameof(AssignInputAuthority), this))
        {
            NoteWrite();
            Words[Replica.HeaderWord] = Math.Max(player.Raw, 0);
        }
    }

    public void RemoveInputAuthority() => AssignInputAuthority(PlayerRef.None);

    private static Guid GuidFrom(string name) => new(SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, 16));

    internal SimulationBehaviour? BehaviourAt(int index) =>
        (uint)index < (uint)Behaviours.Length ? Behaviours[index].OrNull() : null;

    /// <summary>Gives it its identity and the initial state of its behaviours.</summary>
    internal void Attach(NetworkRunner runner, Replica replica)
    {
        (Runner, Replica, Id, IsLeaving) = (runner, replica, replica.Id, false);
        replica.Instance = this;
        Words.AsSpan().Clear();
        foreach (var behaviour in Behaviours)
        {
            behaviour.Runner = runner;
            (behaviour as NetworkBehaviour)?.Bind(Words);
        }

        ResetChanges();
    }

    internal void TellSpawned()
    {
        var id = Id;
        foreach (var behaviour in IsValid ? Behaviours : [])
        {
            Runner.Schedule.Add(behaviour);
        }

        for (var index = 0; index < Behaviours.Length && IsValid && Id == id; index++)
        {
            BehaviourAt(index)?.Run(SimulationBehaviour.Step.Spawned);
        }
    }

    internal void TellDespawned()
    {
        IsLeaving = true;
        for (var index = 0; index < Behaviours.Length && IsValid; index++)
        {
            BehaviourAt(index)?.Run(SimulationBehaviour.Step.Despawned);
        }
    }

    internal void Detach()
    {
        foreach (var behaviour in Behaviours)
        {
            Runner.RemoveBehaviour(behaviour);
            behaviour.Runner = null!;
            (behaviour as NetworkBehaviour)?.Unbind();
        }

        Replica!.Instance = null;
        (Runner, Replica, Id, IsProxy, IsPredicted) = (null!, null, NetworkId.None, false, false);
    }

    /// <summary>Leaves the session because its scene object is being destroyed.</summary>
    internal void Abandon() => Runner?.World.Remove(this, release: false);

    private protected override void TearDown()
    {
        Abandon();
        base.TearDown();
    }

    private static string PlaceOf(SceneObject place)
    {
        var siblings = place.Parent?.Children.ToArray() ?? place.Scene?.Roots ?? [];
        var namesakesBefore = siblings.TakeWhile(other => other != place).Count(other => other.Name == place.Name);
        return $"{(place.Parent is { } parent ? PlaceOf(parent) : "")}/{place.Name}#{namesakesBefore}";
    }

    private SimulationBehaviour[] Assemble()
    {
        var behaviours = SceneObject
            .GetAllInChildren<SimulationBehaviour>(includeInactive: true)
            .FindAll(behaviour => behaviour.SceneObject.GetInParents<NetworkObject>() == this);
        foreach (var (index, behaviour) in behaviours.Index())
        {
            (behaviour.Object, behaviour.IndexInObject) = (this, index);
        }

        Poses = [.. behaviours.OfType<PoseBehaviour>()];
        LayOut(behaviours.OfType<NetworkBehaviour>());
        return [.. behaviours];
    }
}
