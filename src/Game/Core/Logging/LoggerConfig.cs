using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>What is logged, as the title data says it.</summary>
[Serializable]
public sealed class LoggerConfig
{
    public LogLevel LocalMinimumLogLevel = LogLevel.Information;
    public LogLevel RemoteMinimumLogLevel = LogLevel.Information;

    /// <summary>The share of sessions that ship only errors and worse.</summary>
    public float RemoteErrorsOnlyChance;

    /// <summary>The share of sessions that ship nothing.</summary>
    public float RemoteDisableLogsChance;
}
