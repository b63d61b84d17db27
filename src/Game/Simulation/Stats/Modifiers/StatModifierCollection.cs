using System.Reflection;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Sums weighted modifiers field by field, so that it does not matter in which order they come.</summary>
public sealed class StatModifierCollection<TStats>
    where TStats : unmanaged
{
    private static readonly int FieldCount = typeof(TStats)
        .GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Length;

    // Few fields are changed at a time: going through them is quicker than hashing.
    private readonly StatModifier<TStats>[] _sums = new StatModifier<TStats>[FieldCount];
    private int _count;

    /// <summary>Adds nothing unless the multiplier is above 0.</summary>
    public void AddStatModifiers(ReadOnlySpan<StatModifier<TStats>> statModifiers, float multiplier)
    {
        if (multiplier is not > 0)
        {
            return;
        }

        foreach (var modifier in statModifiers)
        {
            Add(modifier, multiplier);
        }
    }

    /// <summary>Each field becomes its base × (1 + the fractions) + the amounts. The two may be one record.</summary>
    public void ApplyStats(in TStats baseStats, out TStats modifiedStats)
    {
        modifiedStats = baseStats;
        foreach (var sum in _sums.AsSpan(0, _count))
        {
            sum.ModifyStat(baseStats, ref modifiedStats);
        }
    }

    public void Clear() => _count = 0;

    private void Add(StatModifier<TStats> modifier, float multiplier)
    {
        foreach (ref var sum in _sums.AsSpan(0, _count))
        {
            if (sum.FieldOffset == modifier.FieldOffset)
            {
                sum = StatModifier<TStats>.Combine(sum, modifier, multiplier);
                return;
            }
        }

        _sums[_count++] = StatModifier<TStats>.ApplyMultiplier(modifier, multiplier);
    }
}
