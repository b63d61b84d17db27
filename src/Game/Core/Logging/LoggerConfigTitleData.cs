using System.Runtime.Serialization;
using Engine.Content;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Shared.Systems;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The logger's record in the title data. Reading it decides, once, what this session ships.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LoggerConfigTitleData : IRequireData
{
    [Serialized, JsonProperty("ClientLoggerConfig")]
    internal LoggerConfig? _clientLoggerConfig = new();

    [Serialized, JsonProperty("ServerLoggerConfig")]
    internal LoggerConfig? _serverLoggerConfig = new();

    private readonly TaskCompletionSource<LogLevel> _remoteLevel = new(
        TaskCreationOptions.RunContinuationsAsynchronously
    );

    public DataSource Source => DataSource.PlayFabTitleData;
    public LoggerConfig LoggerConfig => _clientLoggerConfig ??= new LoggerConfig();

    public LogLevel GetLocalMinimumLogLevel() => LoggerConfig.LocalMinimumLogLevel;

    /// <summary>Waits until the title data has come, or until nobody expects it any more.</summary>
    public Task<LogLevel> GetRemoteMinimumLogLevel() => _remoteLevel.Task;

    /// <summary>Lets errors be shipped although the title data never came.</summary>
    public void UnblockRemoteLogging() => _remoteLevel.TrySetResult(LogLevel.Error);

    [OnDeserialized]
    private void DecideRemoteLevel(StreamingContext context) =>
        _remoteLevel.TrySetResult(
            Random.Shared.NextSingle() < LoggerConfig.RemoteDisableLogsChance ? LogLevel.None
            : Random.Shared.NextSingle() < LoggerConfig.RemoteErrorsOnlyChance ? LogLevel.Error
            : LoggerConfig.RemoteMinimumLogLevel
        );
}
