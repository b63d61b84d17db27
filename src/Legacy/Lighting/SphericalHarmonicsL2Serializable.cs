using Engine.Content;
using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>A probe without its last coefficient: eight for red, then for green, then for blue.</summary>
public sealed class SphericalHarmonicsL2Serializable
{
    public const int COLORS = 3;
    public const int HARMONICS = 8;

    [Serialized]
    public float[] m_SphericalHarmonics = new float[COLORS * HARMONICS];

    public LightProbe Unpack(float intensity)
    {
        var probe = new LightProbe();
        for (var i = 0; i < HARMONICS; i++)
        {
            probe[i] =
                new Vector3(
                    m_SphericalHarmonics[i],
                    m_SphericalHarmonics[HARMONICS + i],
                    m_SphericalHarmonics[2 * HARMONICS + i]
                ) * intensity;
        }

        return probe;
    }
}
