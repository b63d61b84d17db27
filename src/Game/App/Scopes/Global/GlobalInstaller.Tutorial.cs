/*
 * Registers the facade for tutorial milestones, as one step of Install.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Lobby;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterTutorial(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<TutorialMilestoneFacade>();
}
