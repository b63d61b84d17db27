using Engine;
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Analytics;

public static class AnalyticsRegistrations
{
    /// <summary>The first events of a player, and his consent. The services' libraries are stood in for: none is told.</summary>
    public static void RegisterMarketing(this ScopeBuilder builder)
    {
        builder.Register<SimpleAnalyticsFacade>();
        builder.Register<LoggedMarketingSdks>().AsInterfaces();
        builder.Register<AppsFlyerImplementation>().AsInterfaces();
        builder.Register<FacebookAnalyticsImplementation>().AsInterfaces();
        builder.Register<FirebaseAnalyticsImplementation>().AsInterfaces();
        if (Application.Current.Device.IsDevelopmentBuild)
        {
            builder.Register<DebugSimpleAnalyticsImplementation>().AsInterfaces();
        }

        builder.Register<ATTFacade>();
        builder.Register<NullATTRequester>().AsSelfAndInterfaces();
    }

    /// <summary>What is told to the game's own services.</summary>
    public static void RegisterAnalytics(this ScopeBuilder builder)
    {
        builder.Register<AnalyticsFacade>();
        builder.Register<PlayFabAnalyticsEndpoint>().AsSelfAndInterfaces();
    }
}
