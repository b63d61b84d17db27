/*
 * Brings a starting client from a bare backend address to working content. InitializeAsync calls
 * FetchConfig unless Config is already set, and asks the player what to do if that fails.
 * FetchConfig stores the document in Config, then passes its values on to the backend, the content
 * system and the account settings. The order counts, because the address rewriting reads Config
 * and the catalogue check needs the new content source.
 */
using System.Security.Authentication;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Fetches the runtime configuration at each boot, and sets up the backend, chat and content by it.</summary>
public sealed partial class RuntimeConfigManager(
    ILogger logger,
    RuntimeConfigAsset runtimeConfigAsset,
    AsyncPopupUtils popups,
    Scope scope
)
{
    private const string FetchFailure = "Unable to fetch runtime configuration";
    private const string Reason = "Runtime config error";

    private readonly Application _application = Application.Current;

    /// <summary>The runtime configuration, or null until it has been read.</summary>
    public RuntimeConfig? Config { get; private set; }

    /// <exception cref="ForceRestartException">It could not be fetched, and the player wants to try again.</exception>
    /// <exception cref="ForceQuitException">It could not be fetched, and the player wants to quit.</exception>
    public async Task InitializeAsync()
    {
        // Only the fetch is guarded; a failure of the package step further down goes straight to
        // the caller. Exceptions that come while the scope is ending are let through too, so that
        // no popup appears during shutdown.
        try
        {
            await (Config is null ? FetchConfig() : Task.CompletedTask);
        }
        catch (Exception exception) when (!scope.Ending.IsCancellationRequested)
        {
            logger.LogError(exception, FetchFailure);
            throw await WantsToQuit(exception) ? new ForceQuitException(Reason) : new ForceRestartException(Reason);
        }

        logger.LogDebug("RuntimeConfigManager InitializeContentPackages");
        await ContentPackageRequestUtils.InitializeContentPackages(popups, scope.Ending);
    }

    /// <summary>A server of a friend's can prove itself only by the key that its address ends in.</summary>
    private bool IsKeyMissing(Exception? exception) =>
        exception switch
        {
            null => false,
            AuthenticationException => _application.Backend.Address is { Fragment: "" },
            AggregateException all => all.InnerExceptions.Any(IsKeyMissing),
            _ => IsKeyMissing(exception.InnerException),
        };

    private async Task<bool> WantsToQuit(Exception exception)
    {
        // IsKeyMissing searches the inner exceptions as well, since a failed handshake usually
        // arrives wrapped in an HttpRequestException. The key text is chosen only if the backend's
        // address has no fragment.
        var question = new AsyncChoiceUIPopup.Input(
            "CRITICAL_ERROR_TITLE_DEBUG".Localise(),
            (IsKeyMissing(exception) ? "RUNTIME_CONFIG_KEY_MISSING" : "RUNTIME_CONFIG_FAILURE").Localise(),
            [popups.ButtonOf(ButtonType.Confirm, "TRY_AGAIN"), popups.ButtonOf(ButtonType.Cancel, "QUIT")]
        );
        // Output 1 is the place of QUIT in the list of buttons, so the two must change together. A
        // popup that closes without an output counts as trying again.
        return await popups.ShowChoicePopup(question) is { HasOutput: true, Output: 1 };
    }

    private async Task FetchConfig()
    {
        logger.LogDebug("RuntimeConfigManager FetchConfig");
        var (backend, content) = (_application.Backend, _application.Content);
        // An absolute RuntimeConfigUrl replaces the backend's address; a relative one is resolved
        // against it.
        var address = new Uri(backend.Address!, runtimeConfigAsset.RuntimeConfigUrl);
        // The request is passed as a function because an HttpRequestMessage can be sent only once.
        var text = await WebRequestUtils.SendRequest(
            () => new(HttpMethod.Get, address),
            [("Accept", "application/json")],
            popups,
            scope.Ending
        );
        // An empty text or a JSON null deserialises to null and throws before the assignment, so
        // Config stays null.
        var config = Config =
            JsonSerializerFactory.Default.Deserialize<RuntimeConfig>(new JsonTextReader(new StringReader(text)))
            ?? throw new JsonException("The runtime configuration is empty.");

        backend.TitleId = config.PlayfabEnvironment;
        // Set only after Config, since the function leaves addresses as they are while Config is
        // null.
        content.RewriteAddress = InternalIdTransformFunc;
        content.Remote?.Dispose();
        // A relative ContentUrl is resolved against the address of the configuration document, not
        // that of the backend. The cache folder is asked for only if there is such a URL, so a
        // device without a data folder can still run on the packages it came with.
        content.Remote = string.IsNullOrEmpty(config.ContentUrl)
            ? null
            : new HttpSource(new Uri(address, config.ContentUrl), CacheFolder());
        // The packages are initialised before the catalogue is checked for an update, by which
        // time the rewriting and the remote source are in place.
        await ContentPackageRequestUtils.InitializeContentPackages(popups, scope.Ending);
        await Frame.Next(scope.Ending);
        if (await content.HasCatalogueUpdateAsync(scope.Ending))
        {
            await content.UpdateCatalogueAsync(scope.Ending);
        }

        backend.ChatApplicationId = config.RelayChatAppId;
        var accounts = OAuthClientSettings.FeldquistOAuthSettings;
        // Values missing from the document are null and overwrite what was set before.
        accounts.GetAuthUrl = config.FeldquistOAuthAuthUrl;
        accounts.GetTokenUrl = config.FeldquistOAuthTokenUrl;
        accounts.ClientId = config.FeldquistOAuthClientId;

        // The application ids stay out of the log, which may be sent to others.
        logger.LogTrace("Runtime config successful");
        logger.LogTrace("Runtime config: version {0}, content {1}", config.AppVersion, config.CurrentContentVersion);
    }

    private string CacheFolder() =>
        Path.Combine(
            _application.Device.DataFolder ?? throw new InvalidOperationException("Downloads need a data folder."),
            "downloads"
        );
}
