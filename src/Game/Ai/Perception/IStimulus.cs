namespace RadazUvodarIderezi.Scripts.Ai;

public enum StimulusType
{
    Touch = 1,
    Sight = 2,
    Audio = 3,
}

/// <summary>A sign of somebody or something, by which it is noticed.</summary>
public interface IStimulus
{
    StimulusType Type { get; }

    Vector3 WorldPosition { get; }

    /// <summary>In the simulation's seconds.</summary>
    float TimeStamp { get; }
}

/// <summary>What is remembered of any sign.</summary>
public readonly record struct Stimulus(StimulusType Type, Vector3 WorldPosition, float TimeStamp) : IStimulus;

/// <summary>Somebody bumped into one, or shot one.</summary>
public readonly record struct TouchStimulus(Vector3 WorldPosition, float TimeStamp) : IStimulus
{
    public StimulusType Type => StimulusType.Touch;
}
