/*
 * Builds the small rig and the clips that the animation tests share, with numbers simple enough to
 * work out a pose by hand.
 */
using Engine.Animation;
using Engine.Mathematics;

namespace Engine.Tests.Animation;

/// <summary>Two bones, a metre apart, and clips that slide or turn them.</summary>
internal static class Arm
{
    /// <summary>
    /// These are indices into both the skeleton's bones and the poses of Frame, so the three must
    /// keep the same order; the hand comes before its parent.
    /// </summary>
    public const int Hand = 0;
    public const int Shoulder = 1;

    public static AnimationMixer Create(TestApplication test) =>
        test.Create()
            .Add(
                new AnimationMixer
                {
                    _skeleton = new Skeleton(
                        "Arm",
                        ("Hand", Shoulder, new Pose(Vector3.UnitZ)),
                        ("Shoulder", Skeleton.NoParent, Pose.Identity)
                    ),
                }
            );

    /// <summary>
    /// The hand's pose is relative to the shoulder, and yaw is in degrees: a yaw of 90 with reach 2
    /// puts the hand at x + 2, z 0.
    /// </summary>
    public static Pose[] Frame(float x = 0, float yaw = 0, float reach = 1) =>
        [new(new Vector3(0, 0, reach)), new(new Vector3(x, 0, 0), Quaternion.Euler(0, yaw))];

    public static AnimationClip Still(float x = 0, float yaw = 0, float reach = 1) =>
        new("Still", 4, Frame(x, yaw, reach));

    /// <summary>The shoulder's x tells how far the clip has come.</summary>
    public static AnimationClip Slide(
        float length,
        bool loops = false,
        float speed = 0,
        params AnimationEvent[] events
    ) =>
        new("Slide", length, Frame(0), Frame(0.5f), Frame(1))
        {
            IsLooping = loops,
            Speed = speed,
            Events = events,
        };

    /// <summary>
    /// Evaluates first, so a test can read the pose without stepping a frame. For a Slide played
    /// alone the result is time divided by length.
    /// </summary>
    public static float Slid(this AnimationMixer mixer)
    {
        mixer.Evaluate();
        return mixer.PoseOf(Shoulder).Position.X;
    }

    public static void ShouldBeAt(this Vector3 actual, float x, float y, float z) =>
        Vector3.Distance(actual, new Vector3(x, y, z)).ShouldBeLessThan(1e-3f, $"it is at {actual}");
}
