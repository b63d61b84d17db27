using System.Net.Security;
using System.Security.Cryptography;
using Engine;
using Legacy.Online.Matchmaking;
using Legacy.Online.Web;

namespace Legacy.Arcade.Match;

/// <summary>What players and servers of the arcade tell their matchmaking service alike, and how they reach it.</summary>
public static class ArcadeOnline
{
    public const string Title = "Arcade";
    public const string GameMode = "Heist";
    public const string Region = "EUWest";

    private const string Name = "ArcadeName";
    private const string Key = "ArcadeKey";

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

    /// <summary>
    /// The name by which all others know this player, in letters that every peer can read. It is drawn once and kept, with
    /// the key that proves it to matchmaking, so that whoever drops out is known when they come back.
    /// </summary>
    /// <param name="userName">What to make it of.</param>
    public static string SignIn(string userName)
    {
        const int MostLetters = 12;
        var preferences = Application.Current.Preferences;
        if (!preferences.Has(Key))
        {
            var letters = string.Concat(userName.Where(char.IsAsciiLetter).Take(MostLetters));
            var number = RandomNumberGenerator.GetInt32(1000, 10_000);
            preferences.SetText(Name, (letters.Length > 0 ? letters : "Visitor") + number);
            preferences.SetText(Key, $"{Guid.NewGuid()}");
            preferences.Save();
        }

        NMMClientSettings.SessionTicket = preferences.GetText(Key);
        return preferences.GetText(Name);
    }
}
