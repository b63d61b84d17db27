using System.Net;
using System.Text;
using Engine;
using Engine.Net;
using Legacy.Arcade.Match;
using Legacy.Online;
using Legacy.Online.Web;
using Legacy.Server;

namespace Legacy.Tests.Online;

/// <summary>Leads to a matchmaking office within the process.</summary>
internal sealed class OfficeLine(Office office) : HttpMessageHandler
{
    /// <summary>By which servers and the office know each other.</summary>
    public const string Key = "golden";

    /// <summary>Opens a dedicated server on the network's first machine, which tells the office where it is.</summary>
    public static IPEndPoint OpenServer(Office office, MemoryLine line)
    {
        WebRequests.Current.Handler = new OfficeLine(office);
        var settings = new ServerSettingsData
        {
            TitleId = ArcadeOnline.Title,
            GameMode = ArcadeOnline.GameMode,
            ServerHostRegion = ArcadeOnline.Region,
            TitleSecretKey = Key,
            ServerIPv4 = "10.0.0.1",
            ServerHostPort = 7777,
        };
        var scene = Application.Current.Scenes.Active.Add(ArcadeServerPackage.BuildScene(settings, line));
        while (settings.LobbyId.Length == 0)
        {
            Application.Current.Step(1 / 60f);
        }

        return scene.Require<ArcadeServerPackage>().Address!;
    }

    protected override async Task<HttpResponseMessage> SendAsync(
        HttpRequestMessage request,
        CancellationToken cancellationToken
    )
    {
        string? Key(string name) => request.Headers.TryGetValues(name, out var values) ? values.Single() : null;
        var answer = office.Ask(
            request.Method.Method,
            request.RequestUri!.AbsolutePath,
            Key("X-Authentication-Client"),
            Key("X-Authentication-Server"),
            request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken)
        );
        return new HttpResponseMessage((HttpStatusCode)answer.Code)
        {
            Content = new StringContent(answer.Body, Encoding.UTF8),
        };
    }
}
