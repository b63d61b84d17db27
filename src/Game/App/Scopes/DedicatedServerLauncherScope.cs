/*
 * Makes the DedicatedServerLauncher that AutoGet supplies available in its scope, in addition to
 * whatever the base class configures.
 */
using Engine.Content;
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The first state of a dedicated server.</summary>
public sealed class DedicatedServerLauncherScope : InstallableScope
{
    [AutoGet]
    internal DedicatedServerLauncher _launcher = null!;

    protected override void Configure(ScopeBuilder builder)
    {
        base.Configure(builder);
        builder.RegisterInstance(_launcher);
    }
}
