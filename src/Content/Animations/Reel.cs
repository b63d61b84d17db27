using Content.Geometry;
using Engine.Animation;
using Engine.Mathematics;

namespace Content.Animations;

/// <summary>Bakes the kinds of clip that are played from a character's clocks, from bones in the model's space.</summary>
internal static class Reel
{
    /// <summary>
    /// Pairs of steps in a second of locomotion time. Whatever plays by that time is one second long, since some states
    /// read it as seconds and others as lengths.
    /// </summary>
    public const int Cycles = 2;

    /// <summary>Locomotion time runs at speed / (speed + this), so that steps get both longer and quicker with speed.</summary>
    public const float SpeedOffset = 1.5f;

    private const int FramesPerCycle = 20;
    private const int DifferenceFrames = 24;

    /// <summary>Metres covered in two steps at a speed.</summary>
    public static float StrideAt(float speed) => (speed + SpeedOffset) / Cycles;

    /// <summary>From the phase of a pair of steps.</summary>
    public static AnimationClip Steps(Skeleton skeleton, string name, Func<float, Pose[]> bones)
    {
        var cycle = Paths.Sample(FramesPerCycle, phase => Local(skeleton, bones(phase)));
        var frames = Enumerable.Range(0, Cycles * FramesPerCycle + 1).Select(frame => cycle[frame % FramesPerCycle]);
        return new AnimationClip(name, 1, [.. frames]) { IsLooping = true };
    }

    public static AnimationClip Still(Skeleton skeleton, string name, Pose[] bones) =>
        new(name, 1, Local(skeleton, bones));

    /// <summary>A single pose that is added to whatever plays below it.</summary>
    public static AnimationClip Offset(Skeleton skeleton, string name, Pose[] from, Pose[] to) =>
        new(name, 1, Local(skeleton, to)) { Reference = Local(skeleton, from), IsDifference = true };

    /// <summary>A movement away from a pose, which is added to whatever plays below it.</summary>
    public static AnimationClip Difference(
        Skeleton skeleton,
        string name,
        float seconds,
        Pose[] from,
        Func<float, Pose[]> bones,
        bool loops = false,
        params (float Time, string Sound)[] events
    ) =>
        new(name, seconds, Paths.Sample(DifferenceFrames, time => Local(skeleton, bones(time))))
        {
            Reference = Local(skeleton, from),
            IsDifference = true,
            IsLooping = loops,
            Events = [.. events.Select(moment => new AnimationEvent(moment.Time * seconds, moment.Sound))],
        };

    /// <summary>Changes nothing, on whichever layer it plays.</summary>
    public static AnimationClip Empty(Skeleton skeleton) =>
        new("empty", 1, skeleton.Rest.ToArray()) { IsDifference = true };

    private static Pose[] Local(Skeleton skeleton, Pose[] bones)
    {
        var local = new Pose[bones.Length];
        skeleton.ToLocal(bones, local);
        return local;
    }
}
