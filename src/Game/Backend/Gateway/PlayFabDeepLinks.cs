using Engine;
using Engine.Device;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>The launch link with which a tester passes a maintenance window for one run.</summary>
public static class PlayFabDeepLinks
{
    private const string BypassAction = "nlttzdcdmqpwvfojv";

    public static bool BypassEnabled => Application.Current.Facility<Bypass>().IsEnabled;

    /// <summary>Only the link that started the game counts, and only if it names this version.</summary>
    public static void HandleLaunchUrl(string? appVersion, ILogger logger)
    {
        if (Application.Current.DeepLinks.LaunchUrl is not { } url)
        {
            return;
        }

        logger.LogDebug("OnDeepLinkActivated");
        var refusal = Refuse(new Uri(url), appVersion, logger);
        logger.LogDebug("{0}", refusal ?? $"Deep link activated for version {appVersion}");
        Application.Current.Facility<Bypass>().IsEnabled |= refusal is null;
    }

    private static string? Refuse(Uri link, string? appVersion, ILogger logger)
    {
        if (link is not { Scheme: "vornakdl", Host: "playfab" })
        {
            return "Incorrect URL";
        }

        if (link.Query == "")
        {
            return "No query string";
        }

        var pairs = OAuthUtils.ParseQueryString(
            link.Query,
            (key, parts) =>
                logger.LogDebug(
                    "query string '{0}' incorrect, has {1} part{2} intead of 2",
                    key,
                    parts,
                    parts == 1 ? "" : "s"
                )
        );
        return (pairs.GetValueOrDefault("version"), pairs.GetValueOrDefault("action")) switch
        {
            _ when pairs.Count == 0 => "No key-value pairs in query string",
            (null, _) => "No alphanumeric version given",
            var (version, _) when version != appVersion => "Given version doesn't match",
            (_, null) => "No action requested",
            (_, not BypassAction) => "Unknown deep link action",
            _ => null,
        };
    }

    private sealed class Bypass
    {
        public bool IsEnabled { get; set; }
    }
}
