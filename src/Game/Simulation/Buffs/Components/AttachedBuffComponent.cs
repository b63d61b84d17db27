/*
 * Pairs each Attach with one Detach, whether a change of target, the buff's removal or its
 * despawning ends the bond.
 */
namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>A component that changes something about its bearer on every peer for as long as the buff lasts.</summary>
public abstract class AttachedBuffComponent : BuffComponent
{
    private BuffReceiver? _attachedTo;

    public sealed override void OnTargetChanged(BuffReceiver? target)
    {
        if (target != _attachedTo)
        {
            Let(ref _attachedTo);
            _attachedTo = target;
            if (target is not null)
            {
                Attach(target);
            }
        }
    }

    public sealed override void OnBuffRemoved() => Let(ref _attachedTo);

    protected sealed override void Despawned() => Let(ref _attachedTo);

    protected abstract void Attach(BuffReceiver bearer);

    protected abstract void Detach(BuffReceiver bearer);

    /// <summary>
    /// Clearing the field through the reference makes a later call do nothing, so OnBuffRemoved
    /// followed by Despawned detaches only once.
    /// </summary>
    private void Let(ref BuffReceiver? bearer)
    {
        if (bearer is not null)
        {
            Detach(bearer);
            bearer = null;
        }
    }
}
