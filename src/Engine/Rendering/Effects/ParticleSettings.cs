using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>How particles are born and how they age. Of a pair of numbers, each particle gets a value between the two.</summary>
public sealed class ParticleSettings
{
    /// <summary>Seconds for which it emits; a looping one then starts again.</summary>
    [field: Serialized]
    public float Duration { get; set; } = 1;

    [field: Serialized]
    public float StartDelay { get; set; }

    [field: Serialized]
    public bool Loops { get; set; }

    /// <summary>Whether it plays each time that it is enabled.</summary>
    [field: Serialized]
    public bool PlaysOnAwake { get; set; } = true;

    /// <summary>Particles at the start of each round.</summary>
    [field: Serialized]
    public int Burst { get; set; }

    /// <summary>Particles in a second.</summary>
    [field: Serialized]
    public float Rate { get; set; }

    [field: Serialized]
    public int Capacity { get; set; } = 256;

    /// <summary>Whether particles move with the object, as a muzzle flash does.</summary>
    [field: Serialized]
    public bool IsLocal { get; set; }

    /// <summary>The size of the box in which they are born.</summary>
    [field: Serialized]
    public Vector3 Volume { get; set; }

    /// <summary>The most degrees by which they leave beside the object's forward axis; 180 is all around.</summary>
    [field: Serialized]
    public float Spread { get; set; } = 20;

    [field: Serialized]
    public Vector2 Lifetime { get; set; } = Vector2.One;

    [field: Serialized]
    public Vector2 Speed { get; set; } = Vector2.One;

    [field: Serialized]
    public Vector2 Size { get; set; } = new(0.1f);

    /// <summary>The most degrees in a second. Above 0, they also start turned at random.</summary>
    [field: Serialized]
    public float Spin { get; set; }

    /// <summary>Multiplies the earth's pull; below 0 they rise.</summary>
    [field: Serialized]
    public float Gravity { get; set; }

    /// <summary>The rate at which they slow down.</summary>
    [field: Serialized]
    public float Drag { get; set; }

    /// <summary>Draws a sprite as a streak as long as the way that it goes in so many seconds.</summary>
    [field: Serialized]
    public float Stretch { get; set; }

    /// <summary>Metres from the eye at which a sprite starts to fade; at a third of that it is gone. For rain and dust.</summary>
    [field: Serialized]
    public float NearFade { get; set; }

    [field: Serialized]
    public Gradient ColorOverLife { get; set; } = new();

    [field: Serialized]
    public Curve? SizeOverLife { get; set; }

    /// <summary>The texture has this many frames across and as many down, which a sprite shows one after another.</summary>
    [field: Serialized]
    public int FramesAcross { get; set; } = 1;
}
