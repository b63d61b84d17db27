using System.Diagnostics.CodeAnalysis;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The recoil patterns of a match, from each firearm's base stats.</summary>
public sealed class BakedFirearmStatsCache(
    AssetCache<FirearmAssets> firearms,
    AssetCache<FirearmStatsAsset> firearmStats,
    DeterministicRandomCache randomCache
)
{
    private readonly Dictionary<FirearmLoadoutBlueprint, BakedFirearmStats> _baked = new(3);

    /// <summary>Never waits: false, and nothing is kept, while the firearm's assets are not loaded.</summary>
    public bool TryGetBakedFirearmStatsAsync(
        FirearmLoadoutBlueprint blueprint,
        [NotNullWhen(true)] out BakedFirearmStats? baked
    )
    {
        if (
            !_baked.TryGetValue(blueprint, out baked)
            && firearms.TryGetAsset(blueprint.FirearmAssets, out var assets)
            && firearmStats.TryGetAsset(assets.ShortId, out var stats)
        )
        {
            _baked[blueprint] = baked = new(randomCache, stats.FirearmStats);
        }

        return baked is not null;
    }
}
