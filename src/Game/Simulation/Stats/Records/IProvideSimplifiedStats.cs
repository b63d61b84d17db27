using RadazUvodarIderezi.Scripts.Loadouts;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Something that describes itself to the loadout screens.</summary>
public interface IProvideSimplifiedStats
{
    /// <summary>Appends the rows that hold at that level of the item.</summary>
    void PopulateSimplifiedStats(List<StatModel> outStats, int level);
}
