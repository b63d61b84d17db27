using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of a match: its launcher, its installer, then the other components of its template.</summary>
public sealed class MatchScope : InstallableScope
{
    [Serialized]
    internal MatchLauncher _matchLauncher = null!;

    [Serialized]
    internal NetworkRunner _session = null!;

    [Serialized]
    internal TeamManager _teamManager = null!;

    [Serialized]
    internal TeamsDescriptionAsset _teamsDescription = null!;

    [Serialized]
    internal LevelObjectiveDirector _levelObjectiveDirector = null!;

    [Serialized]
    internal PerceptionController _perceptionController = null!;

    [Serialized]
    internal DropManager _dropManager = null!;

    [Serialized]
    internal OutlineDescriptionAsset _outlineDescriptionAsset = null!;

    [Serialized]
    internal MusicManager _musicManager = null!;

    [Serialized]
    internal SpawnPointManager _spawnPointManager = null!;

    [Serialized]
    internal SpawnPointParentManager _spawnPointParentManager = null!;

    protected override void Configure(ScopeBuilder builder)
    {
        builder.RegisterInstance(_matchLauncher).AsSelfAndInterfaces();
        builder.Register<LevelSetPieceSpawner>();
        builder.Register<LevelNavMeshBuilder>();
        builder.Register<NpcLoadoutPrewarmer>();
        builder.Register<MatchContract>();

        base.Configure(builder);

        builder.RegisterInstance(_session);
        builder.RegisterInstance(_teamManager);
        builder.RegisterInstance(_teamsDescription);
        builder.RegisterInstance(_levelObjectiveDirector);
        builder.RegisterInstance(_perceptionController);
        builder.RegisterInstance(_dropManager);
        builder.RegisterInstance(_outlineDescriptionAsset);
        builder.RegisterInstance(_musicManager);
        builder.RegisterBuildCallback(scope => scope.Inject(_musicManager));
        builder.RegisterInstance(_spawnPointManager).AsSelfAndInterfaces();
        builder.RegisterInstance(_spawnPointParentManager);
    }
}
