using Engine.Content;

namespace Engine.Animation;

/// <summary>Something that a layer can play: a clip, or a blend of motions.</summary>
public abstract class Motion : DataAsset
{
    /// <summary>A new place in this motion, on no layer yet.</summary>
    public abstract AnimationState CreateState();
}
