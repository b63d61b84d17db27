/*
 * Hands out ranges of a fixed length from a sorted list of gaps, first fit first, and merges them
 * again when they come back.
 */
namespace Engine.Desktop;

/// <summary>Tells which parts of a buffer are free.</summary>
internal sealed class Shelf(int size)
{
    /// <summary>In their order, and never side by side.</summary>
    private readonly List<(int Start, int End)> _gaps = [(0, size)];

    /// <summary>
    /// Null if no single gap is long enough, even if all together would be. A gap that is used up
    /// stays as an empty one.
    /// </summary>
    public Range? TryTake(int count)
    {
        var index = _gaps.FindIndex(gap => gap.End - gap.Start >= count);
        if (index < 0)
        {
            return null;
        }

        var (start, end) = _gaps[index];
        _gaps[index] = (start + count, end);
        return start..(start + count);
    }

    /// <summary>
    /// With gaps 0..10 and 30..100, giving back 10..30 first joins the right one, then the left,
    /// and leaves 0..100.
    /// </summary>
    public void GiveBack(Range range)
    {
        var (start, end) = (range.Start.Value, range.End.Value);
        var next = _gaps.FindIndex(gap => gap.Start >= end);
        next = next < 0 ? _gaps.Count : next;
        if (next < _gaps.Count && _gaps[next].Start == end)
        {
            end = _gaps[next].End;
            _gaps.RemoveAt(next);
        }

        if (next > 0 && _gaps[next - 1].End == start)
        {
            _gaps[next - 1] = (_gaps[next - 1].Start, end);
            return;
        }

        _gaps.Insert(next, (start, end));
    }
}
