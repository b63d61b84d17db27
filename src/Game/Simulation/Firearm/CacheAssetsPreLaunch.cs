using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Fills one of a match's asset caches before its first tick, which cannot wait.</summary>
public sealed class CacheAssetsPreLaunch<TAsset>(AssetCache<TAsset> cache) : IRequirePreLaunchInit
    where TAsset : EngineObject
{
    public LocalisationKey Description => "PRELOAD_ASSETS";

    public Task PreLaunchInitAsync(TaskProgress taskProgress) => cache.PreloadEveryAsset(taskProgress);
}
