using Engine.Content;

namespace Engine.Animation;

/// <summary>How much of a layer each bone of a skeleton takes, 0 to 1.</summary>
public sealed class BoneMask : DataAsset
{
    [Serialized]
    internal float[] _weights = [];

    public BoneMask() { }

    public BoneMask(string name, Skeleton skeleton, Func<int, float> weightOfBone) =>
        (Name, _weights) = (name, [.. Enumerable.Range(0, skeleton.Count).Select(weightOfBone)]);

    public float this[int bone] => _weights[bone];

    /// <summary>The given bones and everything that hangs from them.</summary>
    public static BoneMask Below(string name, Skeleton skeleton, params int[] roots) =>
        new(name, skeleton, bone => roots.Any(root => skeleton.IsWithin(bone, root)) ? 1 : 0);
}
