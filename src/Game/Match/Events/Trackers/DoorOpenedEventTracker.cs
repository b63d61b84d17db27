using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match.Events;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Counts the doors of one number that are opened, by anybody.</summary>
public sealed class DoorOpenedEventTracker : Component, IProvideTrackerEvents
{
    [Serialized]
    internal int _specialization;

    [Inject]
    private PubSub _pubSub = null!;

    public IObservable<int> GetEventCountStream(NetworkId characterId) =>
        Observable
            .Using(
                () =>
                    _pubSub.GetEventStream<GameplayEventKey, DoorOpenedEvent>(key =>
                        key.Specialization == _specialization
                    ),
                all => all
            )
            .Select(_ => 1);
}
