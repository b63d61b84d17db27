namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A sound as it was made.</summary>
/// <param name="NoiseLevel">How fast it makes its hearers aware.</param>
/// <param name="IsAlertingStimulus">It can make them sure, not only suspicious.</param>
/// <param name="IsImmediateAlert">It makes them sure at once, at any distance.</param>
/// <param name="CausesFear">Who hears it with no wall between will remember it.</param>
public readonly record struct AudioStimulus(
    Vector3 WorldPosition,
    float NoiseLevel,
    float TimeStamp,
    bool IsAlertingStimulus = false,
    bool IsImmediateAlert = false,
    bool CausesFear = false
) : IStimulus
{
    public StimulusType Type => StimulusType.Audio;

    public bool CanBeHeardAtPosition(Vector3 position, float range) =>
        IsImmediateAlert || Vector3.DistanceSquared(WorldPosition, position) <= range * range;

    public bool IsValid(float now, float validDuration) => now <= TimeStamp + validDuration;
}

/// <summary>Makes sounds, of which the latest can be heard.</summary>
public interface IProduceNoise
{
    AudioStimulus? LatestAudioStimulusProduced { get; }
}
