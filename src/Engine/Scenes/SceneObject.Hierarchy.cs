using System.Buffers;
using System.Runtime.InteropServices;

namespace Engine.Scenes;

public sealed partial class SceneObject
{
    private List<SceneObject>? _children;

    public SceneObject? Parent { get; private set; }

    /// <summary>In their order. Good until the children change: take <c>ToArray()</c> to move or destroy them.</summary>
    public ReadOnlySpan<SceneObject> Children => CollectionsMarshal.AsSpan(_children);

    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>The names from the root down to here, joined by slashes.</summary>
    public string Path => Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Its place among its parent's children or its scene's roots. Too large a value means last.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings)
            {
                return;
            }

            var index = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings[index] != this)
            {
                siblings.Remove(this);
                siblings.Insert(index, this);
                Parent?.Tell(Component.Callback.ChildrenChanged);
            }
        }
    }

    private List<SceneObject>? Siblings => Parent is null ? Scene?.RootList : Parent._children;

    /// <summary>Makes an empty last child at this object's place and on its layer.</summary>
    public SceneObject AddChild(string name, Transform? transform = null) =>
        AddChild(new SceneObject(name, transform) { Layer = Layer });

    /// <summary>Takes an object as last child; it keeps its local pose.</summary>
    public SceneObject AddChild(SceneObject child)
    {
        child.SetParent(this, keepWorldPose: false);
        return child;
    }

    /// <summary>Becomes the last child of <paramref name="parent"/>, or with null a root of the scene it is in.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = true)
    {
        if (parent != Parent)
        {
            Relink(parent, parent is null ? Scene : parent.Scene, keepWorldPose);
        }
    }

    /// <summary>Puts the children in the order of <paramref name="ordered"/>, which must hold each of them once.</summary>
    public void ReorderChildren(ReadOnlySpan<SceneObject> ordered)
    {
        var areOurs = ordered.Length == Children.Length;
        foreach (var child in ordered)
        {
            areOurs &= child.Parent == this;
        }

        if (!areOurs)
        {
            throw new ArgumentException($"These are not the {Children.Length} children of '{Path}'.", nameof(ordered));
        }

        if (!ordered.SequenceEqual(Children))
        {
            ordered.CopyTo(CollectionsMarshal.AsSpan(_children));
            Tell(Component.Callback.ChildrenChanged);
        }
    }

    /// <summary>Makes this a root that survives every change of scene.</summary>
    public void KeepAcrossScenes() => MoveTo(Transform.Application.Scenes.Persistent);

    /// <summary>True for <paramref name="ancestor"/> itself and all that is below it.</summary>
    public bool IsWithin(SceneObject ancestor) => this == ancestor || Parent?.IsWithin(ancestor) == true;

    internal void MoveTo(Scene scene)
    {
        if (!scene.IsLoaded)
        {
            throw new InvalidOperationException($"'{Path}' cannot enter the scene '{scene}', which is unloaded.");
        }

        Relink(null, scene, keepWorldPose: true);
    }

    private void Relink(SceneObject? parent, Scene? scene, bool keepWorldPose)
    {
        RequireMovable(parent, scene);
        var (oldParent, oldScene) = (Parent, Scene);
        var world = keepWorldPose ? (Transform.Pose, Transform.LossyScale) : default;

        Unlink();
        Parent = parent;
        (parent is null ? scene?.RootList : parent._children ??= [])?.Add(this);
        if (scene != oldScene)
        {
            SetScene(scene);
        }

        Transform.OnRelinked();
        if (keepWorldPose && parent != oldParent)
        {
            (Transform.Pose, Transform.LossyScale) = world;
        }

        RefreshActivity();
        if (oldScene is not null && parent != oldParent)
        {
            AnnounceNewParent();
        }

        oldParent?.Tell(Component.Callback.ChildrenChanged);
        parent?.Tell(Component.Callback.ChildrenChanged);
    }

    private void RequireMovable(SceneObject? parent, Scene? scene)
    {
        var obstacle =
            IsDestroyed || parent is { IsDestroyed: true } ? "one of them is destroyed"
            : parent?.IsWithin(this) == true ? "it would be its own ancestor"
            : Scene is not null && scene?.World != Scene.World ? "a living object stays in its application's scenes"
            : null;
        if (obstacle is not null)
        {
            throw new InvalidOperationException(
                $"'{Path}' cannot go into '{parent?.Path ?? scene?.Name}': {obstacle}."
            );
        }
    }

    private void Unlink()
    {
        // From the back: what came last is most often what leaves, as in a pool.
        if (Siblings is { } siblings && siblings.LastIndexOf(this) is >= 0 and var index)
        {
            siblings.RemoveAt(index);
        }

        Parent = null;
    }

    private void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in Children)
        {
            child.SetScene(scene);
        }
    }

    private void AnnounceNewParent()
    {
        Tell(Component.Callback.ParentChanged);
        using var children = new ChildSnapshot(this);
        foreach (var child in children.Span)
        {
            child.AnnounceNewParent();
        }
    }

    private void Tell(Component.Callback callback)
    {
        foreach (var component in _components)
        {
            if (component.IsAwake && !component.IsDestroyed && !IsBeingDestroyed)
            {
                component.Call(callback);
            }
        }
    }

    /// <summary>The children as they are now, for a walk whose callbacks may change them. Allocates nothing.</summary>
    private readonly ref struct ChildSnapshot
    {
        private readonly SceneObject[]? _rented;

        public ChildSnapshot(SceneObject parent)
        {
            if (parent._children is { Count: > 0 } children)
            {
                _rented = ArrayPool<SceneObject>.Shared.Rent(children.Count);
                children.CopyTo(_rented);
                Span = _rented.AsSpan(0, children.Count);
            }
        }

        public Span<SceneObject> Span { get; }

        public void Dispose()
        {
            if (_rented is not null)
            {
                Span.Clear();
                ArrayPool<SceneObject>.Shared.Return(_rented);
            }
        }
    }
}
