using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Absorbs a share of what its bearer is hit with.</summary>
public sealed class DamageBlockerBuffComponent : BuffComponent, IValidated
{
    /// <summary>Above 0, and 1 at most.</summary>
    [Serialized]
    internal float _blockPercentage;

    /// <summary>On every peer; answers how much is absorbed.</summary>
    public int BlockDamage(int damageAmount, NetworkId damageDealerId)
    {
        var blocked = (int)(_blockPercentage * damageAmount);
        _buff.TriggerInternalEvent(blocked, damageDealerId, InternalBuffEventType.DamageBlocked);
        return blocked;
    }

    public void OnValidate()
    {
        if (_blockPercentage <= 0)
        {
            throw new ContentException(
                $"{nameof(DamageBlockerBuffComponent)}: {SceneObject.Name} cannot have a blockPercentage that is equal to or less than 0"
            );
        }

        if (_blockPercentage > 1)
        {
            throw new ContentException(
                $"{nameof(DamageBlockerBuffComponent)}: {SceneObject.Name} cannot have a blockPercentage that is higher than 1.0"
            );
        }
    }
}
