using System.Reactive.Disposables;
using Engine.Scenes;

namespace Engine.Injection;

/// <summary>Collects what a scope offers. Nothing is made until it is first resolved; of two for one type the later counts.</summary>
public sealed class ScopeBuilder
{
    internal ScopeBuilder() { }

    internal List<Registration> Registrations { get; } = [];
    internal List<Action<Scope>> BuildCallbacks { get; } = [];

    /// <summary>A class that the scope constructs, injects and disposes.</summary>
    public Registration Register<T>(Lifetime lifetime = Lifetime.Single)
        where T : class => Register(scope => scope.Create<T>(), lifetime);

    /// <summary>What a function makes. The scope disposes it and does not inject it.</summary>
    public Registration Register<T>(Func<Scope, T> create, Lifetime lifetime = Lifetime.Single)
        where T : notnull => Add(new Registration(typeof(T), lifetime, scope => create(scope), isOwned: true));

    /// <summary>What exists already. The scope neither injects nor disposes it.</summary>
    public Registration RegisterInstance<T>(T instance)
        where T : notnull => RegisterInstance(typeof(T), instance);

    /// <summary>The same for a type that is known only when the game runs.</summary>
    public Registration RegisterInstance(Type type, object instance) =>
        instance is null
            ? throw new ArgumentNullException(nameof(instance), $"The {type} to register is not set.")
            : Add(new Registration(type, Lifetime.Single, _ => instance, isOwned: false));

    /// <summary>An instance of a template, destroyed with the scope. Only this one component is injected.</summary>
    public Registration RegisterTemplate<T>(T template, Transform? parent, Lifetime lifetime = Lifetime.Single)
        where T : Component => RegisterComponent(() => template.Instantiate(parent?.SceneObject), lifetime);

    /// <summary>A component on a new object that survives changes of scene and is destroyed with the scope.</summary>
    public Registration RegisterOnNewObject<T>(string name, Lifetime lifetime = Lifetime.Single)
        where T : Component, new() =>
        RegisterComponent(() => Application.Current.Scenes.Persistent.Create(name).Add<T>(), lifetime);

    /// <summary>Runs once the scope is built, in the order of these calls; what it throws fails the build.</summary>
    public void RegisterBuildCallback(Action<Scope> callback) => BuildCallbacks.Add(callback);

    private Registration RegisterComponent<T>(Func<T> create, Lifetime lifetime)
        where T : Component =>
        Register(
            scope =>
            {
                var component = create();
                scope.Own(Disposable.Create(component.SceneObject.DestroyImmediate));
                scope.Inject(component);
                return component;
            },
            lifetime
        );

    private Registration Add(Registration registration)
    {
        Registrations.Add(registration);
        return registration;
    }
}
