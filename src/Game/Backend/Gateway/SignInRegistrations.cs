using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.PlayFab;

public static class SignInRegistrations
{
    public static void RegisterBackendCalls(this ScopeBuilder builder)
    {
        builder.Register<PlayFabMaintenanceMode>();
        builder.Register<PlayFabAsync>();
    }

    /// <summary>Google and Apple are offered only if the platform has registered its client for them.</summary>
    public static void RegisterSignIn(this ScopeBuilder builder)
    {
        builder.Register<AuthFacade>();
        builder.Register<AuthMethodSelector>();
        builder.Register<AuthenticatorFactory>();
        builder.Register<LoginFacade>();
        builder.Register<DeviceIdProvider>();
        builder.Register<StandaloneDeviceIdAuthentication>().AsSelfAndInterfaces();
        builder.Register<AndroidDeviceIdAuthentication>().AsSelfAndInterfaces();
        builder.Register<IOSDeviceIdAuthentication>().AsSelfAndInterfaces();
        builder.Register<GooglePlayGamesAuthentication>().AsSelfAndInterfaces();
        builder.Register<AppleSignInAuthentication>().AsSelfAndInterfaces();
        builder.RegisterInstance(OAuthClientSettings.FeldquistOAuthSettings);
        builder.Register<OAuthClient<FeldquistTokenResponse>>();
    }
}
