/*
 * Pairs each asset with one uploaded copy and the version it was made from. Of returns the current
 * copy or uploads a new one, while Sweep frees those that are no longer wanted. The weak table
 * finds the newest entry of an asset; the list holds every copy not yet freed, including replaced
 * ones, so that Sweep and Dispose can reach them.
 */
using System.Runtime.CompilerServices;
using Engine.Content;

namespace Engine.Desktop;

/// <summary>The copies of assets on the graphics card. It keeps no asset alive, and frees a copy once its asset is gone.</summary>
internal sealed class GpuCache<TAsset, TCopy>(Func<TAsset, int> versionOf, Func<TAsset, TCopy> upload) : IDisposable
    where TAsset : DataAsset
    where TCopy : class, IDisposable
{
    private readonly ConditionalWeakTable<TAsset, Entry> _byAsset = [];
    private readonly List<Entry> _entries = [];

    public int Count => _entries.Count;

    /// <summary>
    /// Never uploads: an unknown asset and an outdated copy both give null.
    /// </summary>
    public TCopy? Find(TAsset asset) =>
        _byAsset.TryGetValue(asset, out var entry) && entry.Version == versionOf(asset) ? entry.Copy : null;

    public TCopy Of(TAsset asset)
    {
        if (Find(asset) is { } known)
        {
            return known;
        }

        var entry = new Entry(new WeakReference<TAsset>(asset), versionOf(asset), upload(asset));
        // Points the asset at the new entry. The outdated one stays in the list, its copy still
        // usable, until the next Sweep. The cache owns the copies, so callers must not dispose
        // them.
        _byAsset.AddOrUpdate(asset, entry);
        _entries.Add(entry);
        return entry.Copy;
    }

    /// <summary>Frees the copies of assets that have been destroyed, collected or changed.</summary>
    public void Sweep()
    {
        // Runs backwards, so that removing an entry does not shift those still to be visited.
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            var entry = _entries[i];
            if (entry.Asset.TryGetTarget(out var asset) && !asset.IsDestroyed && versionOf(asset) == entry.Version)
            {
                continue;
            }

            // After a change from version 1 to 2, the table may already lead to the entry for 2.
            // Sweeping the entry for 1 must then leave it there, or the fresh copy would be
            // uploaded again.
            if (asset is not null && _byAsset.TryGetValue(asset, out var current) && ReferenceEquals(current, entry))
            {
                _byAsset.Remove(asset);
            }

            entry.Copy.Dispose();
            _entries.RemoveAt(i);
        }
    }

    public void Dispose() => _entries.ForEach(entry => entry.Copy.Dispose());

    /// <summary>
    /// The list holds entries strongly, so the asset is referred to weakly. For the same reason a
    /// copy must not hold on to its asset.
    /// </summary>
    private sealed record Entry(WeakReference<TAsset> Asset, int Version, TCopy Copy);
}
