namespace Legacy.Settings;

/// <summary>The overall level; <see cref="Custom"/> marks details that belong to none.</summary>
public enum BasicVideoQuality
{
    Low = 0,
    Medium = 1,
    High = 2,
    Ultra = 3,
    Custom = 4,
}

public enum VideoQuality
{
    Low = 0,
    Medium = 1,
    High = 2,
    Ultra = 3,
}

public enum ShaderQuality
{
    Low = 300,
    Medium = 500,
    High = 700,
    Ultra = 1000,
}

public enum TextureQuality
{
    Half = 0,
    Full = 1,
    Quarter = 2,
    Eighther = 4,
}

public enum ShadowQuality
{
    Off = 0,
    Low = 1,
    Medium = 2,
    High = 3,
}

public enum BloomQuality
{
    Off = 0,
    Low = 1,
    High = 2,
}

public enum AntialiasingQuality
{
    Off = 0,
    FXAA2 = 1,
    FXAA3 = 2,
    SMAA = 3,
}
