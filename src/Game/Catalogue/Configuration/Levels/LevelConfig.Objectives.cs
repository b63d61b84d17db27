using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial record LevelConfig
{
    /// <summary>The objectives, in the order in which they are to be met.</summary>
    public List<LevelObjectiveConfig> LevelObjectives { get; init; } = [];

    [Serializable]
    public sealed record LevelObjectiveConfig
    {
        /// <summary>A number for the author to find his way. The order of the list decides.</summary>
        public int Order { get; init; }

        /// <summary>The objective's template, which has to be among the network's.</summary>
        public LevelObjective LevelObjective { get; init; } = null!;
        public LevelObjective.Config Config { get; init; } = new();
    }
}
