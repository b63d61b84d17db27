using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Plays for a while once somebody has switched it on, and then waits for the next who does.</summary>
public sealed partial class WirelessSet : NetworkBehaviour, IInteractionFinishedHandler
{
    [AutoGet]
    internal Interactable _interactable = null!;

    [Serialized]
    internal float _seconds = 25;

    /// <summary>There while it plays: its lit dial, and what guards hear.</summary>
    [Serialized]
    internal SceneObject _playing = null!;

    [AutoGet]
    internal MachineVoice _voice = null!;

    private float _endTime;

    [Networked(nameof(OnIsPlayingChanged))]
    public partial bool IsPlaying { get; private set; }

    public void OnInteractionFinish(Interactor? interactor)
    {
        _endTime = Runner.SimulationTime + _seconds;
        (IsPlaying, _interactable.Enabled) = (true, false);
    }

    protected override void Awake() => _playing.IsActive = false;

    protected override void Tick()
    {
        if (HasStateAuthority && IsPlaying && Runner.SimulationTime >= _endTime)
        {
            (IsPlaying, _interactable.Enabled) = (false, true);
        }
    }

    private void OnIsPlayingChanged()
    {
        _playing.IsActive = IsPlaying;
        if (IsPlaying)
        {
            _voice.Play("WirelessOn", thenLoop: "WirelessLoop");
        }
        else
        {
            _voice.Play("WirelessOff");
        }
    }
}
