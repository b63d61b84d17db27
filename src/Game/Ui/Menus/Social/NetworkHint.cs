using Backend;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Seen only while the game runs services of its own, on which no friend can be.</summary>
public sealed class NetworkHint : Component
{
    protected override void Awake() =>
        SceneObject.IsActive = BackendConnection.Current.Address is { Scheme: "http", IsLoopback: true };
}
