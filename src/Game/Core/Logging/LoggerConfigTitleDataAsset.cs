using Engine.Content;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The two configurations from which the title data's is chosen. The client does not read it.</summary>
public sealed class LoggerConfigTitleDataAsset : DataAsset
{
    [Serialized]
    public LoggerConfigTitleData DevelopmentLoggerConfig = new();

    [Serialized]
    public LoggerConfigTitleData ReleaseLoggerConfig = new();
}
