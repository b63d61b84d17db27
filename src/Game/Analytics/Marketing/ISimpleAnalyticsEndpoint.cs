namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>A service that takes marketing events. No operation may block.</summary>
public interface ISimpleAnalyticsEndpoint
{
    void WriteSessionStart();

    void WriteInstall();

    void WriteD2Retention();

    void WriteSignUp(string playFabId);

    void WriteCompleteTutorial();

    void WriteSpendVirtualCurrency();

    /// <summary>The first price is the catalogue's, in cents; the second the store's, in its currency.</summary>
    void WritePurchase(long normalizedRMPrice, decimal normalizedLocalPrice, string currencyCode);

    void WriteInitiatePurchaseEvent(string shortId, string result);

    void WriteTestEvent();

    void WriteBreadcrumbEvent(string id);
}
