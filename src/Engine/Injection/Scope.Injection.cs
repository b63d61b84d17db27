using Engine.Scenes;

namespace Engine.Injection;

public sealed partial class Scope
{
    /// <summary>Constructs and injects a class that need not be registered. The caller owns it.</summary>
    public T Create<T>()
        where T : class
    {
        var created = (T)InjectionPlan.Of(typeof(T)).Construct(Resolve, IsKnown);
        Inject(created);
        return created;
    }

    /// <summary>Fills and calls the members of one object that are marked <see cref="InjectAttribute"/>.</summary>
    public void Inject(object target) => InjectionPlan.Of(target.GetType()).Inject(target, Resolve, IsKnown);

    /// <summary>Injects all that the root lists, then runs all hooks. One that is missing or fails is logged and skipped.</summary>
    public void InjectAll(SmartInjectionRoot root)
    {
        foreach (var component in root.Injectables)
        {
            if (!component.IsAlive())
            {
                _application.Log.Warning($"Null injectable found on: {root.Name}", root.SceneObject);
                continue;
            }

            try
            {
                Inject(component);
            }
            catch (Exception exception)
            {
                _application.Log.Error($"Caught exception while injecting {component.Name}", exception, component);
            }
        }

        foreach (var component in root.PostInjectables)
        {
            if (!component.IsAlive())
            {
                _application.Log.Warning($"Null postInjectable found on: {root.Name}", root.SceneObject);
                continue;
            }

            try
            {
                ((IPostInject)component).PostInject();
            }
            catch (Exception exception)
            {
                _application.Log.Error(
                    $"Caught exception while post-injecting {component.GetType()}",
                    exception,
                    component
                );
            }
        }
    }

    /// <summary>Instantiates a template, which wakes it, and then injects it if it has anything to inject.</summary>
    public T Instantiate<T>(T template, SceneObject? parent = null)
        where T : Component
    {
        var instance = template.Instantiate(parent);
        if (instance.SceneObject.Get<SmartInjectionRoot>() is { } root)
        {
            InjectAll(root);
        }

        return instance;
    }

    /// <inheritdoc cref="Instantiate{T}"/>
    public SceneObject Instantiate(SceneObject template, SceneObject? parent = null) =>
        Instantiate(template.Transform, parent).SceneObject;

    private bool IsKnown(Type type) => type == typeof(Scope) || Nearest(type).Any();
}
