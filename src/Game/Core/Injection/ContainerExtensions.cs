using System.Reactive.Disposables;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

public static class ContainerExtensions
{
    /// <summary>Injects a fresh instance by the lists of its root, then runs its post-injection hooks.</summary>
    public static void SmartInject(this Scope resolver, SceneObject instance) =>
        resolver.InjectAll(
            instance.Get<SmartInjectionRoot>()
                ?? throw new NullReferenceException($"Expected an InjectionRoot component to exist on {instance.Name}")
        );

    /// <summary>Registers a private copy of an asset, injected when it is first resolved and destroyed with the scope.</summary>
    public static Registration RegisterDataAsset<T>(this ScopeBuilder builder, T asset)
        where T : DataAsset
    {
        var copy = asset.Clone();
        return builder
            .Register(scope =>
            {
                scope.Own(Disposable.Create(copy.DestroyImmediate));
                scope.Inject(copy);
                return copy;
            })
            .AsSelfAndInterfaces();
    }

    /// <summary>Registers an instance of a template that stands at its parent's place and is smart-injected.</summary>
    public static Registration RegisterSmartInjectedTemplate<T>(
        this ScopeBuilder builder,
        T template,
        Transform parent,
        Lifetime lifetime = Lifetime.Single
    )
        where T : Component =>
        builder.Register(
            scope =>
            {
                var instance = template.Instantiate(parent.SceneObject);
                scope.Own(Disposable.Create(instance.SceneObject.DestroyImmediate));
                instance.Transform.ResetLocal();
                scope.SmartInject(instance.SceneObject);
                return instance;
            },
            lifetime
        );
}
