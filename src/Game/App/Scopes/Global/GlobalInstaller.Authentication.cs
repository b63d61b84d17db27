/*
 * Registers the services that talk to the backend: its calls, the server's time, sign-in, OAuth
 * and analytics. Install calls these steps at different points of its list, so their order here
 * means nothing.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class GlobalInstaller
{
    partial void RegisterPlayFab(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.RegisterBackendCalls();
    }

    /// <summary>
    /// Available under its own type and under its interfaces, so callers need not know where the
    /// time comes from.
    /// </summary>
    partial void RegisterServerTime(ScopeBuilder builder, Transform scopeTransform) =>
        builder.Register<PlayFabTimeFacade>().AsSelfAndInterfaces();

    partial void RegisterAuthentication(ScopeBuilder builder, Transform scopeTransform) => builder.RegisterSignIn();

    partial void RegisterOAuth(ScopeBuilder builder, Transform scopeTransform)
    {
        // A ready instance, because the settings are fixed values.
        builder.RegisterInstance(OAuthClientSettings.FeldquistOAuthSettings);
        builder.Register<OAuthClient<FeldquistTokenResponse>>();
    }

    partial void RegisterAnalytics(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<AnalyticsFacade>();
        builder.Register<PlayFabAnalyticsEndpoint>().AsSelfAndInterfaces();
    }
}
