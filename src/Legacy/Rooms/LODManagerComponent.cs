/*
 * Carries the player's video settings over into the level manager, the render quality, the window
 * and the device. Awake applies every setting once and then subscribes, after which a change of a
 * setting runs the same handler that Awake used; OnDestroy unsubscribes. The handler for shadows
 * stands apart, because it may change the engine's quality level and then has to apply the basic
 * settings again.
 */
using Engine.Device;
using Engine.Rendering;
using Legacy.Online;
using Legacy.Settings;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Rooms;

/// <summary>Has the level follow the player's video settings.</summary>
public abstract class LODManagerComponent : LODManager
{
    private static VideoSettings Settings => VideoSettings.Current;

    private RenderQuality Quality => Application.Rendering.Quality;

    /// <summary>Whether this build may run the expensive effects.</summary>
    protected abstract bool IsHighQualityBuild();

    /// <summary>
    /// Must not call OnShadows, which calls this method; the two would call each other without end.
    /// It may run many times, so what it calls has to bear repetition.
    /// </summary>
    protected virtual void SetBasicQualitySettings()
    {
        OnModels(Settings.m_Models.Value);
        OnShaders(Settings.m_Shaders.Value);
        OnEffects(Settings.m_Effects.Value);
        OnAnisotropy(Settings.m_Anisotropy.Value);
        OnVsync(Settings.m_Vsync.Value);
        OnTextures(Settings.m_Textures.Value);
    }

    /// <summary>
    /// Each line needs its counterpart in UnregisterEvents. A handler left behind would keep this
    /// component reachable from the settings and run after its destruction.
    /// </summary>
    protected virtual void RegisterEvents()
    {
        Settings.m_Models.OnValueChanged += OnModels;
        Settings.m_Shaders.OnValueChanged += OnShaders;
        Settings.m_Effects.OnValueChanged += OnEffects;
        Settings.m_Anisotropy.OnValueChanged += OnAnisotropy;
        Settings.m_Shadows.OnValueChanged += OnShadows;
        Settings.m_SSAO.OnValueChanged += OnSsao;
        Settings.m_DOF.OnValueChanged += OnDof;
        Settings.m_Vsync.OnValueChanged += OnVsync;
        Settings.m_Textures.OnValueChanged += OnTextures;
    }

    protected virtual void UnregisterEvents()
    {
        Settings.m_Models.OnValueChanged -= OnModels;
        Settings.m_Shaders.OnValueChanged -= OnShaders;
        Settings.m_Effects.OnValueChanged -= OnEffects;
        Settings.m_Anisotropy.OnValueChanged -= OnAnisotropy;
        Settings.m_Shadows.OnValueChanged -= OnShadows;
        Settings.m_SSAO.OnValueChanged -= OnSsao;
        Settings.m_DOF.OnValueChanged -= OnDof;
        Settings.m_Vsync.OnValueChanged -= OnVsync;
        Settings.m_Textures.OnValueChanged -= OnTextures;
    }

    /// <summary>
    /// Empty, so depth requests are counted but reach no camera unless a derived class overrides
    /// this.
    /// </summary>
    protected override void UpdateCameras(bool inWantDepth, bool inWantDepthNormal) { }

    protected override void Awake()
    {
        base.Awake();
        SetBasicQualitySettings();
        // Runs the basic settings a second time. The setters for the levels then find equal values
        // and return early, while the render quality is written anew.
        OnShadows(Settings.m_Shadows.Value);
        OnSsao(Settings.m_SSAO.Value);
        OnDof(Settings.m_DOF.Value);
        SetUseHDR(true);
        RegisterEvents();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UnregisterEvents();
    }

    /// <summary>
    /// The cast comes before the addition, so a defined value of 0 becomes LOD.Low and 1 becomes
    /// LOD.Medium. The shift passes over LOD.Always, which is no level to choose; an undefined
    /// value throws.
    /// </summary>
    private static LOD LevelOf(VideoQuality inValue) =>
        Enum.IsDefined(inValue) ? (LOD)inValue + 1 : throw new ArgumentOutOfRangeException(nameof(inValue));

    private static LOD LevelOf(ShaderQuality inValue) =>
        inValue switch
        {
            ShaderQuality.Low => LOD.Low,
            ShaderQuality.Medium => LOD.Medium,
            ShaderQuality.High => LOD.High,
            ShaderQuality.Ultra => LOD.Ultra,
            _ => throw new ArgumentOutOfRangeException(nameof(inValue)),
        };

    private void OnModels(VideoQuality models) => SetCurrentModelLOD(LevelOf(models));

    private void OnShaders(ShaderQuality shaders) => SetCurrentShaderLOD(LevelOf(shaders));

    private void OnEffects(VideoQuality effects)
    {
        // Written even if the effect level stays the same, since SetCurrentEffectLOD returns early
        // then and a new engine level may have changed the number of lights. It also comes first,
        // so that listeners to the level event find it in place.
        Quality.PixelLights = effects switch
        {
            VideoQuality.Low => 0,
            VideoQuality.Medium => 1,
            VideoQuality.High => 3,
            _ => 10,
        };
        SetCurrentEffectLOD(LevelOf(effects));
    }

    /// <summary>
    /// 0 samples give off and an Anisotropy of 1; 3 samples give on and 4.
    /// </summary>
    private void OnAnisotropy(int samples)
    {
        Quality.IsAnisotropic = samples >= 1;
        Quality.Anisotropy = samples + 1;
    }

    /// <summary>
    /// 0 does not wait for the display and aims at 60 frames, 1 waits and aims at 60, and 2 or more
    /// waits and aims at 30. A server leaves window and frame rate alone.
    /// </summary>
    private void OnVsync(int refreshes)
    {
        if (!NetworkingUtilities.IsServer())
        {
            Application.Window.WaitsForDisplay = refreshes > 0;
            Application.Device.TargetFrameRate = refreshes < 2 ? 60 : 30;
        }
    }

    private void OnTextures(TextureQuality textures) =>
        Quality.TextureLimit = textures switch
        {
            TextureQuality.Half => 1,
            TextureQuality.Quarter => 2,
            TextureQuality.Eighther => 4,
            _ => 0,
        };

    /// <summary>A level of the engine brings settings of its own, which then give way to the player's again.</summary>
    private void OnShadows(ShadowQuality shadows)
    {
        // Off and Low share one engine level, and an unlisted value keeps the present one.
        Quality.Level = shadows switch
        {
            ShadowQuality.Off or ShadowQuality.Low => QualityLevel.Low,
            ShadowQuality.Medium => QualityLevel.Medium,
            ShadowQuality.High => QualityLevel.High,
            _ => Quality.Level,
        };
        SetBasicQualitySettings();
    }

    /// <summary>
    /// Needs both the player's wish and the build's leave; the build is asked only if the setting
    /// is on.
    /// </summary>
    private void OnSsao(bool isOn) => SetUseSSAO(isOn && IsHighQualityBuild());

    private void OnDof(bool isOn) => SetUseDOF(isOn && IsHighQualityBuild());
}
