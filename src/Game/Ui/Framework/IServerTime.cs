using Engine.Reactive;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The backend's clock, as countdowns follow it.</summary>
public interface IServerTime
{
    /// <summary>Moves every second; the minimum date until the backend has answered.</summary>
    IReadOnlyReactiveProperty<DateTime> CurrentTime { get; }
}
