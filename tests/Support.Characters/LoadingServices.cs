using Engine.Injection;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace Support;

public static class LoadingServices
{
    /// <summary>The facade with what it needs, but for a logger.</summary>
    public static void RegisterLoadingFacade(this ScopeBuilder builder)
    {
        builder.Register<AsyncPollFactory>();
        builder.Register<ContentPackagesDownloader>().AsInterfaces();
        builder.Register<LoadingFacade>();
    }
}
