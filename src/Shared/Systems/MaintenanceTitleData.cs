namespace RadazUvodarIderezi.Shared.Systems;

public sealed class MaintenanceTitleData : IRequireData
{
    public MaintenanceModeState State { get; set; }
    public DateTime NextMaintenanceTime { get; set; }

    public DataSource Source => DataSource.PlayFabTitleData;
}
