/*
 * Turns the chosen skills into changed stats: each ApplyTo picks the matching modifier asset of a
 * skill, and Apply sums those of the chosen skills before applying them to the base once. A
 * skill's place in the tree's list is its bit, so reordering that list changes what a stored
 * choice means.
 */
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>The skills that a loadout has of a tree, one bit for each. The default is none. Using it allocates.</summary>
public readonly record struct ChosenSkills(SkillTreeAsset? Tree, ulong Skills, ulong AcedSkills)
{
    /// <summary>
    /// A ulong has 64 bits, and a shift by 64 would wrap round to bit 0.
    /// </summary>
    private const int MaxSkills = 64;

    public CharacterStats ApplyTo(CharacterStats stats) =>
        Apply(stats, skill => skill.CharacterStatsModifiers) with
        {
            HitPointStats = Apply(stats.HitPointStats, skill => skill.HitPointStatsModifiers),
        };

    public FirearmStats ApplyTo(FirearmStats stats) => Apply(stats, skill => skill.FirearmStatsModifiers);

    private T Apply<T>(T stats, Func<SkillAsset, StatModifiersAsset<T>?> effectOf)
        where T : unmanaged
    {
        var sum = new StatModifierCollection<T>();
        foreach (var (bit, skill) in (Tree?.GetSkillList() ?? []).Take(MaxSkills).Index())
        {
            if ((Skills >> bit & 1) != 0)
            {
                // An aced bit counts only if the skill's own bit is set. With Skills 0b101 and
                // AcedSkills 0b110, skill 0 weighs 1, skill 2 weighs AcedMultiplier and skill 1 is
                // left out.
                var weight = (AcedSkills >> bit & 1) != 0 ? SkillAsset.AcedMultiplier : 1;
                sum.AddStatModifiers(effectOf(skill)?.StatModifiers, weight);
            }
        }

        sum.ApplyStats(stats, out stats);
        return stats;
    }
}
