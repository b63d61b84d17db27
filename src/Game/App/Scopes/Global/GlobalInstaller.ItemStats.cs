using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterItemStats(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<AssetCache<AbilityConfig>>();
        builder.Register<AssetCache<BodyArmourStatsAsset>>();
        builder.Register<AssetCache<CharacterStatsAsset>>();
        builder.Register<AssetCache<FirearmStatsAsset>>();
        builder.Register<AssetCache<AttachmentStatsAsset>>();
        builder.Register<LoadItemStats>();
    }
}
