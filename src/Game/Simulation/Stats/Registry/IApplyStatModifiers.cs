namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A source of modifiers that change from tick to tick. Beside a <see cref="StatRegistry"/> it is found by itself.</summary>
public interface IApplyStatModifiers<TStats>
    where TStats : unmanaged
{
    /// <summary>Adds its modifiers at their present weight. It may read other records, but not the one that it changes.</summary>
    void ApplyStatModifiers(StatModifierCollection<TStats> statModifierCollection);
}
