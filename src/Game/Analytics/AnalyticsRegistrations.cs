using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Analytics;

public static class AnalyticsRegistrations
{
    /// <summary>The first events of a player, and his consent. They go to the log alone: no outside service is told.</summary>
    public static void RegisterMarketing(this ScopeBuilder builder)
    {
        builder.Register<SimpleAnalyticsFacade>();
        builder.Register<DebugSimpleAnalyticsImplementation>().AsInterfaces();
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
