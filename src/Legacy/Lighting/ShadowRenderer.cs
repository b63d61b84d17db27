using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>
/// A cheap soft shadow under one thing, where there are no real ones. A camera above it draws its shape, and a projector
/// throws that on the ground. Both glide to the side from which the baked light comes.
/// </summary>
/// <remarks>Its owner calls <see cref="UpdateShadow"/> each frame, and <see cref="RenderCamera"/> when the shape has changed.</remarks>
public sealed class ShadowRenderer : Component
{
    private const string ShadowStrength = "_ShadowStrength";

    /// <summary>From the target to the projector.</summary>
    [Serialized]
    internal float m_Offset = 3;

    [Serialized]
    internal Camera m_Camera = null!;

    [Serialized]
    internal Projector m_Projector = null!;

    /// <summary>Pixels along an edge.</summary>
    [Serialized]
    internal int m_RenderTextureSize = 128;

    private RenderTexture? m_RenderTexture;
    private Material m_ProjectorMaterial = null!;
    private bool m_IsShadowReady;
    private ShadowQuality m_ActualShadowQuality = ShadowQuality.Low;

    /// <summary>How low the projector may get above the target.</summary>
    private float MINIMAL_Y = 1;

    public enum ShadowQuality
    {
        Off,
        Low,
        Medium,
        High,
    }

    public Transform? TargetTransform { get; set; }

    /// <summary>What of the target throws the shadow. The first one is where the light is looked up.</summary>
    public Renderer[] TargetRenderers { get; set; } = [];

    /// <summary>Every quality has the same texture.</summary>
    public static float GetTextureSizeMultiplier(ShadowQuality inQuality) => 1;

    /// <summary>Where the projector belongs for a target and its light.</summary>
    public Vector3 GetProjectorPosition(Vector3 renderer_position, Vector3 light_dir)
    {
        var place = renderer_position + light_dir.Normalized * m_Offset;
        return place with { Y = MathF.Max(place.Y, renderer_position.Y + MINIMAL_Y) };
    }

    /// <summary>Moves and aims the shadow.</summary>
    public void UpdateShadow()
    {
        if (m_RenderTexture is null || !m_Projector.Enabled || TargetTransform is not { } target)
        {
            return;
        }

        var light = LightProbesMath.GetLightDirection(target.Position, TargetRenderers[0]);
        var goal = GetProjectorPosition(target.Position, light == Vector3.Zero ? Vector3.UnitY : light);
        var place = Vector3.Lerp(Transform.Position, goal, Scalars.Clamp01(Clock.DeltaTime * 3));
        m_ProjectorMaterial.Properties.SetFloat(ShadowStrength, 0.8f);
        m_Projector.NearClip = 0.75f * Vector3.Distance(target.Position, place);
        Transform.Pose = new(place, Quaternion.LookRotation(target.Position - place));
        m_Camera.Transform.Position = place + Vector3.UnitY * 0.06f;
    }

    /// <summary>Draws the target's shape anew. The first time, the shadow appears; later its owner may have hidden it.</summary>
    public void RenderCamera()
    {
        if (m_RenderTexture is null)
        {
            return;
        }

        m_Camera.Silhouettes = TargetRenderers;
        m_Camera.RenderOnce();
        if (!m_IsShadowReady)
        {
            m_IsShadowReady = true;
            EnableProjector(true);
        }
    }

    /// <summary>The shadow is gone until its shape is drawn again.</summary>
    public void SetShadowQuality(ShadowQuality inValue)
    {
        m_ActualShadowQuality = inValue;
        ReleaseRenderTexture();
        SetupMinimalY();
        CreateAndSetupRenderTexture(inValue);
    }

    public void SetupMinimalY() => MINIMAL_Y = m_Offset * 0.999f;

    public void EnableProjector(bool inEnable) => m_Projector.Enabled = inEnable && m_IsShadowReady;

    protected override void Awake()
    {
        (m_Camera.FieldOfView, m_Camera.FixedAspect, m_Camera.Enabled) = (m_Projector.FieldOfView, 1, false);
        m_Projector.Material = m_ProjectorMaterial = m_Projector.Material?.Copy() ?? new Material("Shadow");
        m_Projector.Enabled = false;
    }

    protected override void OnEnable()
    {
        SetupMinimalY();
        if (TargetRenderers is [var first, ..])
        {
            Transform.Position = GetProjectorPosition(first.Transform.Position, Vector3.UnitY);
        }

        CreateAndSetupRenderTexture(m_ActualShadowQuality);
    }

    protected override void OnDisable() => ReleaseRenderTexture();

    private RenderTexture? CreateRenderTexture(int inTextureSize) =>
        inTextureSize == 0 || Application.Rendering.CompatibleFormat(TextureFormat.Rgba8) == TextureFormat.None
            ? null
            : new RenderTexture(inTextureSize, inTextureSize);

    /// <summary>Without a texture it gives up for good.</summary>
    private void CreateAndSetupRenderTexture(ShadowQuality quality)
    {
        m_RenderTexture = CreateRenderTexture(
            (int)MathF.Round(m_RenderTextureSize * GetTextureSizeMultiplier(quality))
        );
        (m_Camera.Target, m_ProjectorMaterial.Albedo) = (m_RenderTexture, m_RenderTexture);
        Enabled &= m_RenderTexture is not null;
    }

    private void ReleaseRenderTexture()
    {
        m_IsShadowReady = false;
        EnableProjector(false);
        (m_Camera.Target, m_ProjectorMaterial.Albedo) = (null, null);
        m_RenderTexture?.Release();
        m_RenderTexture = null;
    }
}
