using Engine.Content;
using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class PerceptionConfigAsset : DataAsset
{
    [field: Serialized]
    public PerceptionConfig PerceptionConfig { get; init; }
}

/// <summary>How soon, and from how far, anybody notices what is seen and heard; in metres and seconds.</summary>
[Serializable]
public readonly record struct PerceptionConfig(
    float AwarenessDegradationRate,
    float SightStimulusValidDuration,
    Curve SightDistanceDetectionCurve,
    float SightDetectionTime,
    float SightDetectionMaxDistance,
    float AudioStimulusValidDuration,
    Curve AudioDistanceDetectionCurve,
    float AudioDetectionTime,
    float AudioDetectionMaxDistance
);
