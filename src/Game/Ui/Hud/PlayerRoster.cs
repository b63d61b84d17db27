/*
 * Gathers the members of all team rosters into one observable collection. The constructor follows
 * the rosters already there and those added later; Follow then passes each member that joins or
 * leaves to Add or Remove. Dispose ends the following but leaves the collection as it stands.
 */
using System.Reactive.Disposables;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The characters of all players and bots, whatever their team, for as long as it is not disposed.</summary>
internal sealed class PlayerRoster : IDisposable
{
    private readonly ReactiveCollection<CharacterModel> _players = [];
    private readonly CompositeDisposable _subscriptions = [];

    public PlayerRoster(TeamManager.Model teams)
    {
        _subscriptions.Add(teams.TeamRosterModelLookup.ObserveAdd().Subscribe(added => Follow(added.Value)));
        foreach (var (_, roster) in teams.TeamRosterModelLookup)
        {
            Follow(roster);
        }
    }

    public IReadOnlyReactiveCollection<CharacterModel> Players => _players;

    public void Dispose() => _subscriptions.Dispose();

    private void Follow(TeamRoster.Model roster) =>
        _subscriptions.Add(
            roster.TeamMemberModels.Bind(
                added => Add(added.Value),
                removed => Remove(removed.Value),
                _ => { },
                () => { }
            )
        );

    private void Add(TeamMember.Model member)
    {
        // Takes in only characters that have a PlayFabDataModel and are not deployable, and none
        // twice.
        if (
            member.CharacterModel is { PlayFabDataModel: not null, IsDeployable: false } player
            && !_players.Contains(player)
        )
        {
            _players.Add(player);
        }
    }

    private void Remove(TeamMember.Model member)
    {
        // Needs no such test, as removing a character that was never taken in changes nothing.
        if (member.CharacterModel is { } player)
        {
            _players.Remove(player);
        }
    }
}
