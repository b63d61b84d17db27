namespace Engine.Net;

/// <summary>The recent versions of an object's words. A version holds from its tick until that of the next.</summary>
internal sealed class StateHistory(int size)
{
    /// <summary>How many ticks back from the newest version it answers, unless told to forget.</summary>
    public const int Window = 120;

    /// <summary>How many ticks are kept even if no snapshot builds on them: for the view, and so that the ring rarely grows.</summary>
    public const int ShortWindow = 28;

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
        if (_count == 0 || !words.SequenceEqual(Newest))
        {
            Append(tick, words);
        }
    }

    /// <summary>The same without comparing, where the words have most likely changed.</summary>
    public void Append(int tick, ReadOnlySpan<int> words)
    {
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
        // No two versions share a tick, so it is no older than this; for what changes all the time, just so old.
        var age = Math.Min(Math.Max(NewestTick - tick, 0), _count - 1);
        if (age < 0 || _ticks[Slot(age)] > tick)
        {
            return default;
        }

        while (age > 0 && _ticks[Slot(age - 1)] <= tick)
        {
            age--;
        }

        return Version(Slot(age));
    }

    /// <summary>As <see cref="At"/>, but for too early a tick the first version.</summary>
    public ReadOnlySpan<int> Nearest(int tick) =>
        At(tick) is { IsEmpty: false } words ? words : Version(Slot(_count - 1));

    public void Clear() => _count = _newest = NewestTick = 0;

    /// <summary>Drops the versions that had been replaced by <paramref name="tick"/>, which keeps the ring small.</summary>
    public void ForgetBefore(int tick)
    {
        while (_count > 1 && _ticks[Slot(_count - 2)] <= tick)
        {
            _count--;
        }
    }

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
