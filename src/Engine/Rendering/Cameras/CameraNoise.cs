using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Smooth, random shaking of a virtual camera.</summary>
public sealed class CameraNoise
{
    private double _phase;

    /// <summary>Multiplies the reach; 0 holds still.</summary>
    [field: Serialized]
    public float AmplitudeGain { get; set; }

    /// <summary>Multiplies the pace. It may change at any time without a jump.</summary>
    [field: Serialized]
    public float FrequencyGain { get; set; } = 1;

    /// <summary>The most degrees of pitch, yaw and roll at a gain of 1.</summary>
    [field: Serialized]
    public Vector3 Angles { get; set; } = new(1.2f, 1, 0.6f);

    /// <summary>The most metres along each axis at a gain of 1.</summary>
    [field: Serialized]
    public Vector3 Offsets { get; set; } = new(0.01f, 0.01f, 0);

    /// <summary>Swings in a second at a gain of 1.</summary>
    [field: Serialized]
    public float Frequency { get; set; } = 6;

    internal Pose Advance(float seconds)
    {
        _phase += seconds * Frequency * FrequencyGain;
        var angles = new Vector3(Channel(0), Channel(1), Channel(2)) * Angles * AmplitudeGain;
        var offset = new Vector3(Channel(3), Channel(4), Channel(5)) * Offsets * AmplitudeGain;
        return new Pose(offset, Quaternion.Euler(angles.X, angles.Y, angles.Z));
    }

    private static float Wander(double time, int seed)
    {
        var step = (int)Math.Floor(time);
        return float.Lerp(Knot(step), Knot(step + 1), Scalars.SmoothStep(0, 1, (float)(time - step)));

        float Knot(int index)
        {
            var bits = (uint)(index * 374761393 + seed * 668265263);
            bits = (bits ^ bits >> 13) * 1274126177;
            return (bits ^ bits >> 16) / (float)uint.MaxValue * 2 - 1;
        }
    }

    private float Channel(int channel) =>
        0.7f * Wander(_phase + channel * 0.37, channel) + 0.3f * Wander(_phase * 2.3, channel + 8);
}
