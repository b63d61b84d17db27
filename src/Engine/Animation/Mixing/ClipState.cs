/*
 * Ends the recursion of blends: a single clip reports its own length and adds its pose to the sum.
 */
namespace Engine.Animation;

/// <summary>A place in one clip.</summary>
public sealed class ClipState(AnimationClip clip) : AnimationState
{
    public AnimationClip Clip => clip;

    public override float Length => clip.Length;

    internal override AnimationClip LeadingClip => clip;

    internal override float Stepping => clip.Speed > 0 ? 1 : 0;

    internal override void AddTo(PoseSum sum, in Playhead playhead, float weight)
    {
        var cycles = playhead.CyclesOf(clip);
        // A looping clip keeps only the fraction, so 2.25 cycles sample it at 0.25.
        sum.Add(clip, (float)(clip.IsLooping ? cycles % 1 : cycles), weight);
    }
}
