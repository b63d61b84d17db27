using Engine.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>A group of objects that a match has or has not.</summary>
public sealed class SetPieceConfig
{
    public string? Name { get; init; }
    public int Index { get; init; }
    public Difficulty[] DifficultyBlackList { get; init; } = [];

    /// <summary>The set pieces that never appear together with this one.</summary>
    public int[] IndicesNotToSpawn { get; init; } = [];

    /// <summary>A placement's position here is its proxy index.</summary>
    public TemplateProxyDetails[] TemplatePlacements { get; init; } = [];
    public TemplateGrabBagDetails[] GrabBagDetails { get; init; } = [];
}

/// <summary>One template and its pose in the world.</summary>
public sealed class TemplateProxyDetails
{
    public AssetReference AssetReference { get; init; } = new();
    public Vector3 Position { get; init; }
    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    /// <summary>Whether the template is networked.</summary>
    public bool NetworkObject { get; init; }

    /// <summary>Names the proxy that it was authored with.</summary>
    public int InstanceId { get; init; }
}
