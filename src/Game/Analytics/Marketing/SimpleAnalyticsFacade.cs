/*
 * Fans each marketing event out to the endpoints, in list order, through WriteEvent.
 * TryWriteInstall and TryWriteD2Retention can be called at every start: they keep flags and the
 * time of the first start in the device's preferences, and write only when an event is due. Their
 * plain counterparts are implemented explicitly, so code that holds this class sees the guarded
 * methods, and the plain ones need the interface.
 */
using System.Globalization;
using Engine;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Hands each marketing event to every endpoint, none of which can fail the others or the caller.</summary>
public sealed class SimpleAnalyticsFacade : ISimpleAnalyticsEndpoint
{
    private const int LongestName = 40;
    /// <summary>
    /// Holds UTC ticks as invariant text; once it parses, it is not written again.
    /// </summary>
    private const string InstallDateKey = "InstallDate";

    private readonly Application _application = Application.Current;
    private readonly IReadOnlyList<ISimpleAnalyticsEndpoint> _analyticsEndpoints;
    private readonly ILogger _logger;

    public SimpleAnalyticsFacade(IReadOnlyList<ISimpleAnalyticsEndpoint> analyticsEndpoints, ILogger logger)
    {
        (_analyticsEndpoints, _logger) = (analyticsEndpoints, logger);
        logger.LogDebug(
            "Got ISimpleAnalyticsEndpoints: {0}",
            string.Join(", ", analyticsEndpoints.Select(endpoint => endpoint.GetType().Name))
        );
    }

    /// <summary>The name under which all services hear how much was paid.</summary>
    public static string NamePurchase(long cents) => $"PURCHASE_{cents / 100}_{cents % 100}";

    public void WriteSessionStart() => WriteEvent(endpoint => endpoint.WriteSessionStart());

    /// <summary>Reports the installation, once on each device.</summary>
    public void TryWriteInstall() => Once("SentInstallEvent", ((ISimpleAnalyticsEndpoint)this).WriteInstall);

    /// <summary>Reports a return once on each device, at a start between 24 and 48 hours after the first.</summary>
    public void TryWriteD2Retention()
    {
        var now = _application.Clock.UtcNow.Ticks;
        // A missing or unreadable date makes this start the first: the time is stored and nothing
        // is reported. From then on, a start after 30 hours can report, while one after 50 hours
        // is too late and stays silent.
        if (
            !long.TryParse(
                _application.Preferences.GetText(InstallDateKey),
                CultureInfo.InvariantCulture,
                out var installed
            )
        )
        {
            _application.Preferences.SetText(InstallDateKey, now.ToString(CultureInfo.InvariantCulture));
        }
        else if (now - installed is >= TimeSpan.TicksPerDay and <= 2 * TimeSpan.TicksPerDay)
        {
            Once("D2Retention", ((ISimpleAnalyticsEndpoint)this).WriteD2Retention);
        }
    }

    public void WriteSignUp(string playFabId) => WriteEvent(endpoint => endpoint.WriteSignUp(playFabId));

    public void WriteCompleteTutorial() => WriteEvent(endpoint => endpoint.WriteCompleteTutorial());

    public void WriteSpendVirtualCurrency() => WriteEvent(endpoint => endpoint.WriteSpendVirtualCurrency());

    public void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode) =>
        WriteEvent(endpoint => endpoint.WritePurchase(normalizedRMPrice, normalizedLocalPrice, currencyCode));

    public void WriteInitiatePurchaseEvent(string shortId, string result) =>
        WriteEvent(endpoint => endpoint.WriteInitiatePurchaseEvent(shortId, result));

    public void WriteTestEvent() => WriteEvent(endpoint => endpoint.WriteTestEvent());

    /// <summary>Marks progress. The vowels are dropped, so that the name fits what the services accept.</summary>
    public void WriteBreadcrumbEvent(string id)
    {
        // "Tutorial" becomes BC_Ttrl. The limit counts the prefix and applies after the vowels are
        // gone. Ids that differ in vowels alone, such as "cat" and "cut", give the same name.
        var name = string.Concat($"BC_{id}".Where(letter => !"aeiouAEIOU".Contains(letter)).Take(LongestName));
        WriteEvent(endpoint => endpoint.WriteBreadcrumbEvent(name));
    }

    void ISimpleAnalyticsEndpoint.WriteInstall() => WriteEvent(endpoint => endpoint.WriteInstall());

    /// <summary>
    /// Has a key of its own, so a call through the interface is limited too; TryWriteD2Retention
    /// passes both checks, its own first.
    /// </summary>
    void ISimpleAnalyticsEndpoint.WriteD2Retention() =>
        Once("Day2Retention", () => WriteEvent(endpoint => endpoint.WriteD2Retention()));

    private void Once(string key, Action write)
    {
        if (_application.Preferences.GetInt(key) != 1)
        {
            // The flag follows the write, so an exception out of it would leave the event due
            // again. WriteEvent catches the endpoints' failures, so those still count as sent.
            write();
            _application.Preferences.SetInt(key, 1);
        }
    }

    private void WriteEvent(Action<ISimpleAnalyticsEndpoint> callback)
    {
        foreach (var endpoint in _analyticsEndpoints)
        {
            // Inside the loop, so that the remaining endpoints are still called. It covers what an
            // endpoint throws before returning, not work that it continues afterwards.
            try
            {
                callback(endpoint);
            }
            catch (Exception exception)
            {
                _logger.LogError(exception, "Caught exception writing event to: {0}", endpoint.GetType());
            }
        }
    }
}
