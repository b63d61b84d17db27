/*
 * Registers the session, the teams and the spawn points of a match. Five of these services are
 * serialized references that go in as ready instances, so the fields have to be set before the
 * scope is configured. The local player's components get a locator instead.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal NetworkRunner _session = null!;

    [Serialized]
    internal TeamManager _teamManager = null!;

    [Serialized]
    internal TeamsDescriptionAsset _teamsDescription = null!;

    [Serialized]
    internal SpawnPointManager _spawnPointManager = null!;

    [Serialized]
    internal SpawnPointParentManager _spawnPointParentManager = null!;

    partial void RegisterSession(ScopeBuilder builder) => builder.RegisterInstance(_session);

    partial void RegisterTeams(ScopeBuilder builder)
    {
        builder.RegisterInstance(_teamManager);
        builder.RegisterInstance(_teamsDescription);
        builder.Register<Locator<LocalPlayerComponents>>();
    }

    partial void RegisterSpawnPoints(ScopeBuilder builder)
    {
        // This manager can be resolved by its interfaces too, the parent manager by its own type
        // alone.
        builder.RegisterInstance(_spawnPointManager).AsSelfAndInterfaces();
        builder.RegisterInstance(_spawnPointParentManager);
    }
}
