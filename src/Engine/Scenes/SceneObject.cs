using System.Reactive;
using System.Reactive.Concurrency;
using System.Reactive.Linq;

namespace Engine.Scenes;

/// <summary>
/// A named place in a tree that carries components. A new one is in no scene and sleeps, which is all that a
/// template is; it wakes when it is added to a scene or below an object that is in one.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    // Replaced rather than changed, so that callbacks may add and remove components while these are being called.
    private Component[] _components;
    private bool _isActive = true;
    private bool _announcedActivity;
    private int _layer;

    /// <param name="name">Need not be unique.</param>
    /// <param name="transform">A special kind of transform, such as the rectangle of a canvas.</param>
    public SceneObject(string name, Transform? transform = null)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.SceneObject = this;
        _components = [Transform];
    }

    /// <summary>Raised with the new <see cref="IsActiveInHierarchy"/>, after the object's components have heard.</summary>
    public event Action<bool>? ActiveChanged;

    public event Action? LayerChanged;

    public override string Name { get; set; }

    public Transform Transform { get; }

    /// <summary>In the order in which they were added; the transform is the first.</summary>
    public ReadOnlySpan<Component> Components => _components;

    /// <summary>Null for a template.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>0 to 31; see <see cref="LayerTable"/>.</summary>
    public int Layer
    {
        get => _layer;
        set
        {
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)value, (uint)LayerTable.Count, nameof(Layer));
            if (_layer != value)
            {
                _layer = value;
                LayerChanged?.Invoke();
            }
        }
    }

    /// <summary>The object's own switch.</summary>
    public bool IsActive
    {
        get => _isActive;
        set
        {
            _isActive = value;
            RefreshActivity();
        }
    }

    /// <summary>True if it is in a scene and it and all above it are active.</summary>
    public bool IsActiveInHierarchy { get; private set; }

    public IObservable<Unit> OnEnabled => ActivityTurning(true);

    public IObservable<Unit> OnDisabled => ActivityTurning(false);

    /// <summary>True from the start of its destruction, so also during its last callbacks.</summary>
    public bool IsDoomed => IsBeingDestroyed;

    /// <summary>Adds a component. On an active object it wakes before this returns.</summary>
    public T Add<T>()
        where T : Component, new() => Add(new T());

    /// <inheritdoc cref="Add{T}()"/>
    public T Add<T>(T component)
        where T : Component
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        if (component.SceneObject is not null || component is Transform)
        {
            throw new ArgumentException(
                $"{component} is a transform or has an object already; '{Path}' cannot take it."
            );
        }

        component.SceneObject = this;
        _components = [.. _components, component];
        component.Refresh();
        return component;
    }

    public override string ToString() => Path;

    internal void Detach(Component component)
    {
        // An object on its way out keeps its list, so that the last callbacks can still ask it.
        if (!IsBeingDestroyed)
        {
            _components = Without(_components, component);
        }
    }

    private protected override void TearDown()
    {
        RefreshActivity();
        foreach (var component in _components)
        {
            if (component != Transform)
            {
                component.DestroyImmediate();
            }
        }

        foreach (var child in Children.ToArray())
        {
            // A callback may have taken it elsewhere, as a pool does with its instances.
            if (child.Parent == this)
            {
                child.DestroyImmediate();
            }
        }

        Transform.DestroyImmediate();
        var parent = Parent;
        Unlink();
        parent?.Tell(Component.Callback.ChildrenChanged);
    }

    private static Component[] Without(Component[] components, Component unwanted) =>
        Array.FindAll(components, component => component != unwanted);

    /// <summary>All flags of the tree are set before the first callback runs, so that each sees the whole truth.</summary>
    private void RefreshActivity()
    {
        if (MarkActivity())
        {
            AnnounceActivity();
        }
    }

    private bool MarkActivity()
    {
        var isActive = _isActive && !IsBeingDestroyed && (Parent?.IsActiveInHierarchy ?? Scene is not null);
        if (isActive == IsActiveInHierarchy)
        {
            return false;
        }

        IsActiveInHierarchy = isActive;
        foreach (var child in Children)
        {
            child.MarkActivity();
        }

        return true;
    }

    private void AnnounceActivity()
    {
        if (_announcedActivity == IsActiveInHierarchy)
        {
            return;
        }

        var isActive = _announcedActivity = IsActiveInHierarchy;
        foreach (var component in _components)
        {
            component.Refresh();
            if (!isActive)
            {
                component.StopRoutines();
            }
        }

        if (ActiveChanged is not null && isActive == IsActiveInHierarchy)
        {
            RaiseActiveChanged(isActive);
        }

        using var children = new ChildSnapshot(this);
        foreach (var child in children.Span)
        {
            child.AnnounceActivity();
        }
    }

    private void RaiseActiveChanged(bool isActive)
    {
        try
        {
            ActiveChanged?.Invoke(isActive);
        }
        catch (Exception exception)
        {
            Transform.Application.Log.Exception(exception, this);
        }
    }

    private IObservable<Unit> ActivityTurning(bool wanted) =>
        Observable
            .FromEvent<bool>(
                listener => ActiveChanged += listener,
                listener => ActiveChanged -= listener,
                ImmediateScheduler.Instance
            )
            .Where(isActive => isActive == wanted)
            .Select(_ => Unit.Default)
            .TakeUntil(OnDestroyed);
}
