/*
 * Registers the analytics of the menu graph and, from OnBuild, resolves them so that they exist
 * without being asked for.
 */
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterMenuAnalytics(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<UiGraphGameEventAnalytics>().AsSelfAndInterfaces();

    partial void StartMenuAnalytics(Scope resolver) => resolver.Resolve<UiGraphGameEventAnalytics>();
}
