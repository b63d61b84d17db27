using Engine;

namespace Legacy.Characters;

/// <summary>What happens in one mission, from now on.</summary>
public sealed class MissionStatistic : StatisticData
{
    public float MissionStartTime { get; } = Now;

    /// <summary>Seconds in menus, which do not count.</summary>
    public float TimeInMenu { get; set; }

    private static float Now => (float)Application.Current.Clock.UnscaledTime;

    public float GetTimeInMission() => Math.Max(0, Now - MissionStartTime - TimeInMenu);
}
