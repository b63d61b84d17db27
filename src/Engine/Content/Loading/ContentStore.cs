using System.Reactive.Disposables;
using Engine.Async;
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

    /// <summary>How many loads are waiting for the disk or the network.</summary>
    public int PendingLoads { get; private set; }

    /// <summary>Loads an asset, a template, or a component of a template's root; it downloads what is missing.</summary>
    public async Task<ContentHandle<T>> LoadAsync<T>(ContentKey key, CancellationToken cancellation = default)
        where T : class
    {
        await InitialiseAsync();
        var load = new PendingLoad(_shelf!, key);
        PendingLoads++;
        try
        {
            if (Remote is not null)
            {
                await Task.WhenAll(load.Packages.Select(package => FetchAsync(package, _ => { }, cancellation)));
            }

            var root = await load.Shelf.LoadAsync(load.Root);
            cancellation.ThrowIfCancellationRequested();
            return load.Finish<T>(root);
        }
        catch (Exception exception)
        {
            throw load.Abandon(exception);
        }
        finally
        {
            PendingLoads--;
        }
    }

    /// <summary>
    /// Has other threads read what is wanted soon, so that its load will take little time. It fetches nothing, and leaves it to
    /// the load to tell what is wrong. What has been read is kept until the result is disposed.
    /// </summary>
    public IDisposable ReadAhead(IEnumerable<ContentKey> keys)
    {
        var reads = keys.Where(key => Catalogue.Find(key) is not null)
            .Select(key => new PendingLoad(_shelf!, key))
            .Select(load => (Load: load, Reading: load.Shelf.ReadAsync(load.Root)))
            .ToList();
        return Disposable.Create(() => reads.ForEach(static read => read.Load.Release(read.Reading).Forget()));
    }

    /// <summary>Loads before it returns, from what is on the device.</summary>
    /// <param name="key">Of the asset or template.</param>
    /// <param name="needsAll">Whether it needs nearly all of its packages, which are then read side by side.</param>
    public ContentHandle<T> Load<T>(ContentKey key, bool needsAll = false)
        where T : class
    {
        var load = new PendingLoad(_shelf ??= Shelve(Local.ReadCatalogue()), key);
        try
        {
            if (needsAll)
            {
                load.OpenAll();
            }

            return load.Finish<T>(load.Shelf.Load(load.Root));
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
    public async Task<ContentHandle<Scene>> LoadSceneAsync(
        ContentKey key,
        SceneLoadMode mode,
        CancellationToken cancellation = default
    )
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
}
