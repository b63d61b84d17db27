namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The sources of game events that count as one, such as all of a team.</summary>
public sealed partial class ForwardingGameEventPublisher
{
    private readonly List<GameEventRoot> _gameEventRoots = [];

    /// <summary>In the order of joining.</summary>
    public IReadOnlyList<GameEventRoot> GameEventRoots => _gameEventRoots;

    /// <summary>A root that has joined before is left alone, or its events would count twice.</summary>
    public void AddGameEventRoot(GameEventRoot root)
    {
        if (!_gameEventRoots.Contains(root))
        {
            _gameEventRoots.Add(root);
        }
    }
}
