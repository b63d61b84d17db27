using Engine;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>
/// Lets work through at once and then again when more than an interval has passed, by a clock that never goes back.
/// Keep it in a field.
/// </summary>
public struct DateTimeThrottler(TimeSpan interval)
{
    private DateTime _lastUpdate;

    public DateTimeThrottler(int seconds)
        : this(TimeSpan.FromSeconds(seconds)) { }

    public bool TryUpdate()
    {
        var now = Application.Current.Clock.UtcNow;
        if (now - _lastUpdate <= interval)
        {
            return false;
        }

        _lastUpdate = now;
        return true;
    }

    public void Reset() => _lastUpdate = DateTime.MinValue;
}
