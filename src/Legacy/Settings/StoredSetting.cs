using Legacy.Data;

namespace Legacy.Settings;

/// <summary>How one value goes into its section of the file and comes back.</summary>
internal sealed record StoredSetting(Action<DataNode> Load, Action<DataNode> Save);
