using System.Reactive.Disposables;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Keeps loaded the assets that replace others. They are found by name, so any copy of an original matches.</summary>
internal sealed class LoadedOverrides<T> : IDisposable
    where T : DataAsset
{
    private readonly Dictionary<string, T> _byOriginalName = [];
    private readonly CompositeDisposable _handles = [];

    public T? Find(T? original) => original is null ? null : _byOriginalName.GetValueOrDefault(original.Name);

    /// <summary>What had loaded before a failure is held until this is disposed.</summary>
    public Task LoadAsync(LoadingFacade loading, IEnumerable<(T Original, AssetReference<T> Override)> entries) =>
        Task.WhenAll(entries.Select(entry => LoadAsync(loading.GetLoadHandle(entry.Override), entry.Original.Name)));

    public void Dispose()
    {
        _byOriginalName.Clear();
        _handles.Dispose();
    }

    private async Task LoadAsync(LoadingFacade.Handle handle, string name)
    {
        _handles.Add(handle);
        if (!_byOriginalName.TryAdd(name, await handle.LoadAssetAsync<T>()))
        {
            throw new ContentException($"A language replaces '{name}' twice.");
        }
    }
}
