using System.Reactive.Disposables;
using Engine.Scenes;

namespace Engine.Injection;

/// <summary>A scope as a component. It builds only when told to; its object and its container end each other.</summary>
public class LifetimeScope : Component, IDisposable
{
    private LifetimeScope? _parent;
    private Action<ScopeBuilder>? _configureMore;
    private Scope? _container;

    public bool IsBuilt => _container is { IsDisposed: false };

    public Scope Container =>
        _container ?? throw new InvalidOperationException($"The scope '{Name}' has not been built.");

    /// <summary>Instantiates a scope's template in the active scene as a child of this one, not yet built.</summary>
    /// <param name="template">Its own registrations come first.</param>
    /// <param name="configureMore">Adds the creator's, such as the input of a state.</param>
    public T CreateChild<T>(T template, Action<ScopeBuilder>? configureMore = null)
        where T : LifetimeScope =>
        template.Instantiate(prepare: child => (child._parent, child._configureMore) = (this, configureMore));

    /// <summary>Configures and builds the container, which also answers for this component. Later calls do nothing.</summary>
    public void Build()
    {
        ObjectDisposedException.ThrowIf(IsDestroyed, this);
        if (IsBuilt)
        {
            return;
        }

        Scope.Build(
            Name,
            _parent?.Container,
            builder =>
            {
                builder.RegisterInstance(this);
                builder.RegisterBuildCallback(container => _container = container.AddTo(this));
                Configure(builder);
                _configureMore?.Invoke(builder);
            }
        );

        // Only now: after a failed build the object is still there for whoever recovers.
        Container.OwnToTheLast(Disposable.Create(SceneObject.DestroyImmediate));
    }

    /// <summary>Disposes the container, then destroys the object.</summary>
    public void Dispose()
    {
        _container?.Dispose();
        SceneObject.DestroyImmediate();
    }

    protected virtual void Configure(ScopeBuilder builder) { }
}
