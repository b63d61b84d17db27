namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Seconds.</summary>
public enum StopTimer
{
    Short = 5,
    Moderate = 10,
    Long = 20,
}

/// <summary>A length of stop, which is drawn by a number between the two bounds.</summary>
[Serializable]
public record struct StopTimings(StopTimer Length, float MinProbability, float MaxProbability);
