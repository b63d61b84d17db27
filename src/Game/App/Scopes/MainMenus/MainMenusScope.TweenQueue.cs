/*
 * Registers the global tween queue, and a full-screen blocker from a serialized template with the
 * scope's transform as its parent.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MainMenusScope
{
    [Serialized]
    internal FullScreenBlocker _fullScreenBlockerTemplate = null!;

    partial void RegisterTweenQueue(ScopeBuilder builder)
    {
        builder.RegisterTemplate(_fullScreenBlockerTemplate, Transform);
        builder.Register<GlobalTweenQueue>();
    }
}
