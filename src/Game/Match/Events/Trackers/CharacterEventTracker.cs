using System.Reactive.Linq;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Counts one kind of event of one character.</summary>
public abstract class CharacterEventTracker<TEvent> : Component, IProvideTrackerEvents
{
    [Inject]
    private PubSub _pubSub = null!;

    public virtual IObservable<int> GetEventCountStream(NetworkId characterId) =>
        Observable
            .Using(
                () => _pubSub.GetEventStream<CharacterKey, TEvent>(new CharacterKey(characterId, default)),
                all => all
            )
            .Select(Count)
            .Where(step => step > 0);

    /// <summary>What the event adds; 0 if it does not count.</summary>
    protected virtual int Count(TEvent characterEvent) => 1;
}
