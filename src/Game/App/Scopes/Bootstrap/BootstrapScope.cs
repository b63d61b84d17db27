using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The root of all scopes: what has to exist before anything is loaded. Each step has a file of its own.</summary>
public sealed partial class BootstrapScope : LifetimeScope
{
    [Serialized]
    internal GlobalAssetReferences _globalAssetReferences = null!;

    protected override void Configure(ScopeBuilder builder)
    {
        // First, so that it is there to the last and hears what the others say as they start and end.
        builder.RegisterLoggingAndQuitting();
        builder.Register<AsyncPollFactory>().AsSelfAndInterfaces();
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.Register<TaskProgressFactory>();
        builder.Register<LazyResolver>();
        builder.RegisterDataAsset(_globalAssetReferences);

        RegisterSimpleAnalytics(builder);
        RegisterLoading(builder);
        RegisterLocalisation(builder);
        RegisterTrackingConsent(builder);
        RegisterGlobalUI(builder);
        RegisterGlobalAudio(builder);
        RegisterLoadingScreens(builder);
        RegisterMainCamera(builder);
        RegisterWatermark(builder);
        RegisterJsonSerializer(builder);
        RegisterSimpleAnalyticsEndpoints(builder);
    }

    partial void RegisterSimpleAnalytics(ScopeBuilder builder);

    partial void RegisterLoading(ScopeBuilder builder);

    partial void RegisterLocalisation(ScopeBuilder builder);

    partial void RegisterTrackingConsent(ScopeBuilder builder);

    partial void RegisterGlobalUI(ScopeBuilder builder);

    partial void RegisterGlobalAudio(ScopeBuilder builder);

    partial void RegisterLoadingScreens(ScopeBuilder builder);

    partial void RegisterMainCamera(ScopeBuilder builder);

    partial void RegisterWatermark(ScopeBuilder builder);

    partial void RegisterJsonSerializer(ScopeBuilder builder);

    partial void RegisterSimpleAnalyticsEndpoints(ScopeBuilder builder);
}
