using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Shows something in place of all cards for as long as anybody in the house, or a camera, calls for help and can still be
/// stopped.
/// </summary>
public sealed class ShowDuringReport : SimulationBehaviour
{
    [Serialized]
    internal SceneObject _shown = null!;

    /// <summary>While it is only cameras.</summary>
    [Serialized]
    internal SceneObject _shownOfCameras = null!;

    [Inject]
    private InterstitialQueue _cards = null!;

    private readonly List<HeistAlertnessIndicator> _witnesses = [];
    private Throttler _throttler = new(0.2f);

    protected override void Awake() => _shown.IsActive = _shownOfCameras.IsActive = false;

    protected override void Tick()
    {
        if (_throttler.TryTick(Runner.DeltaTime))
        {
            _witnesses.Clear();
            Runner.GetAllBehaviours(_witnesses).RemoveAll(static witness => !witness.AlertingOthers);
            _cards.IsInterrupted = _witnesses is not [];
            _shown.IsActive = _witnesses.Exists(static witness => witness.IsCharacter);
            _shownOfCameras.IsActive = _cards.IsInterrupted && !_shown.IsActive;
        }
    }
}
