namespace Engine.Animation;

/// <summary>A place in a motion, both in seconds and in lengths, with the rule for which of the two a clip goes by.</summary>
internal readonly record struct Playhead(double Seconds, double Cycles, Playhead.Rule GoesBy)
{
    public enum Rule
    {
        Seconds,
        Cycles,

        /// <summary>Steps share their cycles; whatever stands still keeps its own pace.</summary>
        CyclesWhenStepping,
    }

    /// <summary>How many of its lengths the clip has played.</summary>
    public double CyclesOf(AnimationClip clip) =>
        GoesBy == Rule.Cycles || GoesBy == Rule.CyclesWhenStepping && clip.Speed > 0 ? Cycles
        : clip.Length > 0 ? Seconds / clip.Length
        : 0;
}
