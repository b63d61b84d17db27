namespace Engine.Net;

/// <summary>The recent versions of an object's words. A version holds from its tick until that of the next.</summary>
internal sealed class StateHistory(int size)
{
    /// <summary>How many ticks back from the newest version it answers, unless told to forget.</summary>
    public const int Window = 120;

    /// <summary>How many ticks are kept even if no snapshot builds on them: for the view, and so that the ring rarely grows.</summary>
    public const int ShortWindow = 28;

    // Most of an object's words rest for minutes: parts of this length that have not changed are left alone.
    private const int PartLength = 64;

    private readonly int[] _newestWords = new int[size];
    private readonly int[] _changeOfPart = new int[(size + PartLength - 1) / PartLength];

    // A ring whose length is a power of two. It grows only as far as the object changes often.
    private int[] _ticks = new int[1];
    private int[] _words = new int[size];
    private int _newest;
    private int _count;

    public int Size => size;

    public bool IsEmpty => _count == 0;

    /// <summary>The tick of the last change; 0 while there is no version.</summary>
    public int NewestTick { get; private set; }

    public ReadOnlySpan<int> Newest => _newestWords;

    /// <summary>For each 64 words the tick of their last change.</summary>
    public ReadOnlySpan<int> ChangeOfPart => _changeOfPart;

    /// <summary>Notes the words as of a tick that is not before the newest, unless they are the same as before.</summary>
    public void Record(int tick, ReadOnlySpan<int> words)
    {
        if (_count == 0)
        {
            Append(tick, words);
            return;
        }

        var hasChanged = false;
        for (var part = 0; part < _changeOfPart.Length; part++)
        {
            var (start, length) = RangeOf(part);
            var now = words.Slice(start, length);
            if (!now.SequenceEqual(_newestWords.AsSpan(start, length)))
            {
                now.CopyTo(_newestWords.AsSpan(start));
                (_changeOfPart[part], hasChanged) = (tick, true);
            }
        }

        if (hasChanged)
        {
            KeepNewest(tick);
        }
    }

    /// <summary>The same without comparing, where the words have most likely changed.</summary>
    public void Append(int tick, ReadOnlySpan<int> words)
    {
        words.CopyTo(_newestWords);
        Array.Fill(_changeOfPart, tick);
        KeepNewest(tick);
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

    public void Clear()
    {
        _count = _newest = NewestTick = 0;
        Array.Clear(_ticks);
    }

    /// <summary>Drops the versions that had been replaced by <paramref name="tick"/>, which keeps the ring small.</summary>
    public void ForgetBefore(int tick)
    {
        while (_count > 1 && _ticks[Slot(_count - 2)] <= tick)
        {
            _count--;
        }
    }

    private (int Start, int Length) RangeOf(int part) =>
        (part * PartLength, Math.Min(PartLength, size - part * PartLength));

    private void KeepNewest(int tick)
    {
        if (_count == 0 || tick != NewestTick)
        {
            MakeRoom(tick);
        }

        // The version that gives way has the same words wherever nothing has changed since.
        var version = Version(_newest);
        var formerTick = _ticks[_newest];
        _ticks[_newest] = NewestTick = tick;
        for (var part = 0; part < _changeOfPart.Length; part++)
        {
            if (_changeOfPart[part] >= formerTick)
            {
                var (start, length) = RangeOf(part);
                _newestWords.AsSpan(start, length).CopyTo(version[start..]);
            }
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
