using Engine;
using Engine.Device;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;

namespace RadazUvodarIderezi.Scripts.Analytics;

/// <summary>
/// Stands in for the marketing services' libraries, which no desktop has: the log says what each would have been told, and
/// nothing leaves the machine.
/// </summary>
public sealed class LoggedMarketingSdks(ILogger logger) : IAppsFlyer, IFacebook, IFirebase
{
    private const string LaunchedKey = "Marketing.Launched";

    private readonly Preferences _preferences = Application.Current.Preferences;

    /// <summary>Nobody sends players here, so each has come by himself.</summary>
    public void Init(IAppsFlyerListener listener)
    {
        var isFirst = _preferences.GetInt(LaunchedKey) == 0;
        _preferences.SetInt(LaunchedKey, 1);
        listener.HandleConversionSuccess(
            JsonConvert.SerializeObject(new { af_status = "Organic", is_first_launch = isFirst })
        );
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
        Write("AppsFlyer", name, string.Join(", ", values));

    public Task Init() => Task.CompletedTask;

    public void ActivateApp() => Write("Facebook", nameof(ActivateApp), "");

    public void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
        Write("Facebook", name, string.Join(", ", parameters ?? new Dictionary<string, object>()));

    public void LogPurchase(decimal price, string currency) =>
        Write("Facebook", nameof(LogPurchase), $"{price} {currency}");

    public Task<string?> CheckAndFixDependencies() => Task.FromResult<string?>(null);

    public void LogEvent(string name, IReadOnlyList<(string Name, string Value)> parameters) =>
        Write("Firebase", name, string.Join(", ", parameters));

    private void Write(string service, string name, string values) =>
        logger.LogDebug("{0} would hear: {1} {2}", service, name, values);
}
