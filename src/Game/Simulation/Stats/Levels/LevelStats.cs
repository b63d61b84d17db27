using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>What one level of an item adds to those below it.</summary>
public sealed class LevelStats<TStats> : IValidated
    where TStats : unmanaged
{
    [Serialized]
    internal StatModifierConfig<TStats>[] _statsPerLevel = [];

    private StatModifier<TStats>[]? _statModifiers;

    public IReadOnlyList<StatModifierConfig<TStats>> StatsPerLevel => _statsPerLevel;

    /// <summary>Made at the first read and shared: never change it.</summary>
    public StatModifier<TStats>[] StatModifiers =>
        _statModifiers?.Length == _statsPerLevel.Length ? _statModifiers : Convert();

    /// <summary>Fails on a name that is no field. Its owner has to call it.</summary>
    public void OnValidate() => Convert();

    private StatModifier<TStats>[] Convert() => _statModifiers = StatModifierConfig<TStats>.Convert(_statsPerLevel);
}
