using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>An asset whose clips an <see cref="AnimationPlayer"/> serves.</summary>
public interface IAnimationAsset
{
    /// <summary>A new table from a name to a motion, to an array of motions, or to nothing.</summary>
    Dictionary<string, object?> GetAssetClips();
}

/// <summary>A stored reference to an <see cref="IAnimationAsset"/>.</summary>
public sealed class IAnimationAssetContainer
{
    [Serialized]
    internal DataAsset? _asset;

    public IAnimationAsset? Result => _asset as IAnimationAsset;

    public static IAnimationAssetContainer Of<T>(T asset)
        where T : DataAsset, IAnimationAsset => new() { _asset = asset };
}
