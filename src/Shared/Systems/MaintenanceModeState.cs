namespace RadazUvodarIderezi.Shared.Systems;

public enum MaintenanceModeState
{
    Inactive,
    Upcoming,
    Active,
}
