using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

// What damage asks of the components beside it. Each of them may be missing.

/// <summary>How often, and for how long, a downed character may bleed out. Without it he dies at once.</summary>
public interface IBleedOutAllowance
{
    /// <summary>Whether another bleed-out may begin.</summary>
    bool CanBleedOut { get; }

    /// <summary>Seconds of the present revive, during which he loses nothing.</summary>
    float TimeSpentBeingRevived { get; }
}

/// <summary>A character's buffs. An id is that of the other party's object if that has buffs too, else none.</summary>
public interface IDamageBuffs
{
    /// <summary>How much of the amount its blockers absorb.</summary>
    int BlockDamage(int amount, NetworkId attacker);

    /// <summary>Called on the authority for each hit that has taken something.</summary>
    void OnDamageReceived(int amount, NetworkId attacker);

    /// <inheritdoc cref="OnDamageReceived"/>
    void OnDamageDealt(int amount, NetworkId victim);
}

public interface ILowHealthVoice
{
    /// <summary>
    /// Called in every forward tick while health is low: the voice keeps the delay between two lines.
    /// </summary>
    void PlayHealthDropByChance(float delay);
}

public interface IBulletImpactShake
{
    void BulletImpactShake();
}

/// <summary>Told once for each of the character's kills, on every peer, for the objectives that count them.</summary>
public interface IKillsEventInvoker
{
    void InvokeKill();
}

/// <summary>Describes the character in analytics events.</summary>
public interface IAnalyticsPayloadSource
{
    object GetPayload();
}
