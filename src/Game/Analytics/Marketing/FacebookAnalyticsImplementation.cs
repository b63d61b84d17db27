/*
 * Passes marketing events to the SDK once its single initialisation is done. Log and the session
 * and purchase events go through OnceReady, which starts Init on the first of them and lets later
 * ones await the same task, without making the caller wait. The event for an initiated purchase
 * neither starts nor awaits it.
 */
using Engine.Async;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Tells the social network, under the names that it gives to such events.</summary>
public sealed class FacebookAnalyticsImplementation(IFacebook facebook) : ISimpleAnalyticsEndpoint
{
    private Task? _initialised;

    public void WriteSessionStart() => OnceReady(facebook.ActivateApp);

    public void WriteInstall() { }

    public void WriteD2Retention() => Log("DAY2_RETENTION");

    public void WriteSignUp(string playFabId) => Log("fb_mobile_complete_registration", new() { ["id"] = playFabId });

    public void WriteCompleteTutorial() => Log("fb_mobile_tutorial_completion");

    public void WriteSpendVirtualCurrency() => Log("fb_mobile_spent_credits");

    /// <summary>
    /// Both calls share one callback, so they run back to back after the wait. A price of 499 cents
    /// adds the event PURCHASE_4_99 to the local price.
    /// </summary>
    public void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode) =>
        OnceReady(() =>
        {
            facebook.LogPurchase(normalizedLocalPrice, currencyCode.Trim());
            facebook.LogAppEvent(SimpleAnalyticsFacade.NamePurchase(normalizedRMPrice));
        });

    /// <summary>Does not wait: the store may take the player away the moment after.</summary>
    public void WriteInitiatePurchaseEvent(string shortId, string result) =>
        facebook.LogAppEvent(
            "purchase_initiated",
            new Dictionary<string, object> { ["id"] = shortId, ["status"] = result }
        );

    public void WriteTestEvent() => Log("TEST_EVENT");

    public void WriteBreadcrumbEvent(string id) { }

    private void Log(string name, Dictionary<string, object>? parameters = null) =>
        OnceReady(() => facebook.LogAppEvent(name, parameters));

    private void OnceReady(Action tell)
    {
        Tell().Forget();

        async Task Tell()
        {
            // Holds the task, not a flag: events that come while Init still runs wait for that run
            // instead of starting another.
            await (_initialised ??= facebook.Init());
            tell();
        }
    }
}
