/*
 * Finishing an interaction arms it and notes the time; the authority's tick then fires the trigger
 * after the delay, disarms, and resets the trigger for the next use. The armed flag is networked,
 * so its change can switch on an object on every peer.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Fires a trigger some time after each completed interaction.</summary>
public sealed partial class TriggerOnInteraction : NetworkBehaviour, IInteractionFinishedHandler
{
    [Serialized]
    internal SceneObject? _enableOnInteraction;

    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    [Serialized]
    internal float _triggerDelay;

    /// <summary>
    /// A further completion while armed overwrites this and so restarts the delay.
    /// </summary>
    private float _interactTime;

    [Networked(nameof(OnArmedChanged))]
    public partial bool Armed { get; private set; }

    public void OnInteractionFinish(Interactor? interactor) => (_interactTime, Armed) = (Runner.SimulationTime, true);

    protected override void Tick()
    {
        // Never in the tick that armed it: nobody would see a change.
        var now = Runner.SimulationTime;
        if (
            HasStateAuthority
            && Armed
            && !_triggerBehaviour.Triggered
            && now > _interactTime
            && now >= _interactTime + _triggerDelay
        )
        {
            _triggerBehaviour.Trigger();
            Armed = false;
            // Clears the way for the next firing, which the check on Triggered would otherwise
            // hold back.
            _triggerBehaviour.ResetTrigger();
        }
    }

    /// <summary>
    /// Disarming calls this too, and the object stays on.
    /// </summary>
    private void OnArmedChanged() => _enableOnInteraction?.IsActive = true;
}
