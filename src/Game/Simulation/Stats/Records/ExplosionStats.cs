namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Damage is full up to the inner radius, and none beyond the outer.</summary>
public struct ExplosionStats
{
    public float Force;
    public float InnerDamageRadius;
    public float OuterDamageRadius;
    public float MaxDamage;

    /// <summary>Seconds for which it stuns.</summary>
    public float ConcussionDuration;

    public readonly bool IsDamaging => MaxDamage > 0;
    public readonly bool IsStunning => ConcussionDuration > 0;

    public override readonly string ToString() => StatText.Of(this);
}
