/*
 * Adds a scope to a newly created "TestScope", builds it at once and returns its container. The
 * action is stored before the build, because Configure reads it and does nothing while it is null.
 */
using Engine;
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>A scope that stands alone and is configured by an action.</summary>
public sealed class ActionConfigurableScope : LifetimeScope
{
    private Action<ScopeBuilder>? _configure;

    public static Scope Build(Action<ScopeBuilder> configure)
    {
        var scope = Application
            .Current.Scenes.Create("TestScope")
            .Add(new ActionConfigurableScope { _configure = configure });
        scope.Build();
        return scope.Container;
    }

    protected override void Configure(ScopeBuilder builder) => _configure?.Invoke(builder);
}
