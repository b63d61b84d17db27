namespace Content.Characters;

/// <summary>What a tailor notes down of one kind of body: millimetres in the bind pose, widths from the middle.</summary>
internal sealed record Measures
{
    /// <summary>Under the chest, across it, at the armpits, at the collar bones and at the neck: as of a trunk.</summary>
    public required (float Y, float HalfWidth, float Front, float Back)[] Chest { get; init; }

    public required float Waist { get; init; }

    /// <summary>How far it stands out in front.</summary>
    public float Belly { get; init; }

    /// <summary>Of a jacket, over the hips.</summary>
    public required float Hips { get; init; }

    /// <summary>Of the trousers, at the same height.</summary>
    public required float Seat { get; init; }

    /// <summary>The radius of an upper arm in its sleeve.</summary>
    public required float Arm { get; init; }

    /// <summary>The radius of a collar.</summary>
    public required float Neck { get; init; }

    /// <summary>Of a jacket's shoulders.</summary>
    public required float Padding { get; init; }

    /// <summary>The height of a jacket's hem.</summary>
    public float Hem { get; init; } = 816;

    /// <summary>How wide trousers are cut, where 1 is usual.</summary>
    public float Leg { get; init; } = 1;
}
