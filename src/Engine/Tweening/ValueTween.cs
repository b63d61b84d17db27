namespace Engine.Tweening;

/// <summary>Moves one value from where it is when the tween starts, not when it is made, to an end.</summary>
public sealed class ValueTween<T> : Tween
{
    private readonly Func<T> _read;
    private readonly Action<T> _write;
    private readonly Func<T, T, float, T> _blend;
    private readonly T _end;
    private readonly Ease _ease;
    private T _start = default!;

    public ValueTween(Func<T> read, Action<T> write, Func<T, T, float, T> blend, T end, float seconds, Ease ease)
    {
        (_read, _write, _blend, _end, _ease) = (read, write, blend, end, ease);
        Duration = Math.Max(0, seconds);
    }

    public override float Duration { get; }

    private protected override void Begin() => _start = _read();

    private protected override void Show(float time) =>
        _write(time >= Duration ? _end : _blend(_start, _end, _ease.At(time / Duration)));
}
