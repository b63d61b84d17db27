using Engine.Content.Packages;
using Engine.Scenes;

namespace Engine.Content;

/// <summary>Holds the packages of one key from the start, so that nothing that it counts on is unloaded meanwhile.</summary>
internal sealed class PendingLoad
{
    private readonly CatalogueEntry _entry;

    public PendingLoad(Shelf shelf, ContentKey key)
    {
        _entry = shelf.Catalogue.Find(key) ?? throw new ContentException($"The catalogue has no content '{key}'.");
        Shelf = shelf;
        shelf.Hold(_entry);
    }

    public Shelf Shelf { get; }
    public List<PackageInfo> Packages => Shelf.Catalogue.PackagesOf(_entry.Guid);
    public UnitAddress Root => new(_entry.Package, Guid.Parse(_entry.Guid));

    public void OpenAll() => Shelf.OpenAll(_entry);

    /// <summary>Lets go of the packages when they have been read, which a read that has failed has been too.</summary>
    public async Task Release(Task reading)
    {
        await reading.ConfigureAwait(
            ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.SuppressThrowing
        );
        Release();
    }

    /// <summary>Hands the packages over to a handle.</summary>
    public ContentHandle<T> Finish<T>(EngineObject root)
        where T : class
    {
        if ((root as T ?? (root as SceneObject)?.Get<T>()) is { } value)
        {
            return new ContentHandle<T>(value, Release);
        }

        var actual = root is SceneObject ? "a template that has none on its root" : $"a {root.GetType().Name}";
        throw new ContentException($"a {typeof(T).Name} was expected, and it is {actual}.");
    }

    /// <summary>Lets go of the packages, and says what to throw.</summary>
    public Exception Abandon(Exception cause)
    {
        Release();
        return cause is OperationCanceledException
            ? cause
            : new ContentException($"'{_entry.Address}' cannot be loaded: {cause.Message}", cause);
    }

    private void Release() => Shelf.Release(_entry);
}
