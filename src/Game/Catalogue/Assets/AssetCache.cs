using System.Reactive.Disposables;
using Engine.Content;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Loads single assets when they are asked for, and keeps them as long as its scope lasts.</summary>
public sealed class AssetCache(LoadingFacade loadingFacade, AssetLookup assetLookup) : IDisposable
{
    private readonly CompositeDisposable _compositeDisposable = [];
    private readonly Dictionary<(string Guid, Type Type), Task> _loads = [];

    /// <summary>All who ask share one load, which goes on when one of them cancels. A load that failed is tried anew.</summary>
    public Task<T> LoadAssetAsync<T>(AssetReference reference, CancellationToken cancellation = default)
        where T : class
    {
        var key = (reference.AssetGuid, typeof(T));
        if (_loads.GetValueOrDefault(key) is not Task<T> { IsFaulted: false, IsCanceled: false } load)
        {
            var handle = loadingFacade.GetLoadHandle(reference);
            _compositeDisposable.Add(handle);
            _loads[key] = load = handle.LoadAssetAsync<T>();
        }

        return load.WaitAsync(cancellation);
    }

    public Task<T> LazyLoadAssetAsync<T>(ShortId shortId)
        where T : EngineObject =>
        assetLookup.TryGetAssetReference<T>(shortId, out var reference)
            ? LoadAssetAsync<T>(reference)
            : Task.FromException<T>(
                new InvalidKeyException($"Unknown ShortId: {shortId} for type: {typeof(T).FullName}")
            );

    public void Dispose()
    {
        _compositeDisposable.Clear();
        _loads.Clear();
    }
}
