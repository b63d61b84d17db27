using Engine.Content;

namespace Engine.Net;

/// <summary>What all peers of the game have to agree on.</summary>
public sealed class NetworkConfig : DataAsset
{
    /// <summary>How many hitboxes the game should have spawned at most. More still work, and cost more.</summary>
    [field: Serialized]
    public int HitboxCapacity { get; set; } = 1024;

    /// <summary>Registered when a session starts.</summary>
    [field: Serialized]
    public List<NetworkTemplateSource> Templates { get; set; } = [];
}
