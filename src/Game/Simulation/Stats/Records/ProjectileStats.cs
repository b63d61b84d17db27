namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public struct ProjectileStats
{
    public int Damage;

    /// <summary>Through how many it may pass.</summary>
    public int Penetration;
    public float HeadshotMultiplier;

    public override readonly string ToString() => StatText.Of(this);
}
