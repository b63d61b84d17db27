using Content.Baking;
using Content.Geometry;
using Engine.Animation;
using Engine.Mathematics;

namespace Content.Characters;

/// <summary>Makes clips from functions of a time that runs from 0 to 1, as the times of their events do.</summary>
internal static class Clips
{
    private const int FramesPerSecond = 30;
    private const int FewestFrames = 24;

    private static readonly string[] Sources =
    [
        "src/Content/Animations",
        "src/Content/Characters/Motions",
        "src/Content/Characters/Rig",
        "src/Content/Firearms",
        "src/Content/Geometry",
        "src/Engine/Animation",
        "src/Engine/Mathematics",
    ];

    /// <summary>Clips from the bake cache, which makes them only when the code of any motion has changed.</summary>
    /// <inheritdoc cref="BakeCache.Get"/>
    public static T Keep<T>(string name, object inputs, Func<T> make) =>
        BakeCache.Shared.Get(name, Sources, inputs, make);

    public static AnimationClip Once(
        string name,
        float seconds,
        Func<float, Posture> posture,
        params (float, string)[] events
    ) => Bake(Skeletons.Figure.Value, name, seconds, time => posture(time).Bones(), events: events);

    public static AnimationClip Loop(string name, float seconds, Func<float, Posture> posture) =>
        Bake(Skeletons.Figure.Value, name, seconds, time => posture(time).Bones(), loops: true);

    /// <summary>A single pose for an additive layer.</summary>
    public static AnimationClip Difference(string name, Posture from, Posture to) =>
        new(name, 1, Local(Skeletons.Figure.Value, to.Bones()))
        {
            Reference = Local(Skeletons.Figure.Value, from.Bones()),
        };

    /// <summary>From bones in the model's space.</summary>
    public static AnimationClip Bake(
        Skeleton skeleton,
        string name,
        float seconds,
        Func<float, Pose[]> bones,
        bool loops = false,
        float speed = 0,
        IEnumerable<(float Time, string Text)>? events = null
    )
    {
        var frames = Math.Clamp((int)(seconds * FramesPerSecond), FewestFrames, 90);
        return new AnimationClip(name, seconds, Paths.Sample(frames, time => Local(skeleton, bones(time))))
        {
            IsLooping = loops,
            Speed = speed,
            Events = [.. (events ?? []).Select(moment => new AnimationEvent(moment.Time * seconds, moment.Text))],
        };
    }

    private static Pose[] Local(Skeleton skeleton, Pose[] bones)
    {
        var local = new Pose[bones.Length];
        skeleton.ToLocal(bones, local);
        return local;
    }
}
