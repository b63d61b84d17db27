using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Lobby;

public static class NewsRegistrations
{
    public static void RegisterNews(this ScopeBuilder builder)
    {
        builder.Register<PlayFabNewsFacade>();
        builder.Register<PlayFabInventoryAnnotationFacade>();
    }
}
