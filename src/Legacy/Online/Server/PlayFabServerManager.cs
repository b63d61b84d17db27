/*
 * Supplies the server's core bindings while MainContext maps its packages, and starts a routine
 * that loads the lobby scene a second later. Each command binding adds a listener to its signal,
 * so mapping twice would run every command twice.
 */
using Engine.Async;
using Legacy.Network;
using Legacy.Online.Signals;
using Legacy.Scenes;

namespace Legacy.Online.Server;

/// <summary>Binds the start-up, and moves the session to its lobby.</summary>
public sealed class PlayFabServerManager : IocPackage
{
    public override void MapBindings(
        CommandBinder inCommands,
        InjectionBinder inInjections,
        MediationBinder inMediations
    )
    {
        // Commands such as LogSignalCommand have these settings injected, so a scene without them
        // is refused here rather than at the first log line.
        inInjections.Bind(
            Application.Scenes.FindFirst<ServerSettingsData>()
                ?? throw new InvalidOperationException("The server's scene has no ServerSettingsData.")
        );
        inMediations.Bind<PlayFabDedicatedServerView, PlayFabDedicatedServer>();
        inCommands.Bind<PlayFabServerStartupSignal, PlayFabServerStartupCommand>();
        // Bound without a command, so that it exists for injection and for the context's listener.
        inCommands.Bind<PlayFabServerStartupCompleteSignal>();
        inCommands.Bind<PlayFabServerShutdownSignal, PlayFabServerShutdownCommand>();
        inCommands.Bind<LogSignal, LogSignalCommand>();
        inCommands.Bind<DedicatedServerStartSignal>();
        StartRoutine(ChangeLevelToLobby());
    }

    private static IEnumerable<Wait> ChangeLevelToLobby()
    {
        yield return Wait.Seconds(1);
        Session.Current.LoadScene(nameof(LevelLoaderData.Levels.Lobby3));
    }
}

public sealed class PlayFabDedicatedServerView : View;

public sealed class PlayFabDedicatedServer : Mediator;
