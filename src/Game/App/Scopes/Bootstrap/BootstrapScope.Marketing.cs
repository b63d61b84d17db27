using Engine.Injection;
using RadazUvodarIderezi.Scripts.Analytics;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    // No endpoint is registered: nothing is told to an outside service.
    partial void RegisterSimpleAnalytics(ScopeBuilder builder) => builder.Register<SimpleAnalyticsFacade>();

    partial void RegisterTrackingConsent(ScopeBuilder builder)
    {
        builder.Register<ATTFacade>();
        builder.Register<NullATTRequester>().AsSelfAndInterfaces();
    }
}
