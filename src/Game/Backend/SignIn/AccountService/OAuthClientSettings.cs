using Engine;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>Where an OAuth service is and who the game is to it.</summary>
public sealed class OAuthClientSettings
{
    /// <summary>The account service's. Its addresses and client id come from the runtime configuration.</summary>
    public static OAuthClientSettings FeldquistOAuthSettings => Application.Current.Facility<Feldquist>().Settings;

    public required string ClientName { get; init; }
    public required string RedirectScheme { get; init; }
    public string? GetAuthUrl { get; set; }
    public string? GetTokenUrl { get; set; }
    public string? ClientId { get; set; }

    public bool IsComplete =>
        !string.IsNullOrEmpty(GetAuthUrl) && !string.IsNullOrEmpty(GetTokenUrl) && !string.IsNullOrEmpty(ClientId);

    private sealed class Feldquist
    {
        public OAuthClientSettings Settings { get; } =
            new() { ClientName = "Feldquist", RedirectScheme = "com.ostrivo.vkts" };
    }
}
