namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>By which part of its view a seer has found somebody.</summary>
[Flags]
public enum SensorType
{
    None = 0,
    MainFov = 1,
    Peripheral = 2,
    CloseProximity = 4,
    ThreatSense = 8,
    All = 15,
}
