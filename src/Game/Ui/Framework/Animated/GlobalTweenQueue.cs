using Engine.Scenes;
using Engine.Tweening;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Plays tweens one after another while the screen takes no input.</summary>
public sealed class GlobalTweenQueue(FullScreenBlocker fullScreenBlocker) : IDisposable
{
    private readonly Queue<Tween> _queue = [];
    private Tween? _currentlyPlayingTween;
    private bool _isDisposed;

    /// <summary>What arrives when the menus are gone has nothing left to move, and is killed.</summary>
    public void AddToQueue(Tween tween)
    {
        if (_isDisposed)
        {
            tween.Kill();
            return;
        }

        _queue.Enqueue(tween.Pause());
        CheckQueue();
    }

    /// <summary>Kills the tweens that still wait, so that nobody waits for them in vain.</summary>
    public void Dispose()
    {
        _isDisposed = true;
        while (_queue.TryDequeue(out var tween))
        {
            tween.Kill();
        }

        _currentlyPlayingTween?.Kill();
    }

    private void CheckQueue()
    {
        while (_currentlyPlayingTween is null && _queue.TryDequeue(out var tween))
        {
            if (tween.IsActive)
            {
                _currentlyPlayingTween = tween.OnComplete(OnEnded).OnKill(OnEnded);
                fullScreenBlocker.Enable();
                tween.Play();
            }
        }
    }

    private void OnEnded()
    {
        _currentlyPlayingTween = null;
        fullScreenBlocker.OrNull()?.Disable();
        CheckQueue();
    }
}
