using Engine.Rendering;

namespace Legacy.Lighting;

/// <summary>
/// Lets anybody change the light that a level's probes hold. All changes of a frame are seen together, at its end.
/// </summary>
public sealed class LightProbeManipulator : ComponentSingleton<LightProbeManipulator>
{
    private LightProbe[] m_Coefficients = [];
    private bool m_IsDirty;

    /// <summary>Those of all rooms, one room after another.</summary>
    public int Count => m_Coefficients.Length;

    public static void AddCoefficients(
        float inWeight,
        in LightProbe inCoefficients,
        ref LightProbe inOutCoefficients
    ) => inOutCoefficients.Add(inCoefficients, inWeight);

    /// <summary>All probes of a level at once.</summary>
    public static void Write(LevelLighting inLevel, ReadOnlySpan<LightProbe> inCoefficients)
    {
        foreach (var room in inLevel.Rooms)
        {
            var probes = room.Probes.Probes;
            inCoefficients[..probes.Length].CopyTo(probes);
            inCoefficients = inCoefficients[probes.Length..];
        }
    }

    public static LightProbe[] Read(LevelLighting inLevel) =>
        [.. inLevel.Rooms.SelectMany(room => room.Probes.Probes.ToArray())];

    public LightProbe GetProbeCoefficients(int inLightProbeIndex) => m_Coefficients[inLightProbeIndex];

    public void SetProbeCoefficients(int inIndex, in LightProbe inCoefficients)
    {
        m_Coefficients[inIndex] = inCoefficients;
        m_IsDirty = true;
    }

    /// <summary>Takes over what the level has now.</summary>
    public void ReadCurrentLightProbes() =>
        m_Coefficients = Application.Rendering.Level is { } level ? Read(level) : [];

    public void ApplyChanges()
    {
        if (Application.Rendering.Level is { } level)
        {
            Write(level, m_Coefficients);
        }

        m_IsDirty = false;
    }

    protected override void Start()
    {
        ReadCurrentLightProbes();
        Enabled = m_Coefficients.Length > 0;
    }

    protected override void OnDisable() => (m_Coefficients, m_IsDirty) = ([], false);

    protected override void LateUpdate()
    {
        if (m_IsDirty)
        {
            ApplyChanges();
        }
    }
}
