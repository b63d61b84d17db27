/*
 * Turns marketing calls into debug lines made of the method's name and its arguments. Each public
 * method builds its text at once and gives it to Write, which waits for the tracking state without
 * prompting and then logs, without making the caller wait.
 */
using System.Globalization;
using Engine.Async;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>Writes each event to the log, and tells nobody else.</summary>
public sealed class DebugSimpleAnalyticsImplementation(ATTFacade attFacade, ILogger logger) : ISimpleAnalyticsEndpoint
{
    public void WriteSessionStart() => Write(nameof(WriteSessionStart));

    public void WriteInstall() => Write(nameof(WriteInstall));

    public void WriteD2Retention() => Write(nameof(WriteD2Retention));

    public void WriteSignUp(string playFabId) => Write($"{nameof(WriteSignUp)}: {playFabId}");

    public void WriteCompleteTutorial() => Write(nameof(WriteCompleteTutorial));

    public void WriteSpendVirtualCurrency() => Write(nameof(WriteSpendVirtualCurrency));

    public void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode)
    {
        // The catalogue price is in cents, so 499 is split into 4 dollars and 99 cents.
        var (dollars, cents) = Math.DivRem(normalizedRMPrice, 100);
        var price = normalizedLocalPrice.ToString("f2", CultureInfo.InvariantCulture);
        Write($"{nameof(WritePurchase)} - dollars: {dollars}, cents: {cents}");
        Write($"{nameof(WritePurchase)} - price: {price}, currencyCode: {currencyCode}");
    }

    public void WriteInitiatePurchaseEvent(string shortId, string result) =>
        Write($"{nameof(WriteInitiatePurchaseEvent)} - id: {shortId}, result: {result}");

    public void WriteTestEvent() => Write(nameof(WriteTestEvent));

    public void WriteBreadcrumbEvent(string id) => Write($"{nameof(WriteBreadcrumbEvent)} - id: {id}");

    private void Write(string line)
    {
        // Each line waits by itself, so the two lines of one purchase are separate tasks.
        WriteOnceAsked().Forget();

        async Task WriteOnceAsked()
        {
            await attFacade.RequestAuthorizationTrackingFromUser(allowPrompt: false);
            // The line is an argument, not the template, so braces in an id are not read as
            // placeholders.
            logger.LogDebug("{0}", line);
        }
    }
}
