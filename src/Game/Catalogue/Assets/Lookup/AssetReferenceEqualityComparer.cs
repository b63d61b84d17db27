/*
 * Compares and hashes asset references by AssetGuid alone, so separate reference objects for one
 * asset act as one dictionary key; two nulls are equal.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>Takes references to the same asset for equal.</summary>
public sealed class AssetReferenceEqualityComparer : IEqualityComparer<AssetReference>
{
    public static AssetReferenceEqualityComparer Default { get; } = new();

    public bool Equals(AssetReference? x, AssetReference? y) => x?.AssetGuid == y?.AssetGuid;

    public int GetHashCode(AssetReference obj) => obj.AssetGuid.GetHashCode();
}
