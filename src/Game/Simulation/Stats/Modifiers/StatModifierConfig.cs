/*
 * Carries a field's name and two deltas from content until ToStatModifier resolves the name, which
 * throws if the stat record has no such field or its type is unsupported.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A modifier as content stores it: by the name of its field.</summary>
public readonly struct StatModifierConfig<TStats>(string fieldName, float fractionOfBaseDelta, float absoluteDelta = 0)
    where TStats : unmanaged
{
    [Serialized]
    internal readonly string _fieldName = fieldName;

    [Serialized]
    internal readonly float _fractionOfBaseDelta = fractionOfBaseDelta;

    [Serialized]
    internal readonly float _absoluteDelta = absoluteDelta;

    /// <summary>
    /// Does the reflection lookup at each call, so callers keep the result.
    /// </summary>
    public StatModifier<TStats> ToStatModifier() => new(_fieldName, _fractionOfBaseDelta, _absoluteDelta);

    public string GetFieldName() => _fieldName;

    public float GetAbsoluteDelta() => _absoluteDelta;

    /// <summary>
    /// Keeps length and order. LevelStats and StatModifiersAsset compare the lengths to tell
    /// whether their stored array can be used again.
    /// </summary>
    internal static StatModifier<TStats>[] Convert(StatModifierConfig<TStats>[] configs) =>
        Array.ConvertAll(configs, static config => config.ToStatModifier());
}
