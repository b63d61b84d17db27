/*
 * Registers the launcher of a match and the services for set pieces, the nav mesh, the prewarming
 * of NPC loadouts and the contract.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchScope
{
    [Serialized]
    internal MatchLauncher _matchLauncher = null!;

    partial void RegisterLauncher(ScopeBuilder builder)
    {
        // The launcher already exists as a serialized reference, so it goes in as an instance.
        builder.RegisterInstance(_matchLauncher).AsSelfAndInterfaces();
        builder.Register<LevelSetPieceSpawner>();
        builder.Register<LevelNavMeshBuilder>();
        builder.Register<NpcLoadoutPrewarmer>();
        builder.Register<MatchContract>();
    }
}
