using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

public interface ITriggerable
{
    /// <summary>Called on every peer when the trigger goes off.</summary>
    void Trigger();
}

/// <summary>Hands one trigger of the authority to its receivers on every peer, once until it is reset.</summary>
public sealed partial class TriggerBehaviour : NetworkBehaviour
{
    /// <summary>Left empty, it serves every receiver on and below its object.</summary>
    [Serialized]
    internal List<ITriggerable> _overrideTriggerables = [];

    private List<ITriggerable>? _triggerables;

    public bool Triggered { get; private set; }

    private List<ITriggerable> Triggerables =>
        _triggerables ??= _overrideTriggerables is []
            ? SceneObject.GetAllInChildren<ITriggerable>()
            : _overrideTriggerables;

    public void Trigger()
    {
        if (HasStateAuthority && !Triggered)
        {
            ServerTriggerRpc();
        }
    }

    public void ResetTrigger() => Triggered = false;

    protected override void Awake() => _ = Triggerables;

    protected override void Spawned() => ResetTrigger();

    [Rpc(nameof(Deliver))]
    private partial void ServerTriggerRpc();

    private void Deliver()
    {
        // First, so that a receiver which leads back here ends the circle.
        Triggered = true;
        Triggerables.ForEach(static receiver => receiver.Trigger());
    }
}
