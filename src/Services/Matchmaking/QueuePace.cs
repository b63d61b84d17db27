namespace Services.Matchmaking;

/// <summary>
/// How often waiting tickets are looked through: at every question while they are few, and once a second when there is a
/// crowd, which would otherwise keep everybody else's calls waiting. Belongs to the database's thread.
/// </summary>
internal sealed class QueuePace
{
    private const int Crowd = 32;

    private static readonly TimeSpan Rest = TimeSpan.FromSeconds(1);

    private readonly Dictionary<(string Queue, string Difficulty), DateTime> _restUntil = [];

    public bool IsResting(MatchQueue queue, string difficulty, DateTime now) =>
        _restUntil.TryGetValue((queue.MatchmakingQueueName, difficulty), out var end) && now < end;

    /// <param name="queue">The one that has been looked through.</param>
    /// <param name="difficulty">What its tickets are for.</param>
    /// <param name="waiting">How many tickets still wait.</param>
    /// <param name="now">The steady time.</param>
    public void Note(MatchQueue queue, string difficulty, int waiting, DateTime now)
    {
        var key = (queue.MatchmakingQueueName, difficulty);
        if (waiting > Crowd)
        {
            _restUntil[key] = now + Rest;
        }
        else
        {
            _restUntil.Remove(key);
        }
    }
}
