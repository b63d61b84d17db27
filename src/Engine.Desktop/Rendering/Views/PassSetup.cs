using Engine.Mathematics;
using Engine.Rendering;

namespace Engine.Desktop;

/// <summary>The uniform block <c>View</c>, as the shaders lay it out.</summary>
internal struct ViewBlock
{
    public Matrix4x4 WorldToClip;
    public Matrix4x4 WorldToShadow;
    public Matrix4x4 WorldToShade;
    public Vector3 Eye;
    public float ShadowTexel;
    public Vector4 Fog;
    public Vector2 Pixel;
    public float MirrorHeight;
    public float ShadeStrength;
}

/// <summary>From where a list is drawn, and what earlier passes have prepared for it.</summary>
internal struct PassSetup
{
    public ViewBlock Block;

    /// <summary>Culls the clusters of baked rooms.</summary>
    public Sight Sight;

    /// <summary>None for the picture itself, else reflected or silhouette.</summary>
    public SurfaceFeatures Purpose;

    /// <summary>While warming up: whether things are drawn as if lamplit and as if shaded, one triangle of each.</summary>
    public SurfaceFeatures? Pretended;
    public bool HasShadow;
    public bool HasMirror;

    /// <summary>Holds all ground that moving things shade; null if they shade none.</summary>
    public Bounds? ShadedGround;

    public static PassSetup For(View view, TargetShape target)
    {
        var air = view.Level?.Atmosphere;
        return new PassSetup
        {
            Sight = view.Sight,
            Block = new ViewBlock
            {
                WorldToClip = view.WorldToClip,
                Eye = view.Camera.IsOrthographic ? view.Pose.Position - view.Pose.Forward * 1000 : view.Pose.Position,
                Fog =
                    air is null || view.Camera.IsOrthographic
                        ? default
                        : new Vector4(air.FogColor.Linear, air.FogDensity / MathF.Log(2)),
                Pixel = target.Pixel,
            },
        };
    }
}
