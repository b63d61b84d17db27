using System.Net;
using System.Net.Sockets;
using Engine.Async;
using Engine.Scenes;
using Legacy.Online.Matchmaking;
using Legacy.Streaming;

namespace Legacy.Arcade.Match;

/// <summary>A player's way to a match: fetches its content, asks for a match until there is one, and goes where it is.</summary>
public sealed class Traveller : Component
{
    private const float SecondsBetweenQuestions = 1;

    public string Player { get; init; } = "";

    /// <summary>The key of what there is to say of the way.</summary>
    public string News { get; private set; } = "Loading";

    /// <summary>Gets the address of the server, and the ticket for it.</summary>
    public Action<IPEndPoint, string> Arrive { get; init; } = (_, _) => { };

    protected override void Start() => StartRoutine(Travel());

    private IEnumerable<Wait> Travel()
    {
        var (screen, reports) = (Application.Scenes.Active.Add(DownloadScreen.Build()), 0);
        var downloader = screen.Require<AssetBundlesDownloader>();
        downloader.SetupStart(() => reports++);
        downloader.StartDownloadAndCache();
        yield return Wait.While(() => reports < 2);
        screen.Destroy();

        News = "Arcade_OnTheWay";
        var key = NMMClientSettings.SessionTicket ??= $"{Guid.NewGuid()}";
        while (true)
        {
            var asked = new NMMResultHolder();
            yield return Wait.For(
                StartRoutine(
                    NMMClientRequestWrapper.RequestMatchmake(
                        this,
                        ArcadeOnline.Title,
                        ArcadeOnline.GameMode,
                        ArcadeOnline.Region,
                        key,
                        [Player],
                        asked
                    )
                )
            );
            News = asked.m_Failed ? "Arcade_NoService" : "Arcade_OnTheWay";
            var found = new NMMGetMatchmakeStatusResult();
            yield return Wait.For(
                StartRoutine(NMMClientRequestWrapper.CheckMatchmakeStatus(this, ArcadeOnline.Title, key, found))
            );
            if (found.ResponseData is { Ticket.Length: > 0, ServerPort.Length: > 0 } server)
            {
                // Whoever runs a server may give a name instead of an address.
                var addresses = Dns.GetHostAddressesAsync(server.GetIPv4(), AddressFamily.InterNetwork);
                yield return Wait.For(addresses);
                if (addresses is { IsCompletedSuccessfully: true, Result: [var address, ..] })
                {
                    Arrive(new(address, int.Parse(server.ServerPort)), server.Ticket);
                    yield break;
                }

                News = "Arcade_NoServer";
            }

            yield return Wait.Seconds(SecondsBetweenQuestions);
        }
    }
}
