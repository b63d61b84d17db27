/*
 * Each enabling restarts a linear fade from the intensity the light had at Awake down to zero, and
 * Update then switches the light off.
 */
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Flares up whenever it is enabled, and is dark soon after.</summary>
public sealed class FadingLight : Component
{
    [Serialized]
    internal Light _light = null!;

    [Serialized]
    internal float _seconds = 0.3f;

    private float _intensity;
    private double _startTime;

    protected override void Awake() => _intensity = _light.Intensity;

    protected override void OnEnable() => (_startTime, _light.Enabled) = (Clock.ExactTime, true);

    protected override void Update()
    {
        // With 0.3 seconds, 0.15 after enabling leaves 1 - 0.5 = 0.5, half the intensity.
        var left = 1 - (float)(Clock.ExactTime - _startTime) / _seconds;
        _light.Intensity = _intensity * Math.Max(left, 0);
        _light.Enabled = left > 0;
    }
}
