using Engine;

namespace Legacy.Settings;

/// <summary>An overall level, the details that it stands for, and a few options of the display.</summary>
public sealed class VideoSettings : SettingsBase
{
    public readonly SmartValueStruct<bool> _liveTuneOn = new(false);
    public readonly SmartValueStruct<BasicVideoQuality> m_Graphics = new(BasicVideoQuality.High);
    public readonly SmartValueStruct<ShaderQuality> m_Shaders = new(ShaderQuality.High);
    public readonly SmartValueStruct<VideoQuality> m_Effects = new(VideoQuality.High);
    public readonly SmartValueStruct<VideoQuality> m_Models = new(VideoQuality.High);
    public readonly SmartValueStruct<TextureQuality> m_Textures = new(TextureQuality.Full);
    public readonly SmartValueStruct<ShadowQuality> m_Shadows = new(ShadowQuality.Medium);
    public readonly SmartValueStruct<BloomQuality> m_Bloom = new(BloomQuality.Low);
    public readonly SmartValueStruct<AntialiasingQuality> m_Antialiasing = new(AntialiasingQuality.SMAA);
    public readonly SmartValueStruct<int> m_Anisotropy = new(8);
    public readonly SmartValueStruct<bool> m_SSAO = new(true);
    public readonly SmartValueStruct<bool> m_DOF = new(true);
    public readonly SmartValueStruct<bool> m_MotionBlur = new(true);
    public readonly SmartValueStruct<float> m_GammaCorrection = new(1);
    public readonly SmartValueStruct<float> m_FieldOfViewMultiplier = new(1);
    public readonly SmartValueStruct<bool> m_Ragdoll = new(true);

    /// <summary>How many refreshes of the screen a frame lasts.</summary>
    public readonly SmartValueStruct<int> m_Vsync = new(2);
    public readonly SmartValueStruct<float> m_HudScale = new(1);
    public readonly SmartValueStruct<bool> m_ReplayKit = new(false);

    public static VideoSettings Current => Find<VideoSettings>();

    /// <summary>The details of each level, once corrected for the device.</summary>
    public Dictionary<BasicVideoQuality, OveralQualitySetting> m_QualitySettings { get; } =
        new()
        {
            [BasicVideoQuality.Low] = new()
            {
                m_ShadersSetting = ShaderQuality.Low,
                m_EffectsSetting = VideoQuality.Low,
                m_ModelsSetting = VideoQuality.Low,
                m_TexturesSetting = TextureQuality.Half,
                m_ShadowSetting = ShadowQuality.Low,
            },
            [BasicVideoQuality.Medium] = new()
            {
                m_ShadersSetting = ShaderQuality.Medium,
                m_EffectsSetting = VideoQuality.Medium,
                m_ModelsSetting = VideoQuality.Medium,
                m_TexturesSetting = TextureQuality.Full,
                m_ShadowSetting = ShadowQuality.Low,
                m_BloomSetting = BloomQuality.Low,
                m_AnisotropySetting = 2,
            },
            [BasicVideoQuality.High] = new()
            {
                m_ShadersSetting = ShaderQuality.High,
                m_EffectsSetting = VideoQuality.High,
                m_ModelsSetting = VideoQuality.High,
                m_TexturesSetting = TextureQuality.Full,
                m_ShadowSetting = ShadowQuality.Medium,
                m_BloomSetting = BloomQuality.High,
                m_AntialiasingSetting = AntialiasingQuality.SMAA,
                m_AnisotropySetting = 4,
                m_SSAOSetting = true,
                m_DOFSetting = true,
            },
            [BasicVideoQuality.Ultra] = new()
            {
                m_ShadersSetting = ShaderQuality.Ultra,
                m_EffectsSetting = VideoQuality.Ultra,
                m_ModelsSetting = VideoQuality.Ultra,
                m_TexturesSetting = TextureQuality.Full,
                m_ShadowSetting = ShadowQuality.High,
                m_BloomSetting = BloomQuality.High,
                m_AntialiasingSetting = AntialiasingQuality.SMAA,
                m_AnisotropySetting = 8,
                m_SSAOSetting = true,
                m_DOFSetting = true,
                m_MotionBlurSetting = true,
            },
        };

