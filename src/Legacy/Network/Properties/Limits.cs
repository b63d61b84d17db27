namespace Legacy.Network;

/// <summary>From <paramref name="Low"/> to <paramref name="High"/> in <paramref name="Steps"/> to a unit; all else follows.</summary>
public readonly record struct Limits(float Low, float High, float Steps = 1)
{
    public int Bits => BitOperations.Log2((uint)((High - Low) * Steps)) + 1;

    /// <summary>Rounded down. What no setter clamps ends at the last number that the bits can carry.</summary>
    public uint Pack(float value) => Math.Min((uint)MathF.Max(0, (value - Low) * Steps), (uint)((1UL << Bits) - 1));

    /// <summary>In whole parts of a unit: thousandths are packed in a hair less, and read as thousandths.</summary>
    public float Unpack(uint raw) => raw / MathF.Round(Steps) + Low;

    public float Clamp(float value) => Math.Clamp(value, Low, High);
}
