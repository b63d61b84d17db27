/*
 * Keeps a start and an end in order and classifies how one interval lies against another.
 */
namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>An interval with both its ends.</summary>
public readonly struct Range(float start, float end)
{
    /// <summary>
    /// Against 0 to 10, the range -1 to 11 Encompasses, 0 to 12 OverlapsEnd, -1 to 10
    /// OverlapsStart, and an equal range is Within.
    /// </summary>
    public enum Comparison
    {
        Before,
        OverlapsStart,
        Encompasses,
        Within,
        OverlapsEnd,
        After,
    }

    public float Start { get; } = start;
    /// <summary>
    /// Equal ends are allowed and give size 0. Offset goes through this check as well.
    /// </summary>
    public float End { get; } =
        end < start ? throw new ArgumentException("start must always be less than or equal to end") : end;
    public float Size => End - Start;

    public Range Offset(float offset) => new(Start + offset, End + offset);

    /// <summary>Where this lies as seen from <paramref name="other"/>. Ranges that touch overlap.</summary>
    public Comparison CompareTo(Range other) =>
        End < other.Start ? Comparison.Before
        : Start > other.End ? Comparison.After
        : End > other.End ? (Start < other.Start ? Comparison.Encompasses : Comparison.OverlapsEnd)
        : Start < other.Start ? Comparison.OverlapsStart
        : Comparison.Within;
}
