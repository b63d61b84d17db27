/*
 * Derives burst times, damage and damage per second from a firearm's stats and two bullet counts.
 * The short and long properties pass their count to the same three methods, which work the value
 * out on each read. Validate keeps both counts within the firearm's own burst limits, both ends
 * included.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>How long the computer holds the trigger of one firearm. Pairs are the damage near, and far.</summary>
[Serializable]
public readonly record struct FirearmConfig(
    FirearmStatsAsset FirearmStatsAsset,
    int BulletsPerShortBurst,
    int BulletsPerLongBurst
)
{
    public float ShortBurstTime => GetBurstTime(BulletsPerShortBurst);
    public float LongBurstTime => GetBurstTime(BulletsPerLongBurst);
    public Vector2 DamagePerShortBurst => GetDamagePerBurst(BulletsPerShortBurst);
    public Vector2 DamagePerLongBurst => GetDamagePerBurst(BulletsPerLongBurst);
    public Vector2 DPSInShortBurst => GetDPSInBurst(BulletsPerShortBurst);
    public Vector2 DPSInLongBurst => GetDPSInBurst(BulletsPerLongBurst);

    private FirearmStats Stats => FirearmStatsAsset.FirearmStats;

    /// <summary>
    /// The first bullet takes the fire cooldown and each further one the re-fire cooldown: with 0.6
    /// and 0.1 seconds, 5 bullets take 0.6 + 4 * 0.1 = 1 second.
    /// </summary>
    public float GetBurstTime(int bullets) => Stats.FireCooldownDuration + Stats.ReFireCooldownDuration * (bullets - 1);

    public Vector2 GetDamagePerBurst(int bullets) => new(bullets * Stats.MaxDamage, bullets * Stats.MinDamage);

    public Vector2 GetDPSInBurst(int bullets) => GetDamagePerBurst(bullets) / GetBurstTime(bullets);

    internal void Validate()
    {
        // If the larger count fits, so does the other; the lower limit is tested by the smaller
        // one in the same way.
        if (Math.Max(BulletsPerShortBurst, BulletsPerLongBurst) > Stats.MaxBurstCount)
        {
            throw new ContentException("BulletsPerBurst cannot be more than MaxBurstCount for firearm");
        }

        if (Math.Min(BulletsPerShortBurst, BulletsPerLongBurst) < Stats.MinBurstCount)
        {
            throw new ContentException("BulletsPerBurst cannot be less than MinBurstCount for firearm");
        }
    }
}
