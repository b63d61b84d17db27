using System.Net;
using Engine.Async;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Online.Matchmaking;
using Legacy.Streaming;

namespace Legacy.Tests.Arcade;

/// <summary>A player's way to a match: he fetches the content, asks for a match, and goes where he is sent.</summary>
internal sealed class Traveller(string player, Action<IPEndPoint, string> arrive) : Component
{
    private const string Title = "T1";

    protected override void Start() => StartRoutine(Travel());

    private IEnumerable<Wait> Travel()
    {
        var (screen, reports) = (Application.Scenes.Active.Add(DownloadScreen.Build()), 0);
        var downloader = screen.Require<AssetBundlesDownloader>();
        downloader.SetupStart(() => reports++);
        downloader.StartDownloadAndCache();
        yield return Wait.While(() => reports < 2);
        screen.Destroy();

        var (asked, found) = (new NMMResultHolder(), new NMMGetMatchmakeStatusResult());
        yield return Wait.For(
            StartRoutine(
                NMMClientRequestWrapper.RequestMatchmake(this, Title, "Heist", "EUWest", player, [player], asked)
            )
        );
        asked.m_Failed.ShouldBeFalse();
        yield return Wait.For(StartRoutine(NMMClientRequestWrapper.CheckMatchmakeStatus(this, Title, player, found)));
        var server = found.ResponseData;
        arrive(new(IPAddress.Parse(server.GetIPv4()), int.Parse(server.ServerPort)), server.Ticket);
    }
}
