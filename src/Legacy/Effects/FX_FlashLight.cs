using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Effects;

/// <summary>Fades its light from the moment at which it is enabled.</summary>
public sealed class FX_FlashLight : Component
{
    /// <summary>How much darker it gets in a second.</summary>
    [Serialized]
    internal float LightMult = 2;

    private Light? _light;
    private float intensityTemp;

    protected override void Awake()
    {
        _light = SceneObject.Get<Light>();
        intensityTemp = _light?.Intensity ?? 0;
    }

    protected override void OnEnable() => _light?.Intensity = intensityTemp;

    protected override void Update() => _light?.Intensity = Math.Max(0, _light.Intensity - LightMult * Clock.DeltaTime);
}
