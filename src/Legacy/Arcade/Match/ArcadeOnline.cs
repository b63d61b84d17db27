using System.Net.Security;
using Legacy.Online.Matchmaking;
using Legacy.Online.Web;

namespace Legacy.Arcade.Match;

/// <summary>What players and servers of the arcade tell their matchmaking service alike, and how they reach it.</summary>
public static class ArcadeOnline
{
    public const string Title = "Arcade";
    public const string GameMode = "Heist";
    public const string Region = "EUWest";

    /// <summary>
    /// A service at home has no authority to vouch for it. <paramref name="check"/> then says whether its key is the one
    /// that the address names.
    /// </summary>
    public static void GoBy(Uri service, RemoteCertificateValidationCallback check)
    {
        NMMNewMatchmakingSettings.BaseUrl = service.GetLeftPart(UriPartial.Path);
        WebRequests.Current.Handler = new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            SslOptions = { RemoteCertificateValidationCallback = check },
        };
    }
}
