/*
 * Registers one AssetCache for each kind of stats asset, the descriptions of friends and enemies,
 * and LoadItemStats.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    [Serialized]
    internal FriendAndEnemyDescriptionAsset _friendAndEnemyDescriptionAsset = null!;

    partial void RegisterItemStats(ScopeBuilder builder, Transform scopeTransform)
    {
        // Each closed generic type is a registration of its own. A new kind of stats asset needs
        // its own line, or its cache cannot be resolved.
        builder.Register<AssetCache<AbilityConfig>>();
        builder.Register<AssetCache<BodyArmourStatsAsset>>();
        builder.Register<AssetCache<CharacterStatsAsset>>();
        builder.Register<AssetCache<FirearmStatsAsset>>();
        builder.Register<AssetCache<AttachmentStatsAsset>>();
        builder.Register<AssetCache<SkillTreeAsset>>();
        builder.RegisterDataAsset(_friendAndEnemyDescriptionAsset);
        builder.Register<LoadItemStats>();
    }
}
