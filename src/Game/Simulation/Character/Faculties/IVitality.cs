namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A character's hit points, as its input and its states need them. Without any, it never goes down.</summary>
public interface IVitality
{
    /// <summary>It has health, or is down with bleed-out health left.</summary>
    bool IsAlive { get; }

    bool IsAliveAndNotDowned { get; }

    bool CanBleedOut { get; }

    /// <summary>Called when the character has just gone down.</summary>
    void SetBleedoutHealth();
}

/// <summary>Keeps a downed character alive for a while.</summary>
public interface IBleedOut
{
    void StartBleedOut();
}

/// <summary>Takes the damage of a fall: from nobody, critical, unblockable and without damage numbers.</summary>
public interface ITakeFallDamage
{
    const string DamageId = "FALL DAMAGE";

    /// <summary>
    /// Called for a hard landing, in forward ticks, on the authority and on the client that predicts the character.
    /// </summary>
    void TakeFallDamage(int amount, Vector3 sourcePosition, Vector3 impactPosition);
}
