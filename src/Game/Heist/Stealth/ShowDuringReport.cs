using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>
/// Shows something in place of all cards for as long as anybody in the house calls for help and can still be stopped.
/// </summary>
public sealed class ShowDuringReport : SimulationBehaviour
{
    [Serialized]
    internal SceneObject _shown = null!;

    [Inject]
    private InterstitialQueue _cards = null!;

    private readonly List<HeistAlertnessIndicator> _witnesses = [];
    private Throttler _throttler = new(0.2f);

    protected override void Awake() => _shown.IsActive = false;

    protected override void Tick()
    {
        if (_throttler.TryTick(Runner.DeltaTime))
        {
            _witnesses.Clear();
            _shown.IsActive = _cards.IsInterrupted = Runner
                .GetAllBehaviours(_witnesses)
                .Exists(static witness => witness is { AlertingOthers: true });
        }
    }
}
