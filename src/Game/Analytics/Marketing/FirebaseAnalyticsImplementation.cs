/*
 * Sends marketing events through Log, which starts LogEvent without making the caller wait. The
 * first event runs EnsureInitialised, whose answer is kept as a task, so that the dependency check
 * runs once and later events reuse its result. If the answer is false, events are dropped without
 * a further log line.
 */
using System.Globalization;
using Engine.Async;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Tells the app analytics, unless the device lacks what they need.</summary>
public sealed class FirebaseAnalyticsImplementation(IFirebase firebase, ILogger logger) : ISimpleAnalyticsEndpoint
{
    private Task<bool>? _initialised;

    public void WriteSessionStart() => Log("session_start");

    public void WriteInstall() => Log("first_session_start");

    public void WriteD2Retention() => Log("DAY2_RETENTION");

    public void WriteSignUp(string playFabId) => Log("sign_up", ("id", playFabId));

    public void WriteCompleteTutorial() => Log("tutorial_complete");

    public void WriteSpendVirtualCurrency() => Log("spend_virtual_currency");

    public void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode)
    {
        // One purchase makes three events: for 499 cents and 4.5 USD they are in_app_purchase
        // without parameters, purchase with USD and "4.50", and PURCHASE_4_99.
        Log("in_app_purchase");
        Log(
            "purchase",
            ("currency", currencyCode.Trim()),
            ("value", normalizedLocalPrice.ToString("f2", CultureInfo.InvariantCulture))
        );
        Log(SimpleAnalyticsFacade.NamePurchase(normalizedRMPrice));
    }

    public void WriteInitiatePurchaseEvent(string shortId, string result) =>
        Log("purchase_initiated", ("id", shortId), ("status", result));

    public void WriteTestEvent() => Log("TEST_EVENT");

    public void WriteBreadcrumbEvent(string id) => Log(id);

    private void Log(string eventName, params (string Name, string Value)[] parameters) =>
        LogEvent(eventName, parameters).Forget();

    private async Task LogEvent(string eventName, (string Name, string Value)[] parameters)
    {
        // Events that arrive during the check find the task already set and share its result.
        if (await (_initialised ??= EnsureInitialised()))
        {
            firebase.LogEvent(eventName, parameters);
        }
    }

    private async Task<bool> EnsureInitialised()
    {
        // Null means that nothing is missing; any text, even an empty one, counts as a problem.
        if (await firebase.CheckAndFixDependencies() is { } problem)
        {
            logger.LogError("Failed to initialise Firebase: {0}", problem);
            return false;
        }

        logger.LogDebug("Successfully initialised Firebase");
        return true;
    }
}
