/*
 * Composes the container of the menus. Configure lets the base class run the installers, then adds
 * an object pool root and calls one partial step per area, in a fixed order. The steps work on the
 * same builder and take the templates they need from serialized fields of this class.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The scope of the menus. Each step has a file of its own, with the templates that it needs.</summary>
public sealed partial class MainMenusScope : InstallableScope
{
    protected override void Configure(ScopeBuilder builder)
    {
        // Keeps the base class's rule that the installers' registrations come first; without this
        // call they would not run.
        base.Configure(builder);
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);

        RegisterUiGraph(builder);
        RegisterLauncher(builder);
        RegisterPostMatch(builder);
        RegisterModels(builder);
        RegisterLoadoutAssets(builder);
        RegisterSaveData(builder);
        RegisterAssetCaches(builder);
        RegisterPreviews(builder);
        RegisterPopups(builder);
        RegisterWidgets(builder);
        RegisterGroups(builder);
        RegisterTweenQueue(builder);
        RegisterPreloading(builder);
        RegisterSideJobs(builder);
    }

    /// <summary>
    /// A partial void method that has no body is removed together with its call, so a step that is
    /// merely declared does nothing.
    /// </summary>
    partial void RegisterUiGraph(ScopeBuilder builder);

    partial void RegisterLauncher(ScopeBuilder builder);

    partial void RegisterPostMatch(ScopeBuilder builder);

    partial void RegisterModels(ScopeBuilder builder);

    partial void RegisterLoadoutAssets(ScopeBuilder builder);

    partial void RegisterSaveData(ScopeBuilder builder);

    partial void RegisterAssetCaches(ScopeBuilder builder);

    partial void RegisterPreviews(ScopeBuilder builder);

    partial void RegisterPopups(ScopeBuilder builder);

    partial void RegisterWidgets(ScopeBuilder builder);

    partial void RegisterGroups(ScopeBuilder builder);

    partial void RegisterTweenQueue(ScopeBuilder builder);

    partial void RegisterPreloading(ScopeBuilder builder);

    partial void RegisterSideJobs(ScopeBuilder builder);
}
