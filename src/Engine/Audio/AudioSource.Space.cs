using Engine.Content;
using Engine.Mathematics;

namespace Engine.Audio;

public enum AudioRolloff
{
    /// <summary>Half as loud at twice the distance, as in the open.</summary>
    Logarithmic,
    Linear,

    /// <summary>By <see cref="AudioSource.RolloffCurve"/>.</summary>
    Custom,
}

public sealed partial class AudioSource
{
    /// <summary>Even a sound right beside the head reaches the other ear.</summary>
    private const float WidestPan = 0.85f;

    private const float MufflingBehindTheHead = 0.2f;
    private const float MufflingPerMetre = 0.004f;
    private const float MostMufflingByAir = 0.4f;

    /// <summary>0 is flat, the same everywhere; 1 comes from where the object is.</summary>
    [field: Serialized]
    public float SpatialBlend { get; set; }

    [field: Serialized]
    public AudioRolloff Rolloff { get; set; }

    /// <summary>Metres within which it is at full volume.</summary>
    [field: Serialized]
    public float MinDistance { get; set; } = 1;

    /// <summary>Metres from which it is silent.</summary>
    [field: Serialized]
    public float MaxDistance { get; set; } = 100;

    /// <summary>The volume over the distance, where 1 is <see cref="MaxDistance"/>.</summary>
    [field: Serialized]
    public Curve? RolloffCurve { get; set; }

    /// <summary>How dull it sounds, 0 to 1: about 0.6 behind a wall. Distance and the listener's head add their own.</summary>
    [field: Serialized]
    public float Muffling { get; set; }

    internal Arrival ArrivalAt(in Pose listener)
    {
        if (SpatialBlend <= 0)
        {
            return new Arrival(Volume, 0, Muffling);
        }

        var blend = Math.Min(SpatialBlend, 1);
        var place = listener.InverseTransformPoint(Transform.Position);
        var distance = place.Length();

        // Within a metre the direction fades, or one's own steps would jump from ear to ear.
        var direction = place / Math.Max(distance, 1);
        var dulled =
            MufflingBehindTheHead * Math.Max(-direction.Z, 0)
            + Math.Min(distance * MufflingPerMetre, MostMufflingByAir);
        return new Arrival(
            Volume * float.Lerp(1, GainAt(distance), blend),
            direction.X * WidestPan * blend,
            Arrival.Together(Muffling, dulled * blend)
        );
    }

    private float GainAt(float distance)
    {
        var way = Scalars.InverseLerp(MinDistance, MaxDistance, distance);
        return Rolloff switch
        {
            AudioRolloff.Custom when RolloffCurve is not null => RolloffCurve.Evaluate(distance / MaxDistance),
            _ when distance <= MinDistance => 1,
            AudioRolloff.Linear => 1 - way,
            _ => MinDistance / distance * (1 - way * way * way * way),
        };
    }
}
