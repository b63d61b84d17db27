namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>What came of a hit. Only the authority reports kills.</summary>
public record struct DealDamageResult
{
    public Vector3 DamagePosition;

    /// <summary>What a hit has taken from armour and health together.</summary>
    public int DamageDealt;
    public DamageType DamageType;
    public bool ArmourBreak;

    /// <summary>Taking somebody down counts; finishing him while he bleeds out does not count again.</summary>
    public bool IsKill;
    public bool IsKillFromBleedOut;
    public bool IsCriticalHit;
    public float SimulationTime;
    public bool ShowDamageNumbers;
    public int DamageBlocked;
}

/// <summary>The deepest layer that a hit reached.</summary>
public enum DamageType
{
    Armour = 0,
    Health = 1,
}
