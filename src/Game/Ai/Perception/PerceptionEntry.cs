using Engine.Mathematics;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>How aware one perceiver is of one target, and by what signs.</summary>
public sealed class PerceptionEntry
{
    private readonly List<Stimulus> _stimuli = new(2);
    private readonly List<Stimulus> _lastFearStimuli = new(2);
    private AudioStimulusDetail _audioStimulusDetail;

    /// <summary>0 to 1, which is certainty.</summary>
    public float Awareness
    {
        get;
        set => field = Scalars.Clamp01(value);
    }

    /// <summary>Those of the latest moment that had any.</summary>
    public IReadOnlyList<Stimulus> Stimuli => _stimuli;

    /// <summary>The latest frightening shot, if any.</summary>
    public IReadOnlyList<Stimulus> FearStimuli => _lastFearStimuli;

    public ref AudioStimulusDetail GetAudioStimulusDetail() => ref _audioStimulusDetail;

    public void ClearStimuli() => _stimuli.Clear();

    public void AddStimulus<T>(in T stimulus)
        where T : struct, IStimulus => _stimuli.Add(new(stimulus.Type, stimulus.WorldPosition, stimulus.TimeStamp));

    public void AddAudioStimulus(in AudioStimulus stimulus)
    {
        if (_audioStimulusDetail.LastAudioStimulus != stimulus)
        {
            _audioStimulusDetail.LastAudioStimulus = stimulus;
            _audioStimulusDetail.RequiresAudioMuffleCheck = true;
        }

        AddStimulus(stimulus);
    }

    public void AddFearStimulus<T>(in T stimulus)
        where T : struct, IStimulus
    {
        _lastFearStimuli.Clear();
        _lastFearStimuli.Add(new(stimulus.Type, stimulus.WorldPosition, stimulus.TimeStamp));
    }

    /// <summary>The newest, and the first of equals.</summary>
    public Stimulus? GetLatestStimuli()
    {
        Stimulus? latest = null;
        foreach (var stimulus in _stimuli)
        {
            latest = stimulus.TimeStamp > latest?.TimeStamp || latest is null ? stimulus : latest;
        }

        return latest;
    }
}

/// <summary>The last sound of a target, and whether a wall or a floor is in its way.</summary>
public record struct AudioStimulusDetail
{
    public AudioStimulus? LastAudioStimulus;
    public bool IsMuffled;
    public bool RequiresAudioMuffleCheck;

    /// <summary>From the perceiver, as of the last check.</summary>
    public Vector3 DirectionToStimulus;
}

/// <summary>When somebody last noticed a target by each sense, in the simulation's seconds; -1 for never.</summary>
public readonly record struct PerceptionOutput(
    float LastSeenTimestamp,
    float LastHeardTimestamp,
    float LastFeltTimestamp
)
{
    public static readonly PerceptionOutput None = new(-1, -1, -1);
}
