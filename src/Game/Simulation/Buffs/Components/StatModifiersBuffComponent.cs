/*
 * Registers itself with the bearer's stat holders while attached and adds its modifiers to
 * whatever collection ApplyStatModifiers is handed. There is one table for each of the three kinds
 * of stats, and the generic Join and AddTo treat them alike.
 */
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Changes its bearer's stats. A table's entry holds what the buff's level adds to those below it.</summary>
public sealed class StatModifiersBuffComponent
    : AttachedBuffComponent,
        IApplyStatModifiers<HitPointStats>,
        IApplyStatModifiers<FirearmStats>,
        IApplyStatModifiers<CharacterStats>,
        IValidated
{
    [Serialized]
    internal bool _scalesWithStackCount;

    [Serialized]
    internal LevelStats<HitPointStats>[] _hitPointLevelModifiers = [];

    [Serialized]
    internal LevelStats<FirearmStats>[] _firearmLevelModifiers = [];

    [Serialized]
    internal LevelStats<CharacterStats>[] _characterStatsLevelModifiers = [];

    /// <summary>
    /// Read anew on each call of ApplyStatModifiers, so a changed stack count shows only when the
    /// modifiers are next collected. At 0 stacks a scaling buff multiplies by 0.
    /// </summary>
    public float CurrentMultiplier => _scalesWithStackCount ? _buff.StackCount : 1;

    public void ApplyStatModifiers(StatModifierCollection<HitPointStats> statModifierCollection) =>
        AddTo(statModifierCollection, _hitPointLevelModifiers);

    public void ApplyStatModifiers(StatModifierCollection<FirearmStats> statModifierCollection) =>
        AddTo(statModifierCollection, _firearmLevelModifiers);

    public void ApplyStatModifiers(StatModifierCollection<CharacterStats> statModifierCollection) =>
        AddTo(statModifierCollection, _characterStatsLevelModifiers);

    public void OnValidate()
    {
        LevelStatsUtil.Validate(_hitPointLevelModifiers);
        LevelStatsUtil.Validate(_firearmLevelModifiers);
        LevelStatsUtil.Validate(_characterStatsLevelModifiers);
    }

    protected override void Attach(BuffReceiver bearer)
    {
        Join(this, bearer, _hitPointLevelModifiers);
        Join(this, bearer, _firearmLevelModifiers);
        Join(this, bearer, _characterStatsLevelModifiers);
    }

    protected override void Detach(BuffReceiver bearer)
    {
        // Not filtered by table length as Join is, so a holder may be asked to remove a source
        // that it was never given.
        bearer.StatRegistry?.GetHolder<HitPointStats>().RemoveDynamicStatModifiers(this);
        bearer.StatRegistry?.GetHolder<FirearmStats>().RemoveDynamicStatModifiers(this);
        bearer.StatRegistry?.GetHolder<CharacterStats>().RemoveDynamicStatModifiers(this);
    }

    private static void Join<T>(IApplyStatModifiers<T> source, BuffReceiver bearer, LevelStats<T>[] levels)
        where T : unmanaged
    {
        // An empty table has nothing to add, so its holder is left alone.
        if (levels.Length > 0)
        {
            bearer.StatRegistry?.GetHolder<T>().AddDynamicStatModifiers(source);
        }
    }

    private void AddTo<T>(StatModifierCollection<T> sum, LevelStats<T>[] levels)
        where T : unmanaged
    {
        // Every entry that the level has reached is added, not just the highest: with two reached
        // and 3 stacks that scale, both go in times 3.
        foreach (var reached in LevelStatsUtil.UpTo<T>(levels, _buff.Level))
        {
            sum.AddStatModifiers(reached.StatModifiers, CurrentMultiplier);
        }
    }
}
