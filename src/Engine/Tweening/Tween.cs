using Engine.Scenes;

namespace Engine.Tweening;

/// <summary>
/// Something that changes over time. A new tween plays by itself, from the tween phase of this frame on, unless it is
/// paused or put into a <see cref="Sequence"/>. What its callbacks throw is logged.
/// </summary>
public abstract partial class Tween : IDisposable
{
    public const int Endless = -1;

    private Action? _started;
    private Action? _updated;
    private Action? _completed;
    private Action? _killed;
    private EngineObject? _target;
    private int _loops = 1;
    private bool _isYoyo;
    private float _delay;

    private protected Tween() => Runner.Add(this);

    /// <summary>Seconds of one loop.</summary>
    public abstract float Duration { get; }

    /// <summary>Seconds with the delay and all loops.</summary>
    public float TotalDuration => _loops == Endless ? float.PositiveInfinity : _delay + Duration * _loops;

    public bool IsComplete { get; private set; }
    public bool IsKilled { get; private set; }
    public bool IsPaused { get; private set; }

    /// <summary>Neither complete nor killed.</summary>
    public bool IsActive => !IsComplete && !IsKilled;

    public bool IsPlaying => IsActive && !(Owner?.IsPaused ?? IsPaused);

    /// <summary>The outermost sequence that it is part of, or itself.</summary>
    public Tween Whole => Owner?.Whole ?? this;

    internal Sequence? Owner { get; set; }
    internal bool IsUnscaled { get; private set; }

    private protected TweenRunner Runner { get; } = Application.Current.Facility<TweenRunner>();

    /// <summary>Calls back after a delay.</summary>
    public static Tween Call(float delay, Action callback) => Sequence().AppendInterval(delay).OnComplete(callback);

    public static Sequence Sequence() => new();

    public Tween SetDelay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <param name="count">How often it runs, or <see cref="Endless"/>.</param>
    /// <param name="yoyo">Whether every second run goes backwards.</param>
    public Tween SetLoops(int count, bool yoyo = false)
    {
        (_loops, _isYoyo) = (count, yoyo);
        return this;
    }

    /// <summary>Makes it run on while the game is paused.</summary>
    public Tween SetUnscaled()
    {
        IsUnscaled = true;
        return this;
    }

    /// <summary>Has it killed when <paramref name="target"/> is destroyed.</summary>
    public Tween SetTarget(EngineObject target)
    {
        _target = target;
        return this;
    }

    public Tween OnStart(Action callback)
    {
        _started += callback;
        return this;
    }

    public Tween OnUpdate(Action callback)
    {
        _updated += callback;
        return this;
    }

    /// <summary>Adds a callback after those that it has.</summary>
    public Tween OnComplete(Action callback)
    {
        _completed += callback;
        return this;
    }

    /// <summary>Adds a callback for an end without completion.</summary>
    public Tween OnKill(Action callback)
    {
        _killed += callback;
        return this;
    }

    public Tween Pause()
    {
        IsPaused = true;
        return this;
    }

    public Tween Play()
    {
        IsPaused = false;
        Runner.Add(this);
        return this;
    }

    /// <summary>Jumps to the end with every callback on the way. An endless tween ends with the loop that it is in.</summary>
    public void Complete()
    {
        if (_loops == Endless)
        {
            _loops = _loop + 1;
        }

        AdvanceTo(double.PositiveInfinity);
    }

    /// <summary>Jumps to its end, and so does the whole sequence that it is part of, which then goes on from there.</summary>
    public void Skip() => Whole.AdvanceBy((float)(TotalDuration - _position));

    /// <summary>Stops it where it is, for good.</summary>
    public void Kill()
    {
        if (!IsActive)
        {
            return;
        }

        IsKilled = true;
        KillChildren();
        Raise(_killed);
    }

    /// <summary>Ends when the tween is complete or killed. Cancelling kills it.</summary>
    public async Task ToTask(CancellationToken cancellation = default)
    {
        if (IsActive)
        {
            var end = new TaskCompletionSource();
            OnComplete(() => end.TrySetResult()).OnKill(() => end.TrySetResult());
            using var registration = cancellation.Register(Kill);
            await end.Task;
        }

        cancellation.ThrowIfCancellationRequested();
    }

    void IDisposable.Dispose() => Kill();

    private void Raise(Action? callbacks)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            Runner.Log.Guard(callback, _target);
        }
    }
}
