/*
 * Registers the launcher of the global state and the state machine; neither is started here.
 */
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterLaunch(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<GlobalLauncher>();
        builder.Register<GlobalStateMachine>();
    }
}
