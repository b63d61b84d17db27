using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Where this build finds its runtime configuration.</summary>
public sealed class RuntimeConfigAsset : DataAsset
{
    [Serialized]
    public string AppVersion = "";

    /// <summary>A whole address, or one relative to that of the services.</summary>
    [Serialized]
    public string RuntimeConfigUrl = "";
}
