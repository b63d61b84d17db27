using System.Net;
using Engine.Async;
using Engine.Net;
using Engine.Scenes;
using Legacy.Characters;
using Legacy.Network;
using Legacy.Online;
using Legacy.Online.Matchmaking;
using Legacy.Online.Server;
using Legacy.Online.Signals;

namespace Legacy.Arcade.Match;

/// <summary>
/// The arcade's part of a dedicated server: draws the map, opens the match, and has matchmaking send players, if there
/// is a title to find them by.
/// </summary>
public sealed class ArcadeServerPackage : IocPackage
{
    private ServerSettingsData _settings = null!;

    public INetwork Network { get; set; } = new UdpNetwork();

    /// <summary>Where clients find it, once it is open.</summary>
    public IPEndPoint? Address { get; private set; }

    private bool HasMatchmaking => _settings.TitleId.Length > 0;

    /// <summary>The scene of a dedicated server.</summary>
    public static SceneObject BuildScene(ServerSettingsData settings, INetwork network)
    {
        var scene = new SceneObject("DedicatedServer");
        scene.Add(settings);
        scene.Add(new ArcadeServerPackage { Network = network });
        scene.Add<PlayFabServerManager>();
        scene.Add<MainContextView>();
        return scene;
    }

    public override void MapBindings(
        CommandBinder inCommands,
        InjectionBinder inInjections,
        MediationBinder inMediations
    ) => inInjections.GetInstance<PlayFabServerShutdownSignal>().AddListener(Close);

    public override void Launch(InjectionBinder inInjections)
    {
        _settings = inInjections.GetInstance<ServerSettingsData>();
        inInjections.GetInstance<SetupLegacyNetNetworkingSignal>().AddListener(Open);
        inInjections.GetInstance<StartGameServerSignal>().AddListener(() => StartRoutine(Register()));

        // The start-up has said who the server is by the time that this is heard.
        inInjections
            .GetInstance<PlayFabServerStartupSignal>()
            .AddListener(() =>
            {
                var startup = inInjections.Create<PlayFabServerStartupCommand>();
                startup.AssignRandomMap();
                startup.OnCompleteSignal.Dispatch(_settings);
            });
    }

    /// <summary>Ends the match for all, and takes the lobby back, so that nobody is sent here any more.</summary>
    private void Close()
    {
        Session.Current.Shutdown();
        if (HasMatchmaking)
        {
            var result = new NMMResultHolder();
            StartRoutine(NMMServerRequestWrapper.UnregisterServer(this, _settings.TitleId, _settings.LobbyId, result));
        }
    }

    private void Open()
    {
        GameDefs.GameMode.LevelToLoad = _settings.LevelToLoad;
        Address = ArcadeSession.Open(Network, _settings.ServerHostPort);
        if (HasMatchmaking)
        {
            NMMServerSettings.Current.SecretKey = _settings.TitleSecretKey;
            Application.Scenes.FindFirst<Doorman>()!.CheckTicket = (player, ticket, answer) =>
                StartRoutine(Redeem(player, ticket, answer));
        }
    }

    private IEnumerable<Wait> Register()
    {
        if (!HasMatchmaking)
        {
            yield break;
        }

        var result = new NMMRegisterServerResultHolder();
        yield return Wait.For(
            StartRoutine(
                NMMServerRequestWrapper.RegisterServer(
                    this,
                    _settings.TitleId,
                    _settings.ServerIPv4,
                    _settings.ServerIPv6,
                    _settings.ServerHostPort,
                    _settings.ServerHostRegion,
                    _settings.GameMode,
                    result
                )
            )
        );
        _settings.LobbyId = result.m_LobbyId;
    }

    private IEnumerable<Wait> Redeem(string player, string ticket, Action<bool> answer)
    {
        var result = new NMMRedeemTicketResultHolder();
        yield return Wait.For(
            StartRoutine(
                NMMServerRequestDispatcher.SendRedeemTicketRequest(
                    this,
                    _settings.TitleId,
                    _settings.LobbyId,
                    ticket,
                    player,
                    result
                )
            )
        );
        answer(result is { m_Failed: false, m_IsValid: true });
    }
}
