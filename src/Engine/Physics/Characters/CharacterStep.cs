namespace Engine.Physics;

/// <summary>What the processors work on during one step. Only <see cref="State"/> outlasts it.</summary>
public ref struct CharacterStep(ref MotionState state, float seconds, Vector3 gravity)
{
    public readonly ref MotionState State = ref state;

    public float Seconds { get; } = seconds;
    public Vector3 Gravity { get; set; } = gravity;
    public CharacterFeatures Features { get; private set; } = CharacterFeatures.All;

    /// <summary>Where it walks, level; the length scales the speed.</summary>
    public Vector3 KinematicDirection { get; set; }

    /// <summary>The same direction along the ground.</summary>
    public Vector3 KinematicTangent { get; set; }
    public float KinematicSpeed { get; set; }

    /// <summary>How the step moves it. Zero unless a processor sets it.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Processors from this place in the order on are silent.</summary>
    internal int Silenced { get; set; } = int.MaxValue;
    internal int Current { get; set; }

    public void Suppress(CharacterFeatures features) => Features &= ~features;

    /// <summary>Silences all processors after the calling one for the rest of the step.</summary>
    public void SuppressOtherProcessors() => Silenced = Current + 1;
}
