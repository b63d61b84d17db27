using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed partial record LevelConfig
{
    /// <summary>In the order of the chain.</summary>
    public List<LevelObjectiveConfig> LevelObjectives { get; init; } = [];

    [Serializable]
    public sealed record LevelObjectiveConfig
    {
        /// <summary>A note for the author; the list decides.</summary>
        public int Order { get; init; }

        /// <summary>Has to be among the network's templates.</summary>
        public LevelObjective LevelObjective { get; init; } = null!;
        public LevelObjective.Config Config { get; init; } = new();
    }
}
