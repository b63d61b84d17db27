using Engine.Content;

namespace Legacy.Lighting;

/// <summary>What a region's probes hold in each of its versions.</summary>
public sealed class LightProbeInfoVersions
{
    [Serialized]
    public List<ProbeVersion> m_Versions = [];
}
