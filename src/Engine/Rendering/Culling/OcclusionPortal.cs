using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>A door as the eye knows it: while it is shut, nothing is seen through the openings in which it stands.</summary>
public sealed class OcclusionPortal : Component
{
    [field: Serialized]
    public bool IsOpen { get; set; }

    /// <summary>Around its own origin.</summary>
    [field: Serialized]
    public Vector3 Size { get; set; } = Vector3.One;

    internal Bounds Bounds => Bounds.Around(Vector3.Zero, Size).Transformed(Transform.LocalToWorld);

    protected override void OnEnable() => Application.Rendering.OcclusionPortals.Add(this);

    protected override void OnDisable() => Application.Rendering.OcclusionPortals.Remove(this);
}
