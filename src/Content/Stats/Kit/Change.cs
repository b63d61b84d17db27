using BackendData;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Content.Stats;

/// <summary>Modifiers that belong together; join them with +.</summary>
internal sealed record Change<T>(params StatModifierConfig<T>[] Modifiers)
    where T : unmanaged
{
    public static Change<T> None { get; } = new();

    /// <summary>By a fraction of each field's base value.</summary>
    public static Change<T> Share(float fraction, params string[] fields) =>
        new([.. fields.Select(field => new StatModifierConfig<T>(field, fraction))]);

    public static Change<T> Plus(float amount, string field) => new(new StatModifierConfig<T>(field, 0, amount));

    /// <summary>A table of what each level of an item adds. Level 0 is the item as it comes.</summary>
    public static LevelStats<T>[] ByLevel(Func<int, Change<T>?> gain) =>
        [
            .. Enumerable
                .Range(0, Upgrades.MaxLevel + 1)
                .Select(level => new LevelStats<T>
                {
                    _statsPerLevel = ((level > 0 ? gain(level) : null) ?? None).Modifiers,
                }),
        ];

    public static Change<T> operator +(Change<T> left, Change<T> right) => new([.. left.Modifiers, .. right.Modifiers]);
}
