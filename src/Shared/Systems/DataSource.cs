namespace RadazUvodarIderezi.Shared.Systems;

/// <summary>Where a record of settings is fetched: the backend's title data, or a file of the data storage.</summary>
public enum DataSource
{
    PlayFabTitleData,
    S3,
}
