namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A target as it was last found in view.</summary>
/// <param name="Visibility">The share of its hit spots that no wall hid.</param>
public readonly record struct SightStimulus(
    Vector3 WorldPosition,
    float Visibility,
    float TimeStamp,
    DistanceInfo DistanceInfo
) : IStimulus
{
    public StimulusType Type => StimulusType.Sight;
}
