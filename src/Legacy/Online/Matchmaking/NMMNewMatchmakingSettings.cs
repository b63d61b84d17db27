using Engine;

namespace Legacy.Online.Matchmaking;

/// <summary>Where the matchmaking service is.</summary>
public static class NMMNewMatchmakingSettings
{
    /// <summary>An address of HTTPS that ends in "/v1/".</summary>
    public static string BaseUrl
    {
        get => Application.Current.Facility<Address>().BaseUrl;
        set => Application.Current.Facility<Address>().BaseUrl = value;
    }

    /// <summary>The address of an operation on a title, and on one of its lobbies.</summary>
    internal static string AddressOf(string titleId, string path, string? lobbyId = null) =>
        $"{BaseUrl}{Uri.EscapeDataString(titleId)}{path}{(lobbyId is null ? "" : "/" + Uri.EscapeDataString(lobbyId))}";

    private sealed class Address
    {
        public string BaseUrl = "https://matchmaking.example/v1/";
    }
}
