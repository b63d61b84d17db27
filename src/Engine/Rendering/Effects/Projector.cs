using Engine.Content;
using Engine.Scenes;

namespace Engine.Rendering;

/// <summary>
/// Throws its material's texture forward like a slide: solid things become as dark as it is opaque there. They are
/// drawn once more for that, so it should not reach far.
/// </summary>
public sealed class Projector : Component
{
    private const float SmallestNearClip = 0.01f;

    /// <summary>In degrees, either way.</summary>
    [field: Serialized]
    public float FieldOfView { get; set; } = 30;

    [field: Serialized]
    public float NearClip { get; set; } = 0.1f;

    [field: Serialized]
    public float FarClip { get; set; } = 10;

    /// <summary>Its "_ShadowStrength" says how dark it gets at most, from 0 to 1.</summary>
    [field: Serialized]
    public Material? Material { get; set; }

    /// <summary>What it passes by; mostly that which throws the shadow.</summary>
    [field: Serialized]
    public LayerMask IgnoredLayers { get; set; }

    /// <summary>Depth comes out from -1 to 1.</summary>
    internal Matrix4x4 WorldToClip
    {
        get
        {
            var near = Math.Max(NearClip, SmallestNearClip);
            var far = Math.Max(FarClip, near + SmallestNearClip);
            var scale = 1 / MathF.Tan(float.DegreesToRadians(Math.Clamp(FieldOfView, 1, 179)) / 2);
            return Transform.Pose.Inverse().ToMatrix()
                * new Matrix4x4
                {
                    M11 = scale,
                    M22 = scale,
                    M33 = (far + near) / (far - near),
                    M43 = 2 * far * near / (near - far),
                    M34 = 1,
                };
        }
    }

    protected override void OnEnable() => Application.Rendering.Projectors.Add(this);

    protected override void OnDisable() => Application.Rendering.Projectors.Remove(this);
}
