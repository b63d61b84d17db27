namespace Engine.Scenes;

/// <summary>An application's scenes, and the frames of the components in them.</summary>
public sealed class SceneWorld
{
    private readonly List<Scene> _scenes = [];
    private readonly Queue<Component> _toStart = [];
    private readonly Queue<EngineObject> _toDestroy = [];
    private readonly UpdateList _updates;
    private readonly UpdateList _lateUpdates;
    private Scene? _active;

    internal SceneWorld(Application application)
    {
        Application = application;
        _updates = new UpdateList(isLate: false, application.Log);
        _lateUpdates = new UpdateList(isLate: true, application.Log);
        Persistent = new Scene(this, "Persistent");
    }

    public event Action<Scene>? Unloaded;

    /// <summary>The scene of the objects that survive every change of scene.</summary>
    public Scene Persistent { get; }

    /// <summary>Where objects without a parent land: the scene chosen, else the first that is loaded.</summary>
    public Scene Active
    {
        get => _active ??= _scenes.Count > 0 ? _scenes[0] : CreateScene("Untitled");
        set => _active = value.IsLoaded ? value : throw new ArgumentException($"The scene '{value}' is unloaded.");
    }

    /// <summary>In the order of loading, without <see cref="Persistent"/>.</summary>
    public IReadOnlyList<Scene> Loaded => _scenes;

    internal Application Application { get; }

    public Scene CreateScene(string name)
    {
        var scene = new Scene(this, name);
        _scenes.Add(scene);
        return scene;
    }

    /// <summary>Makes an empty, living object in the active scene.</summary>
    public SceneObject Create(string name) => Active.Create(name);

    /// <summary>Destroys everything in the scene now.</summary>
    public void Unload(Scene scene)
    {
        if (!_scenes.Remove(scene))
        {
            return;
        }

        _active = _active == scene ? null : _active;
        Empty(scene);
        scene.IsLoaded = false;
        Unloaded?.Invoke(scene);
    }

    /// <summary>Unloads every scene that is loaded now, the youngest first. Persistent objects stay.</summary>
    public void UnloadAll()
    {
        foreach (var scene in Enumerable.Reverse(_scenes).ToList())
        {
            Unload(scene);
        }
    }

    /// <summary>Every component of a class or interface in all scenes, in hierarchy order. It walks them all.</summary>
    public List<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in _scenes.Append(Persistent).SelectMany(scene => scene.RootList))
        {
            if (includeInactive || root.IsActive)
            {
                root.CollectInChildren(found, includeInactive);
            }
        }

        return found;
    }

    public T? FindFirst<T>(bool includeInactive = false)
        where T : class => FindAll<T>(includeInactive).FirstOrDefault();

    /// <summary>Starts the components that were enabled since the last call. Every tick and update begins with it.</summary>
    public void StartPending()
    {
        while (_toStart.TryDequeue(out var component))
        {
            component.StartIfEnabled();
        }
    }

    internal void Update()
    {
        StartPending();
        _updates.Run();
    }

    internal void LateUpdate()
    {
        StartPending();
        _lateUpdates.Run();
    }

    internal void QueueStart(Component component) => _toStart.Enqueue(component);

    internal void BeginUpdating(Component component)
    {
        if (component.Type.HasUpdate)
        {
            _updates.Add(component);
        }

        if (component.Type.HasLateUpdate)
        {
            _lateUpdates.Add(component);
        }
    }

    internal void StopUpdating(Component component)
    {
        if (component.HasStarted && component.Type.HasUpdate)
        {
            _updates.Remove(component);
        }

        if (component.HasStarted && component.Type.HasLateUpdate)
        {
            _lateUpdates.Remove(component);
        }
    }

    internal void MarkForDestruction(EngineObject doomed) => _toDestroy.Enqueue(doomed);

    internal void DestroyMarked()
    {
        while (_toDestroy.TryDequeue(out var doomed))
        {
            doomed.DestroyImmediate();
        }
    }

    internal void DestroyAll()
    {
        UnloadAll();
        Empty(Persistent);
        DestroyMarked();
    }

    private static void Empty(Scene scene)
    {
        // A root may be in the middle of its own destruction, which is how a scope's object unloads its scene.
        while (scene.RootList.FindLast(static root => !root.IsDoomed) is { } root)
        {
            root.DestroyImmediate();
        }
    }
}
