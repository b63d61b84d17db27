using Engine.Content.Packages;
using Engine.Scenes;

namespace Engine.Content;

public enum SceneLoadMode
{
    /// <summary>Takes the place of all loaded scenes.</summary>
    Single,
    Additive,
}

/// <summary>
/// Loads assets, templates and scenes from packages, on the main thread. A load succeeds whole or fails with one
/// <see cref="ContentException"/> and leaves nothing behind.
/// </summary>
public sealed partial class ContentStore
{
    /// <summary>How many loads keep that package of the current catalogue.</summary>
    public int ReferenceCount(string package) => _shelf?.ReferenceCount(package) ?? 0;

    /// <inheritdoc cref="LoadAsync{T}(ContentKey, CancellationToken)"/>
    public Task<ContentHandle<T>> LoadAsync<T>(AssetReference<T> reference, CancellationToken cancellation = default)
        where T : EngineObject => LoadAsync<T>((ContentKey)reference, cancellation);

    /// <summary>Loads an asset, a template, or a component of a template's root; it downloads what is missing.</summary>
    public async Task<ContentHandle<T>> LoadAsync<T>(ContentKey key, CancellationToken cancellation = default)
        where T : class
    {
        await InitialiseAsync();
        var load = new PendingLoad(_shelf!, key);
        try
        {
            if (!load.IsLoaded)
            {
                await FetchMissingAsync(load.Packages, cancellation);
                await Task.Run(load.Unpack, cancellation);
            }

            cancellation.ThrowIfCancellationRequested();
            return load.Finish<T>();
        }
        catch (Exception exception)
        {
            throw load.Abandon(exception);
        }
    }

    /// <summary>Loads before it returns, from what is on the device: for built-in content and for tests.</summary>
    public ContentHandle<T> Load<T>(ContentKey key)
        where T : class
    {
        var load = new PendingLoad(_shelf ??= Shelve(Local.ReadCatalogue()), key);
        try
        {
            load.Unpack();
            return load.Finish<T>();
        }
        catch (Exception exception)
        {
            throw load.Abandon(exception);
        }
    }

    /// <summary>Makes a scene whose one root is a copy of a template. The scene and the handle end each other.</summary>
    /// <param name="key">Of the template, whose name the scene takes.</param>
    /// <param name="mode">Other scenes are unloaded only once this one has been read.</param>
    /// <param name="cancellation">Gives up before any scene is touched.</param>
    public async Task<ContentHandle<Scene>> LoadSceneAsync(ContentKey key, SceneLoadMode mode, CancellationToken cancellation = default)
    {
        var scenes = Application.Current.Scenes;
        var template = await LoadAsync<SceneObject>(key, cancellation);
        var root = template.Value.Clone();
        if (mode == SceneLoadMode.Single)
        {
            scenes.UnloadAll();
        }

        var scene = scenes.CreateScene(root.Name);
        scenes.Unloaded += ReleaseWithScene;
        scene.Add(root);
        return new ContentHandle<Scene>(scene, () => scenes.Unload(scene));

        void ReleaseWithScene(Scene unloaded)
        {
            if (unloaded == scene)
            {
                scenes.Unloaded -= ReleaseWithScene;
                template.Dispose();
            }
        }
    }

    /// <summary>Holds the packages of one key from the start, so that nothing that it counts on is unloaded meanwhile.</summary>
    private sealed class PendingLoad
    {
        private readonly Shelf _shelf;
        private readonly CatalogueEntry _entry;
        private readonly UnitAddress _root;
        private (UnitAddress, StoredUnit)[] _unpacked = [];

        public PendingLoad(Shelf shelf, ContentKey key)
        {
            _shelf = shelf;
            _entry = shelf.Catalogue.Find(key) ?? throw new ContentException($"The catalogue has no content '{key}'.");
            _root = new UnitAddress(_entry.Package, Guid.Parse(_entry.Guid));
            Packages = shelf.Catalogue.PackagesOf(key);
            shelf.Hold(Packages);
        }

        public List<PackageInfo> Packages { get; }

        public bool IsLoaded => _shelf.Find(_root) is not null;

        public void Unpack() => _unpacked = _shelf.Unpack(_root);

        public ContentHandle<T> Finish<T>()
            where T : class
        {
            _shelf.Materialise(_unpacked);
            _unpacked = [];
            var root = _shelf.Find(_root)![0];
            var actual = root is SceneObject ? "a template that has none on its root" : $"a {root.GetType().Name}";
            var value =
                root as T
                ?? (root as SceneObject)?.Get<T>()
                ?? throw new ContentException($"a {typeof(T).Name} was expected, and it is {actual}.");
            return new ContentHandle<T>(value, () => _shelf.Release(Packages));
        }

        /// <summary>Lets go of the packages, and says what to throw.</summary>
        public Exception Abandon(Exception cause)
        {
            _shelf.Release(Packages);
            return cause is OperationCanceledException
                ? cause
                : new ContentException($"'{_entry.Address}' cannot be loaded: {cause.Message}", cause);
        }
    }
}
