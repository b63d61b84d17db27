namespace Engine.Net;

/// <summary>The recent versions of an object's words. A version holds from its tick until that of the next.</summary>
internal sealed class StateHistory(int size)
{
    /// <summary>How many ticks back from the newest version every question has an answer.</summary>
    public const int Window = 120;

    // A ring whose length is a power of two. It grows only as far as the object changes often.
    private int[] _ticks = new int[1];
    private int[] _words = new int[size];
    private int _newest;
    private int _count;

    public int Size => size;

    public bool IsEmpty => _count == 0;

    /// <summary>The tick of the last change; 0 while there is no version.</summary>
    public int NewestTick { get; private set; }

    public ReadOnlySpan<int> Newest => Version(_newest);

    /// <summary>Notes the words as of a tick that is not before the newest, unless they are the same as before.</summary>
    public void Record(int tick, ReadOnlySpan<int> words)
    {
        if (_count > 0 && words.SequenceEqual(Newest))
        {
            return;
        }

        if (_count == 0 || tick != NewestTick)
        {
            MakeRoom(tick);
        }

        _ticks[_newest] = NewestTick = tick;
        words.CopyTo(Version(_newest));
    }

    /// <summary>The words as of <paramref name="tick"/>; empty if the history begins later.</summary>
    public ReadOnlySpan<int> At(int tick)
    {
        for (var age = 0; age < _count; age++)
        {
            if (_ticks[Slot(age)] <= tick)
            {
                return Version(Slot(age));
            }
        }

        return default;
    }

    /// <summary>As <see cref="At"/>, but for too early a tick the first version.</summary>
    public ReadOnlySpan<int> Nearest(int tick) =>
        At(tick) is { IsEmpty: false } words ? words : Version(Slot(_count - 1));

    public void Clear() => _count = NewestTick = 0;

    private int Slot(int age) => (_newest - age) & (_ticks.Length - 1);

    private Span<int> Version(int slot) => _words.AsSpan(slot * size, size);

    private void MakeRoom(int tick)
    {
        var isOldestNeeded = _count < 2 || _ticks[Slot(_count - 2)] > tick - Window;
        if (_count == _ticks.Length && isOldestNeeded)
        {
            Grow();
        }

        _newest = Slot(-1);
        _count = Math.Min(_count + 1, _ticks.Length);
    }

    private void Grow()
    {
        var (ticks, words) = (new int[_count * 2], new int[_count * 2 * size]);
        for (var index = 0; index < _count; index++)
        {
            var slot = Slot(_count - 1 - index);
            ticks[index] = _ticks[slot];
            Version(slot).CopyTo(words.AsSpan(index * size));
        }

        (_ticks, _words, _newest) = (ticks, words, _count - 1);
    }
}
