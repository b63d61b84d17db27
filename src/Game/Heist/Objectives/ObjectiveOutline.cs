using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Outlines what the crew needs now, until somebody has used it.</summary>
public sealed partial class ObjectiveOutline : ObjectiveSwitch, IInteractionFinishedHandler, IOutlineSource
{
    /// <summary>It outlines the object in this one's place, once it is found.</summary>
    [AutoGet]
    internal Findable? _findable;

    [Networked]
    public new partial bool Enabled { get; private set; }

    OutlineFacts IOutlineSource.OutlineFacts =>
        Enabled && _findable is null ? OutlineFacts.ObjectiveEnabled : OutlineFacts.None;

    public void OnInteractionFinish(Interactor? interactor) => Enabled = false;

    protected override void Switch(bool isOn) => Enabled = isOn;
}
