using Engine.Net;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Outlines what the crew needs now, until somebody has used it.</summary>
public sealed partial class ObjectiveOutline : ObjectiveSwitch, IInteractionFinishedHandler, IOutlineSource
{
    [Networked]
    public new partial bool Enabled { get; private set; }

    OutlineFacts IOutlineSource.OutlineFacts => Enabled ? OutlineFacts.ObjectiveEnabled : OutlineFacts.None;

    public void OnInteractionFinish(Interactor? interactor) => Enabled = false;

    protected override void Switch(bool isOn) => Enabled = isOn;
}
