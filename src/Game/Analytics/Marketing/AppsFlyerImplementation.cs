/*
 * Holds marketing events back behind a one-time start of the attribution library. Send goes
 * through SendAppsFlyerEvent to EnsureInitialized, where the first event asks for the tracking
 * state and calls Init with this object as listener; that event and later ones then wait on
 * _initTcs. HandleConversionSuccess completes it, after which waiting events are sent and new ones
 * no longer wait. The listener callbacks also report to the backend through AnalyticsFacade, which
 * they reach by the lazy resolver.
 */
using System.Globalization;
using Engine.Async;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Tells the attribution service, once that has said where the player comes from. The backend hears that too.</summary>
public sealed class AppsFlyerImplementation(
    IAppsFlyer appsFlyer,
    LazyResolver lazyResolver,
    GlobalPayloads globalPayloads,
    ATTFacade attFacade,
    ILogger logger
) : ISimpleAnalyticsEndpoint, IAppsFlyerListener
{
    private const string SdkId = "AppsFlyer";

    /// <summary>
    /// Shared by the events without values, so nothing may add to it.
    /// </summary>
    private static readonly Dictionary<string, string> EmptyPayload = [];

    /// <summary>
    /// Null until the first event, then set once and kept, so it also marks that the start has
    /// begun.
    /// </summary>
    private TaskCompletionSource? _initTcs;

    public void WriteSessionStart() => Send("APP_LAUNCH");

    public void WriteInstall() { }

    public void WriteD2Retention() => Send("DAY2_RETENTION");

    public void WriteSignUp(string playFabId) => Send("af_complete_registration", new() { ["id"] = playFabId });

    public void WriteCompleteTutorial() => Send("af_tutorial_completion");

    public void WriteSpendVirtualCurrency() { }

    public void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode)
    {
        // For 499 cents and a local price of 4.5 this sends af_revenue "4.50", with a dot in any
        // culture, and then a second event named PURCHASE_4_99.
        Send(
            "af_purchase",
            new()
            {
                ["af_revenue"] = normalizedLocalPrice.ToString("f2", CultureInfo.InvariantCulture),
                ["af_currency"] = currencyCode.Trim(),
            }
        );
        Send(SimpleAnalyticsFacade.NamePurchase(normalizedRMPrice));
    }

    public void WriteInitiatePurchaseEvent(string shortId, string result) =>
        Send("purchase_initiated", new() { ["id"] = shortId, ["status"] = result });

    public void WriteTestEvent() => Send("TEST_EVENT");

    public void WriteBreadcrumbEvent(string id) => Send(id);

    public void HandleConversionSuccess(string conversionDataJson)
    {
        logger.LogDebug("onConversionDataSuccess: {0}", conversionDataJson);
        try
        {
            var data = JObject.Parse(conversionDataJson);
            // Matches only the JSON literal true; a string "true" or a missing key sends nothing.
            if (data["is_first_launch"] is JValue { Value: true })
            {
                SendPlayFabAnalyticsEvent("ConversionSuccess", "Data", conversionDataJson);
            }

            if (data["af_status"] is JValue { Value: string status })
            {
                globalPayloads.Upsert("af_status", status);
            }
        }
        catch (JsonException exception)
        {
            logger.LogError(exception, "The conversion data is no JSON, so only its arrival counts");
        }

        // Reached after unreadable JSON as well, so bad data does not hold events back. The Try
        // form tolerates a repeated callback, and _initTcs is set by now because Init runs after
        // its assignment.
        _initTcs!.TrySetResult();
    }

    public void HandleConversionFail(string error)
    {
        logger.LogError("onConversionDataFail: {0}", error);
        SendPlayFabAnalyticsEvent("ConversionFail", "Error", error);
    }

    public void HandleAttributionSuccess(string attributionData)
    {
        logger.LogDebug("onAppOpenAttribution: {0}", attributionData);
        SendPlayFabAnalyticsEvent("AttributionSuccess", "Data", attributionData);
    }

    public void HandleAttributionFail(string error)
    {
        logger.LogError("onAppOpenAttributionFailure: {0}", error);
        SendPlayFabAnalyticsEvent("AttributionFail", "Error", error);
    }

    private void SendPlayFabAnalyticsEvent(string name, string payloadName, string payload) =>
        lazyResolver.ResolveAsync<GlobalLauncher, AnalyticsFacade>(analytics =>
            analytics.WriteLocalPlayerEventAsync(name, nameof(SdkId), SdkId, payloadName, payload)
        );

    private void Send(string name, Dictionary<string, string>? values = null) =>
        SendAppsFlyerEvent(name, values ?? EmptyPayload).Forget();

    private async Task SendAppsFlyerEvent(string name, Dictionary<string, string> values)
    {
        await EnsureInitialized();
        appsFlyer.SendEvent(name, values);
    }

    private async Task EnsureInitialized()
    {
        if (_initTcs is null)
        {
            // Assigned before the first await, so that an event arriving meanwhile finds it and
            // does not call Init again. Init may also call the listener back at once, which needs
            // it.
            _initTcs = new();
            await attFacade.RequestAuthorizationTrackingFromUser(allowPrompt: false);
            appsFlyer.Init(this);
        }

        await _initTcs.Task;
    }
}
