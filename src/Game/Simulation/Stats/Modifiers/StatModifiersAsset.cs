using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A fixed list of modifiers: what a stance, an attachment or the difficulty does.</summary>
public abstract class StatModifiersAsset<TStats> : DataAsset, IValidated
    where TStats : unmanaged
{
    [Serialized]
    internal StatModifierConfig<TStats>[] _statModifierConfigs = [];

    private StatModifier<TStats>[]? _statModifiers;

    /// <summary>Made at the first read and shared: never change it.</summary>
    public StatModifier<TStats>[] StatModifiers =>
        _statModifiers?.Length == _statModifierConfigs.Length ? _statModifiers : Convert();

    /// <summary>Fails on a name that is no field.</summary>
    public void OnValidate() => Convert();

    private StatModifier<TStats>[] Convert() =>
        _statModifiers = StatModifierConfig<TStats>.Convert(_statModifierConfigs);
}

public sealed class CharacterStatsModifiersAsset : StatModifiersAsset<CharacterStats>;

public sealed class HitPointStatsModifiersAsset : StatModifiersAsset<HitPointStats>;

public sealed class FirearmStatsModifiersAsset : StatModifiersAsset<FirearmStats>;
