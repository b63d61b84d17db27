namespace Engine.Scenes;

/// <summary>Objects that come and go together. An object lives only while it is in a scene.</summary>
public sealed class Scene
{
    internal Scene(SceneWorld world, string name)
    {
        World = world;
        Name = name;
    }

    public string Name { get; }
    public bool IsLoaded { get; internal set; } = true;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal SceneWorld World { get; }
    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Makes <paramref name="root"/> a root of this scene. If it was in none, it wakes now.</summary>
    public SceneObject Add(SceneObject root)
    {
        root.MoveTo(this);
        return root;
    }

    /// <summary>Makes an empty, living root object.</summary>
    public SceneObject Create(string name) => Add(new SceneObject(name));

    public override string ToString() => Name;
}
