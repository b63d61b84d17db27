using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>Fits a figure's pose to what its clips know nothing of, such as the ground.</summary>
public interface IFinishPose
{
    /// <summary>May change any bone, in the space of the mixer's object, before sockets and skins follow.</summary>
    void Finish(Span<Pose> bones);
}
