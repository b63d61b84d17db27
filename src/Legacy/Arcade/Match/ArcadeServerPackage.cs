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
    private const float SecondsBetweenWords = 5;
    private const string HeistersTeam = "1";
    private const string EnforcersTeam = "2";

    private ServerSettingsData _settings = null!;
    private InjectionBinder _injections = null!;

    public INetwork Network { get; set; } = new UdpNetwork();

    /// <summary>Where clients find it. Null as long as the match is not open, and for good if its port is taken.</summary>
    public IPEndPoint? Address { get; private set; }

    /// <summary>Whether all who had to know have been told.</summary>
    public bool HasEnded { get; private set; }

    private Round Round => Application.Scenes.FindFirst<Round>()!;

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
        _injections = inInjections;
        _settings = inInjections.GetInstance<ServerSettingsData>();
        inInjections.GetInstance<SetupLegacyNetNetworkingSignal>().AddListener(Open);
        inInjections.GetInstance<StartGameServerSignal>().AddListener(() => StartRoutine(KeepLobby()));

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

    /// <summary>Has all who listen close the server.</summary>
    public void End() => _injections.GetInstance<PlayFabServerShutdownSignal>().Dispatch();

    /// <summary>Ends the match for all, and takes the lobby back, so that nobody is sent here any more.</summary>
    private void Close()
    {
        Session.Current.Shutdown();
        Application.Scenes.FindFirst<Round>()?.SceneObject.DestroyImmediate();
        StartRoutine(TakeLeave());
    }

    private IEnumerable<Wait> TakeLeave()
    {
        if (HasMatchmaking && _settings.LobbyId.Length > 0)
        {
            var (forgotten, gone) = (new NMMResultHolder(), new NMMResultHolder());
            yield return Wait.For(
                StartRoutine(
                    NMMServerRequestDispatcher.SendDeleteRematchRequest(
                        this,
                        _settings.TitleId,
                        _settings.LobbyId,
                        forgotten
                    )
                )
            );
            yield return Wait.For(
                StartRoutine(NMMServerRequestWrapper.UnregisterServer(this, _settings.TitleId, _settings.LobbyId, gone))
            );
        }

        HasEnded = true;
    }

    private static string TeamOf(ArcadeSide side) => side == ArcadeSide.Heisters ? HeistersTeam : EnforcersTeam;

    private void Open()
    {
        GameDefs.GameMode.LevelToLoad = _settings.LevelToLoad;
        try
        {
            Address = ArcadeSession.Open(Network, _settings.ServerHostPort);
        }
        catch (IOException exception)
        {
            Application.Log.Error($"The match can't open. {exception.Message}");
            return;
        }

        if (HasMatchmaking)
        {
            NMMServerSettings.Current.SecretKey = _settings.TitleSecretKey;
            Application.Scenes.FindFirst<Doorman>()!.CheckTicket = (player, ticket, answer) =>
                StartRoutine(Redeem(player, ticket, answer));
        }
    }

    /// <summary>
    /// Has a lobby for as long as the match is open, as nobody comes without one, and says every few seconds who plays
    /// there: whoever drops out is sent back, and the places of those who leave are free.
    /// </summary>
    private IEnumerable<Wait> KeepLobby()
    {
        for (var isKnown = false; HasMatchmaking && Session.Current.IsRunning; )
        {
            if (!isKnown)
            {
                yield return Wait.For(StartRoutine(Register()));
            }

            if (_settings.LobbyId.Length > 0 && Session.Current.IsRunning)
            {
                var told = new NMMResultHolder();
                yield return Wait.For(StartRoutine(TellPlayers(told)));
                isKnown = !told.m_Failed;
            }

            yield return Wait.Seconds(SecondsBetweenWords);
        }
    }

    private IEnumerable<Wait> Register()
    {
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
        if (result.m_Failed)
        {
            Application.Log.Warning($"Matchmaking has no lobby for this server. Next try in {SecondsBetweenWords} s.");
        }
        else
        {
            _settings.LobbyId = result.m_LobbyId;
        }
    }

    private IEnumerable<Wait> TellPlayers(NMMResultHolder result)
    {
        var players = Round.SceneObject.Require<Roster>().All;
        return NMMServerRequestDispatcher.SendPutRematchRequest(
            this,
            _settings.TitleId,
            _settings.LobbyId,
            _settings.GameMode,
            GameDefs.GameMode.MapNameIndex,
            GameDefs.GameMode.RoundCounter,
            [.. players.Select(one => one.Player)],
            [.. players.Select(one => one.IsPresent ? TeamOf(one.Side) : TeamOf(one.Wanted))],
            result
        );
    }

    private IEnumerable<Wait> Redeem(string player, string ticket, Action<ArcadeSide?> answer)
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
        if (!Session.Current.IsRunning || result is not { m_Failed: false, m_IsValid: true })
        {
            answer(null);
            yield break;
        }

        var maps = ServerSettingsData.MapRotationNames;
        if (result.m_ExtraSet && !Round.HasBegun && result.m_MapIndex >= 0 && result.m_MapIndex < maps.Count)
        {
            GameDefs.GameMode.LevelToLoad = maps[result.m_MapIndex].MapName;
            GameDefs.GameMode.RoundCounter = result.m_RoundCounter;
        }

        answer(
            result.m_Team switch
            {
                HeistersTeam => ArcadeSide.Heisters,
                EnforcersTeam => ArcadeSide.Enforcers,
                _ => ArcadeSide.None,
            }
        );
    }
}
