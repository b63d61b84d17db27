/*
 * Builds the address of a new support request, with the form's fields prefilled through the query
 * string. BuildUrl takes the host from the runtime config, collects values from the device, the
 * app config, the player's profile and its own arguments, and joins those that are not null.
 */
using System.Net;
using Engine;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Leads to the support desk's form, which it fills in with the device, the build and the player.</summary>
public sealed class ZenDeskRequestUrlBuilder(
    GlobalModel globalModel,
    RuntimeConfigAsset runtimeConfigAsset,
    RuntimeConfigManager runtimeConfig
) : ISupportLinks
{
    private const string OS_KEY = "tf_360050811392";
    private const string DEVICE_MODEL_KEY = "tf_46464828";
    private const string APP_VERSION_KEY = "tf_46547427";
    private const string PLAYER_ID_KEY = "tf_46547087";
    private const string PLAYER_NAME_KEY = "tf_360049629971";
    private const string OS_VERSION_KEY = "tf_360050881471";
    private const string DESCRIPTION_KEY = "tf_description";
    private const string SUBJECT_KEY = "tf_subject";

    /// <summary>
    /// Taken when the builder is made, so Application.Current must already be the right application
    /// by then.
    /// </summary>
    private readonly Application _application = Application.Current;

    public string? BuildUrl(string? sessionId, string? subject)
    {
        // Without a config, or with a null or empty host, there is no form to lead to and the
        // result is null.
        if (runtimeConfig.Config?.SupportHost is not { Length: > 0 } host)
        {
            return null;
        }

        var (device, player) = (_application.Device, globalModel.LocalPlayerProfileModel.Value);
        (string Key, string? Value)[] fields =
        [
            (OS_KEY, Platform()),
            (DEVICE_MODEL_KEY, device.GraphicsName),
            (APP_VERSION_KEY, runtimeConfigAsset.AppVersion),
            (PLAYER_ID_KEY, player?.TitlePlayerAccountId.Value),
            (PLAYER_NAME_KEY, player?.ClientDisplayName.Value),
            (OS_VERSION_KEY, device.OperatingSystem),
            (DESCRIPTION_KEY, sessionId is null ? null : $"\n\nSessionId: {sessionId}"),
            (SUBJECT_KEY, subject),
        ];
        // Null values drop out with their keys, as when there is no player profile; an empty
        // string stays as "key=". A session id of 7 is encoded as %0A%0ASessionId%3A+7.
        var query = fields
            .Where(field => field.Value is not null)
            .Select(field => $"{field.Key}={WebUtility.UrlEncode(field.Value)}");
        return $"https://{host}/hc/en-us/requests/new?{string.Join('&', query)}";
    }

    private static string Platform() =>
        OperatingSystem.IsWindows() ? "windows"
        : OperatingSystem.IsMacOS() ? "macos"
        : "linux";
}
