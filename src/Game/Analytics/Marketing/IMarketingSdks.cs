namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>The library of the service that says where a player has come from.</summary>
public interface IAppsFlyer
{
    /// <summary>What it finds out comes to the listener, at once or much later.</summary>
    void Init(IAppsFlyerListener listener);

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);
}

public interface IAppsFlyerListener
{
    void HandleConversionSuccess(string conversionDataJson);
    void HandleConversionFail(string error);
    void HandleAttributionSuccess(string attributionData);
    void HandleAttributionFail(string error);
}

public interface IFacebook
{
    Task Init();
    void ActivateApp();
    void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters = null);
    void LogPurchase(decimal price, string currency);
}

public interface IFirebase
{
    /// <summary>Null if the device has all that it needs, else what is wrong.</summary>
    Task<string?> CheckAndFixDependencies();

    void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters);
}
