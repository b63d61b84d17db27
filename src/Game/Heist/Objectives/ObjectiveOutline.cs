using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Outlines what the crew needs now, until somebody has used it.</summary>
public sealed partial class ObjectiveOutline : ObjectiveSwitch, IInteractionFinishedHandler, IOutlineSource
{
    /// <summary>It outlines the object in this one's place, once it is found.</summary>
    [AutoGet]
    internal Findable? _findable;

    [AutoGet]
    internal UsableUntilAlarm? _quiet;

    /// <summary>Each count switches it on, or off, with its first value and with every later one.</summary>
    [Serialized]
    internal List<EventTrackerBehaviour> _activationEventTrackerBehaviours = [];

    /// <inheritdoc cref="_activationEventTrackerBehaviours"/>
    [Serialized]
    internal List<EventTrackerBehaviour> _deactivationEventTrackerBehaviours = [];

    [Networked]
    public new partial bool Enabled { get; private set; }

    OutlineFacts IOutlineSource.OutlineFacts =>
        Enabled && _findable is null && _quiet?.IsOffered != false ? OutlineFacts.ObjectiveEnabled : OutlineFacts.None;

    public void OnInteractionFinish(Interactor? interactor) => Enabled = false;

    protected override void Switch(bool isOn) => Enabled = isOn;

    protected override void Spawned()
    {
        base.Spawned();
        if (HasStateAuthority)
        {
            Follow(_activationEventTrackerBehaviours, isOn: true);
            Follow(_deactivationEventTrackerBehaviours, isOn: false);
        }
    }

    private void Follow(List<EventTrackerBehaviour> counts, bool isOn) =>
        counts.ForEach(count => Bindings.Add(count.CurrentEventsObservable.Subscribe(_ => Switch(isOn))));
}
