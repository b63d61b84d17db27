using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A rule of the results that has nothing to wait for.</summary>
public abstract class ResultsRule : Component, IPopulateMatchResults
{
    [field: Serialized]
    public int ExecutionOrder { get; init; }

    public Task PopulateMatchResults(MatchResults results)
    {
        Populate(results);
        return Task.CompletedTask;
    }

    protected abstract void Populate(MatchResults results);
}
