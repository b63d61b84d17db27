/*
 * Plays child tweens at offsets on one time line. Insert claims each child and keeps the entries
 * sorted by start, on which Forward and Show rely. Forward advances the children with their
 * callbacks, while Show only sets values, as when a yoyo loop runs backwards. Tweens can be added
 * only before it starts.
 */
namespace Engine.Tweening;

/// <summary>Tweens on one time line. It takes them over: they play, pause, complete and die with it.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float Start, Tween Tween)> _entries = [];
    private float _duration;
    private float _lastAppendedStart;

    internal Sequence() { }

    public override float Duration => _duration;

    public Sequence Append(Tween tween) => Insert(_lastAppendedStart = _duration, tween);

    /// <summary>Starts it together with what was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastAppendedStart, tween);

    public Sequence AppendCallback(Action callback) => Append(Call(0, callback));

    public Sequence InsertCallback(float time, Action callback) => Insert(time, Call(0, callback));

    public Sequence AppendInterval(float seconds)
    {
        // A Join after an interval starts with the interval: after one second of tweens and a gap
        // of 0.5, Join lands at 1 and Append at 1.5.
        _lastAppendedStart = _duration;
        _duration += seconds;
        return this;
    }

    public Sequence Insert(float time, Tween tween)
    {
        if (HasStarted || tween.Owner is not null || float.IsInfinity(tween.TotalDuration))
        {
            throw new InvalidOperationException(
                "A sequence takes tweens only before it starts, and only such as end and belong to no other."
            );
        }

        tween.Owner = this;
        // Goes behind entries of equal start, so that these advance in the order in which they
        // were added.
        _entries.Insert(_entries.FindLastIndex(entry => entry.Start <= time) + 1, (time, tween));
        // The child's length is read once, here; a delay or loops set on it later do not lengthen
        // the sequence.
        _duration = Math.Max(_duration, time + tween.TotalDuration);
        return this;
    }

    private protected override void Forward(float time)
    {
        foreach (var (start, tween) in _entries)
        {
            if (start > time)
            {
                return;
            }

            // At the end, infinity completes each child even where rounding leaves the difference
            // just short of its length.
            tween.AdvanceTo(time >= _duration ? double.PositiveInfinity : time - start);
        }
    }

    private protected override void Show(float time)
    {
        // Several may write one value: those still to come give it back, the last first, and then the others set it.
        var begun = _entries.Count;
        for (; begun > 0 && _entries[begun - 1].Start > time; begun--)
        {
            _entries[begun - 1].Tween.ShowAt(0);
        }

        for (var i = 0; i < begun; i++)
        {
            _entries[i].Tween.ShowAt(time - _entries[i].Start);
        }
    }

    private protected override void RearmChildren() => _entries.ForEach(static entry => entry.Tween.Rearm());

    private protected override void KillChildren() => _entries.ForEach(static entry => entry.Tween.Kill());
}
