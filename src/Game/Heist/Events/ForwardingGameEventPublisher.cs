namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The sources of game events that count as one, such as all of a team.</summary>
public sealed class ForwardingGameEventPublisher
{
    private readonly List<GameEventRoot> _gameEventRoots = [];
    private readonly List<(Action<GameEventRoot> Join, Action<GameEventRoot> Leave)> _subscribers = [];

    /// <summary>Those whose events are forwarded, in the order of joining.</summary>
    public IReadOnlyList<GameEventRoot> GameEventRoots => _gameEventRoots;

    /// <summary>Subscribes to every root, also to those that join later.</summary>
    public void Subscribe<TEvent>(IGameEventSubscriber<TEvent> subscriber)
        where TEvent : struct, IGameEvent
    {
        _gameEventRoots.ForEach(Join);
        _subscribers.Add((Join, root => root.GetPublisher<TEvent>().Unsubscribe(subscriber)));

        void Join(GameEventRoot root) => root.Subscribe(subscriber);
    }

    /// <summary>A root that has joined before is left alone, or its events would count twice.</summary>
    public void AddGameEventRoot(GameEventRoot root)
    {
        if (!_gameEventRoots.Contains(root))
        {
            _gameEventRoots.Add(root);
            _subscribers.ForEach(subscriber => subscriber.Join(root));
        }
    }

    /// <summary>
    /// Lets go of a character who changes sides, or goes back to the pool to return as somebody else.
    /// </summary>
    public void RemoveGameEventRoot(GameEventRoot root)
    {
        if (_gameEventRoots.Remove(root))
        {
            _subscribers.ForEach(subscriber => subscriber.Leave(root));
        }
    }
}
