using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public static class StatsRegistrations
{
    /// <summary>The tables of what items do, kept from the first loading on.</summary>
    public static void RegisterItemStats(this ScopeBuilder builder)
    {
        builder.Register<AssetCache<AbilityConfig>>();
        builder.Register<AssetCache<BodyArmourStatsAsset>>();
        builder.Register<AssetCache<CharacterStatsAsset>>();
        builder.Register<AssetCache<FirearmStatsAsset>>();
        builder.Register<AssetCache<AttachmentStatsAsset>>();
        builder.Register<AssetCache<SkillTreeAsset>>();
    }
}
