using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>A badge: how much below a place is new to the player, and how much can be upgraded now.</summary>
public sealed class NotificationPip
{
    private readonly ReactiveCollection<IObservable<int>> _unviewedSources = [];
    private readonly ReactiveCollection<IObservable<int>> _upgradeSources = [];

    public NotificationPip()
    {
        Unviewed = _unviewedSources.Sum().ToReadOnlyReactiveProperty();
        Upgrades = _upgradeSources.Sum().ToReadOnlyReactiveProperty();
    }

    public IReadOnlyReactiveProperty<int> Unviewed { get; }
    public IReadOnlyReactiveProperty<int> Upgrades { get; }

    public void AddUnviewedSource(IObservable<int> source) => _unviewedSources.Add(source);

    public void AddUpgradeSource(IObservable<int> source) => _upgradeSources.Add(source);
}
