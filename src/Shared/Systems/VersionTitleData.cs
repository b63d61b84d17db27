namespace RadazUvodarIderezi.Shared.Systems;

public sealed class VersionTitleData : IRequireData
{
    /// <summary>The one version of the game that the backend serves, compared as exact text.</summary>
    public string? FullVersionString { get; set; }

    public DataSource Source => DataSource.PlayFabTitleData;
}
