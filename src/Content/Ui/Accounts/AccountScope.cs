/*
 * Builds a popup scope for one language and adds the services for profiles, backend calls and
 * signing in. The caller's delegate runs within the same build, so it can register what a
 * particular screen needs besides.
 */
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace Content.Ui;

/// <summary>All that signing in and the account screen need, for the gallery and for tests.</summary>
internal static class AccountScope
{
    public static Scope Build(string language, Action<ScopeBuilder> configure) =>
        PopupScope.Build(
            language,
            builder =>
            {
                builder.RegisterInstance(JsonSerializerFactory.Default);
                builder.Register<LogAttributesSource>();
                builder.Register<GlobalPayloads>();
                builder.Register<ForceQuit>();
                builder.Register<TaskProgressFactory>();
                builder.Register<LoadingRoot>();
                builder.Register<PlayFabProfileFacade>();
                builder.RegisterGlobalModel();
                builder.Register<AnimatedReactivePropertyFactory>();
                builder.RegisterBackendCalls();
                builder.RegisterSignIn();
                // Runs after the shared registrations, so the caller adds to a builder that
                // already has them; an IRestartGame for AccountPage can come in here.
                configure(builder);
            }
        );
}
