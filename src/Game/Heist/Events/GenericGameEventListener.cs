/*
 * Sets up event counting for one team when it starts. On the server, Start copies the authored
 * tracker, builds its constraints, subscribes it to the team's forwarding publisher and hands it
 * to the networked tracker if there is one. Elsewhere nothing is subscribed.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Heist;

public interface IListenToGenericGameEvents
{
    GenericGameEventTracker GenericGameEventTracker { get; }
}

/// <summary>Counts a team's events on the authority, from its start on. With no team of its own it hears the heisters.</summary>
public sealed class GenericGameEventListener : Component, IListenToGenericGameEvents, IValidated
{
    [Serialized]
    internal GenericGameEventTracker _genericGameEventTracker = null!;

    [AutoGet]
    internal NetworkedGenericGameEventTracker? _networkedGenericGameEventTracker;

    [Serialized]
    internal TeamOwner? _teamOwner;

    [Serialized]
    internal StaticTeamOwner? _staticTeamOwner;

    [Inject]
    private NetworkRunner _networkRunner = null!;

    [Inject]
    private TeamManager _teamManager = null!;

    [Inject]
    private MetaDataConstraintsFactory _metaDataConstraintsFactory = null!;

    /// <summary>
    /// Returns the authored template, not the copy that Start builds and that does the counting.
    /// </summary>
    public GenericGameEventTracker GenericGameEventTracker => _genericGameEventTracker;

    /// <summary>
    /// A missing owner or a TeamId of 0 or less falls back to the heisters.
    /// </summary>
    internal NetworkTeamId StaticTeam =>
        _staticTeamOwner is { TeamId: > 0 } ? _staticTeamOwner.NetworkTeam : NetworkTeamId.Heisters;

    void IValidated.OnValidate()
    {
        // Start prefers the TeamOwner, so with both set the static team could be passed over
        // unnoticed.
        if (_teamOwner is not null && _staticTeamOwner is not null)
        {
            throw new ContentException(
                "GenericGameEventListener with both a TeamOwner and a StaticTeamOwner detected."
            );
        }
    }

    protected override void Start()
    {
        if (!_networkRunner.IsServer)
        {
            return;
        }

        // Counting in a copy leaves the template untouched. Build has to precede Subscribe, which
        // asks the tracker for the metadata types of its built constraints.
        var tracker = new GenericGameEventTracker(_genericGameEventTracker).Build(_metaDataConstraintsFactory);
        // The team is read once, here. An owner that is not yet valid or assigned falls through to
        // StaticTeam, and a later assignment is not followed.
        var team = _teamOwner is { Object.IsValid: true, TeamAssigned: true } ? _teamOwner.Team : StaticTeam;
        _teamManager.GetOrCreateTeamForwardingGameEventPublisher(team).Subscribe(tracker);
        _networkedGenericGameEventTracker?.GenericGameEventTracker = tracker;
    }
}