    private protected override StoredSetting[] Stored =>
        [
            Smart("_liveTuneOn", _liveTuneOn),
            SmartEnum("m_Graphics", m_Graphics),
            SmartEnum("m_Shaders", m_Shaders),
            SmartEnum("m_Effects", m_Effects),
            SmartEnum("m_Models", m_Models),
            SmartEnum("m_Textures", m_Textures),
            SmartEnum("m_Shadows", m_Shadows),
            SmartEnum("m_Bloom", m_Bloom),
            SmartEnum("m_Antialiasing", m_Antialiasing),
            Smart("m_Anisotropy", m_Anisotropy),
            Smart("m_SSAO", m_SSAO),
            Smart("m_DOF", m_DOF),
            Smart("m_MotionBlur", m_MotionBlur),
            Smart("m_GammaCorrection", m_GammaCorrection),
            Smart("m_FieldOfViewMultiplier", m_FieldOfViewMultiplier),
            Smart("m_Ragdoll", m_Ragdoll),
            Smart("m_VsyncCount", m_Vsync),
            Smart("m_HudScale", m_HudScale),
            Smart("m_ReplayKit", m_ReplayKit),
        ];

    /// <summary>Whether the details are those of a level.</summary>
    public static bool CheckQualitySettings(OveralQualitySetting inSetting) =>
        OveralQualitySetting.Of(Current) == inSetting;

    public static void SetQualitySettings(OveralQualitySetting inSetting) => inSetting.ApplyTo(Current);

    /// <summary>Fits a level to the device.</summary>
    public static void CorrectQualitySettings(OveralQualitySetting inSetting)
    {
        inSetting.m_MotionBlurSetting = SystemInformation.IsHighQualityBuild;
        if (inSetting.m_TexturesSetting == TextureQuality.Full && SystemInformation.HasLowVideoMemory)
        {
            inSetting.m_TexturesSetting = TextureQuality.Half;
        }
    }

    /// <summary>To be called after a detail has been changed: the level may no longer be what it says.</summary>
    public static void CheckCustomGraphicsLevel()
    {
        if (FindCorrectedLevel() is { } level && !CheckQualitySettings(level))
        {
            Application.Current.Log.Info("Changing to custom");
            Current.m_Graphics.Value = BasicVideoQuality.Custom;
        }
    }

    /// <summary>To be called after a level has been chosen: sets all its details.</summary>
    public static void UpdateGraphicsSettings()
    {
        if (FindCorrectedLevel() is { } level)
        {
            SetQualitySettings(level);
            Application.Current.Log.Warning($"QualitySettings: {Current.m_Graphics.Value}");
        }
    }

    private static OveralQualitySetting? FindCorrectedLevel()
    {
        var level = Current.m_QualitySettings.GetValueOrDefault(Current.m_Graphics.Value);
        if (level is not null)
        {
            CorrectQualitySettings(level);
        }

        return level;
    }

    /// <summary>The details of a level.</summary>
    public sealed record OveralQualitySetting
    {
        public ShaderQuality m_ShadersSetting { get; set; }
        public VideoQuality m_EffectsSetting { get; set; }
        public VideoQuality m_ModelsSetting { get; set; }
        public TextureQuality m_TexturesSetting { get; set; }
        public ShadowQuality m_ShadowSetting { get; set; }
        public BloomQuality m_BloomSetting { get; set; }
        public AntialiasingQuality m_AntialiasingSetting { get; set; }
        public int m_AnisotropySetting { get; set; }
        public bool m_SSAOSetting { get; set; }
        public bool m_DOFSetting { get; set; }
        public bool m_MotionBlurSetting { get; set; }

        internal static OveralQualitySetting Of(VideoSettings settings) =>
            new()
            {
                m_ShadersSetting = settings.m_Shaders.Value,
                m_EffectsSetting = settings.m_Effects.Value,
                m_ModelsSetting = settings.m_Models.Value,
                m_TexturesSetting = settings.m_Textures.Value,
                m_ShadowSetting = settings.m_Shadows.Value,
                m_BloomSetting = settings.m_Bloom.Value,
                m_AntialiasingSetting = settings.m_Antialiasing.Value,
                m_AnisotropySetting = settings.m_Anisotropy.Value,
                m_SSAOSetting = settings.m_SSAO.Value,
                m_DOFSetting = settings.m_DOF.Value,
                m_MotionBlurSetting = settings.m_MotionBlur.Value,
            };

        internal void ApplyTo(VideoSettings settings)
        {
            settings.m_Shaders.Value = m_ShadersSetting;
            settings.m_Effects.Value = m_EffectsSetting;
            settings.m_Models.Value = m_ModelsSetting;
            settings.m_Textures.Value = m_TexturesSetting;
            settings.m_Shadows.Value = m_ShadowSetting;
            settings.m_Bloom.Value = m_BloomSetting;
            settings.m_Antialiasing.Value = m_AntialiasingSetting;
            settings.m_Anisotropy.Value = m_AnisotropySetting;
            settings.m_SSAO.Value = m_SSAOSetting;
            settings.m_DOF.Value = m_DOFSetting;
            settings.m_MotionBlur.Value = m_MotionBlurSetting;
        }
    }
}
