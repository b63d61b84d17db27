using Engine;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Keeps loaded the assets that replace others. They are found by name, so any copy of an original matches.</summary>
internal sealed class LoadedOverrides<T> : IDisposable
    where T : DataAsset
{
    private readonly Dictionary<string, ContentHandle<T>> _byOriginalName = [];

    public T? Find(T? original) => original is null ? null : _byOriginalName.GetValueOrDefault(original.Name)?.Value;

    /// <summary>What had loaded before a failure is held until this is disposed.</summary>
    public async Task LoadAsync(IEnumerable<(T Original, AssetReference<T> Override)> entries)
    {
        await Task.WhenAll(entries.Select(entry => LoadAsync(entry.Original.Name, entry.Override)));
    }

    public void Dispose()
    {
        foreach (var handle in _byOriginalName.Values)
        {
            handle.Dispose();
        }

        _byOriginalName.Clear();
    }

    private async Task LoadAsync(string name, AssetReference<T> reference)
    {
        var handle = await Application.Current.Content.LoadAsync(reference);
        if (!_byOriginalName.TryAdd(name, handle))
        {
            handle.Dispose();
            throw new ContentException($"A language replaces '{name}' twice.");
        }
    }
}
