using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Whites the screen out after a flash. One that ends earlier does not shorten the one under way.</summary>
public sealed class FlashEffect : Component
{
    [AutoGet]
    internal Image _flashEffectImage = null!;

    /// <summary>Opacity over the flash's duration, both from 0 to 1.</summary>
    [Serialized]
    internal Curve _flashFadeCurve = new();

    [Inject]
    private NetworkRunner _runner = null!;

    private float _flashTime;
    private float _flashDuration;

    public void Render(in StunEffect.SimulationOutput output)
    {
        if (output.FlashTime + output.FlashDuration > _flashTime + _flashDuration)
        {
            (_flashTime, _flashDuration) = (output.FlashTime, output.FlashDuration);
        }

        var since = _runner.SimulationRenderTime - _flashTime;
        _flashEffectImage.Alpha =
            since < _flashDuration ? Math.Min(1, _flashFadeCurve.Evaluate(since / _flashDuration)) : 0;
    }
}
