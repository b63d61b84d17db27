using Engine.Content;
using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>The light that a level's probes hold in one of its moods, in their order.</summary>
public sealed class ProbeVersion
{
    [Serialized]
    public float m_Weight = 1;

    [Serialized]
    public SphericalHarmonicsL2Serializable[] m_SphericalHarmonics = [];

    /// <summary>As the engine has them, once they are unpacked.</summary>
    public LightProbe[] SphericalHarmonics { get; private set; } = [];

    public void CopySerializedSHtoEngineSH(float inIntensityMultiplier) =>
        SphericalHarmonics = Array.ConvertAll(m_SphericalHarmonics, stored => stored.Unpack(inIntensityMultiplier));
}
