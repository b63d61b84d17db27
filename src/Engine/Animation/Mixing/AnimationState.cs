namespace Engine.Animation;

/// <summary>A motion with a time and a weight. It stands still until it is given another time.</summary>
public abstract class AnimationState
{
    /// <summary>Where it was last played; null until then.</summary>
    public AnimationLayer? Layer { get; internal set; }

    /// <summary>Its share of the layer; 0 when it is stopped.</summary>
    public float Weight { get; set; }

    /// <summary>In seconds; that of a blend follows its weights.</summary>
    public abstract float Length { get; }

    /// <summary>Setting it puts every clip at that many seconds.</summary>
    public float Time
    {
        get => (float)Playhead.Seconds;
        set => Playhead = new Playhead(value, InCycles(value), Playhead.Rule.Seconds);
    }

    /// <summary>Setting it puts every clip at that fraction of its own length.</summary>
    public float NormalizedTime
    {
        get => (float)Playhead.Cycles;
        set => Playhead = new Playhead(value * Length, value, Playhead.Rule.Cycles);
    }

    internal Playhead Playhead { get; private set; }

    /// <summary>The clip that shows most.</summary>
    internal abstract AnimationClip LeadingClip { get; }

    /// <summary>The part of it, 0 to 1, that is made of clips with a speed.</summary>
    internal abstract float Stepping { get; }

    /// <summary>Moves on in such a way that the feet of blended walks and runs stay in step.</summary>
    public void Advance(float seconds) =>
        Playhead = new Playhead(
            Playhead.Seconds + seconds,
            Playhead.Cycles + InCycles(seconds),
            Playhead.Rule.CyclesWhenStepping
        );

    internal abstract void AddTo(PoseSum sum, in Playhead playhead, float weight);

    /// <summary>Moves every blend in it that goes by this parameter.</summary>
    public virtual void SetParameter(string name, float value) { }

    private double InCycles(double seconds) => Length is > 0 and var length ? seconds / length : 0;
}
