using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>The hit points of something in the level, such as a lock: anybody's hits count in full, and it is gone at 0.</summary>
public sealed partial class Breakable : NetworkBehaviour, IHitPoints
{
    [Serialized]
    internal TriggerBehaviour? _triggerBehaviour;

    [Serialized]
    internal bool _showDamageNumbers;

    /// <summary>Behind it, so that it need not be there before.</summary>
    [Serialized]
    internal SceneObject? _remains;

    [Networked(nameof(OnHealthChanged))]
    public partial int Health { get; set; }

    public float LastTookDamageTime { get; private set; }

    /// <summary>Where the last hit came from, which only the authority knows.</summary>
    public Vector3 LastHitFrom { get; private set; }

    public DealDamageResult TakeDamage(
        in DealDamageRequest dealDamageRequest,
        bool applyDamage,
        DamageDealer? damageDealer,
        NetworkTeamId team
    )
    {
        if (!applyDamage)
        {
            return default;
        }

        (LastTookDamageTime, LastHitFrom) = (Runner.SimulationTime, dealDamageRequest.SourcePosition);
        Health -= dealDamageRequest.Amount;
        return dealDamageRequest.ToInitialDealDamageResult() with { ShowDamageNumbers = _showDamageNumbers };
    }

    private void OnHealthChanged()
    {
        if (Health < 1)
        {
            _triggerBehaviour?.Trigger();
            SceneObject.IsActive = false;
            _remains?.IsActive = true;
        }
    }
}
