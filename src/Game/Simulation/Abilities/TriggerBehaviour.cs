using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

public interface ITriggerable
{
    /// <summary>Called on every peer when the trigger goes off.</summary>
    void Trigger();
}

/// <summary>Something that stays as the trigger left it, so that it is also called for players who join later.</summary>
public interface ILastingTriggerable : ITriggerable;

/// <summary>Hands one trigger of the authority to its receivers on every peer, once until it is reset.</summary>
public sealed partial class TriggerBehaviour : NetworkBehaviour
{
    /// <summary>Left empty, it serves every receiver on and below its object.</summary>
    [Serialized]
    internal List<ITriggerable> _overrideTriggerables = [];

    private List<ITriggerable>? _triggerables;
    private bool _hasDelivered;

    public bool Triggered { get; private set; }

    /// <summary>Whether it has ever gone off.</summary>
    [Networked(nameof(CatchUp))]
    public partial bool HasGoneOff { get; private set; }

    private List<ITriggerable> Triggerables =>
        _triggerables ??= _overrideTriggerables is []
            ? SceneObject.GetAllInChildren<ITriggerable>()
            : _overrideTriggerables;

    public void Trigger()
    {
        if (HasStateAuthority && !Triggered)
        {
            HasGoneOff = true;
            ServerTriggerRpc();
        }
    }

    public void ResetTrigger() => Triggered = false;

    protected override void Awake() => _ = Triggerables;

    protected override void Spawned()
    {
        _hasDelivered = false;
        ResetTrigger();
    }

    [Rpc(nameof(Deliver))]
    private partial void ServerTriggerRpc();

    private void Deliver()
    {
        // First, so that a receiver which leads back here ends the circle.
        Triggered = _hasDelivered = true;
        Triggerables.ForEach(static receiver => receiver.Trigger());
    }

    private void CatchUp()
    {
        if (_hasDelivered)
        {
            return;
        }

        foreach (var receiver in Triggerables)
        {
            (receiver as ILastingTriggerable)?.Trigger();
        }
    }
}
