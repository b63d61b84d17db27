/*
 * Holds assets of one type in a dictionary by reference so that they can be fetched synchronously.
 * Preload fills it through LoadingFacade, LoadAsset adds single ones on demand, and the GetAsset
 * and TryGetAsset methods only read it, so an asset has to be loaded before they can find it.
 * Short ids are first translated to references by AssetLookup. The load handles are kept beside
 * the assets, and Dispose releases them together.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reactive.Disposables;
using Engine;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Every asset of one type, loaded beforehand, for code that cannot wait. Finding one allocates nothing.</summary>
public sealed class AssetCache<TAsset>(AssetLookup assetLookup, LoadingFacade loadingFacade) : IDisposable
    where TAsset : EngineObject
{
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly Dictionary<AssetReference, TAsset> _preloadedAssetLookup = new(
        AssetReferenceEqualityComparer.Default
    );

    /// <summary>All assets that have been loaded so far, in the order of the lookup.</summary>
    public IReadOnlyCollection<TAsset> AllAssets => _preloadedAssetLookup.Values;

    /// <summary>All assets there are, loaded or not.</summary>
    public IReadOnlyList<AssetReference> AllReferences => assetLookup.GetAllAssetReferences<TAsset>();

    /// <inheritdoc cref="Preload"/>
    public Task PreloadEveryAsset(TaskProgress taskProgress) => Preload(AllReferences, taskProgress);

    /// <summary>Loads what it does not have yet. Of a load that fails it keeps nothing.</summary>
    public async Task Preload(IReadOnlyList<AssetReference> references, TaskProgress taskProgress)
    {
        // Components go through an extra pass with its own progress step. It fills the dictionary,
        // so the second pass normally finds nothing left to load and just completes its step.
        if (typeof(TAsset).IsAssignableTo(typeof(Component)))
        {
            await taskProgress.AddDependency("CACHE_PREFABS", step => LoadMissing(references, step));
        }

        await taskProgress.AddDependency("CACHE_ASSETS", step => LoadMissing(references, step));
        taskProgress.ReportComplete();
    }

    /// <summary>Loads one before it returns if need be, from what is on the device.</summary>
    public TAsset LoadAsset(AssetReference reference)
    {
        if (!TryGetAsset(reference, out var asset))
        {
            var handle = Application.Current.Content.Load<TAsset>(reference);
            _compositeDisposable.Add(handle);
            _preloadedAssetLookup[reference] = asset = handle.Value;
        }

        return asset;
    }

    /// <summary>
    /// Throws with the short id if the lookup does not know it, and with the reference if the asset
    /// is known but not loaded.
    /// </summary>
    public TAsset GetAsset(ShortId shortId) =>
        TryGetReference(shortId, out var reference) ? GetAsset(reference) : throw Unknown(shortId);

    public TAsset GetAsset(AssetReference reference) =>
        TryGetAsset(reference, out var asset) ? asset : throw Unknown(reference);

    public bool TryGetAsset(ShortId shortId, [MaybeNullWhen(false)] out TAsset asset)
    {
        // Set up front because an unknown short id skips the second call, which would otherwise
        // assign it.
        asset = null;
        return TryGetReference(shortId, out var reference) && TryGetAsset(reference, out asset);
    }

    public bool TryGetAsset(AssetReference reference, [MaybeNullWhen(false)] out TAsset asset) =>
        _preloadedAssetLookup.TryGetValue(reference, out asset);

    public void Dispose()
    {
        // Emptied first, so that no lookup hands out an asset whose handle is released. A handle
        // added after disposal is disposed at once.
        _preloadedAssetLookup.Clear();
        _compositeDisposable.Dispose();
    }

    private static KeyNotFoundException Unknown(object key) => new($"Unknown {typeof(TAsset).FullName}: {key}");

    private bool TryGetReference(ShortId shortId, out AssetReference reference)
    {
        assetLookup.TryGetNetworkAssetId<TAsset>(shortId, out var id);
        return assetLookup.TryGetAssetReference(id, out reference);
    }

    private async Task LoadMissing(IReadOnlyList<AssetReference> references, TaskProgress step)
    {
        var missing = references.Where(each => !_preloadedAssetLookup.ContainsKey(each)).ToList();
        var handles = missing.ConvertAll(loadingFacade.GetLoadHandle);
        // Registered before anything is awaited, so that Dispose also releases the handles of a
        // load that fails.
        handles.ForEach(_compositeDisposable.Add);
        var downloads = await Task.WhenAll(handles.Select(handle => handle.DownloadModelTask));
        using var reports = LoadingFacade.CombineDownloadModels(downloads).UpdateTaskProgress(step);
        // Task.WhenAll keeps the order of its tasks, so assets[i] belongs to missing[i]. If one
        // load fails it throws here, and none of the batch enters the dictionary.
        var assets = await Task.WhenAll(handles.Select(handle => handle.LoadAssetAsync<TAsset>()));
        foreach (var (reference, asset) in missing.Zip(assets))
        {
            _preloadedAssetLookup[reference] = asset;
        }

        step.ReportComplete();
    }
}
