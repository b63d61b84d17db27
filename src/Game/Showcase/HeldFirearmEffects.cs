using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Showcase;

/// <summary>What shows of a shot, on the muzzle of a firearm: flame, smoke, a blink of light, the spent case.</summary>
public sealed class HeldFirearmEffects : Component
{
    private const float BlinkSeconds = 0.05f;

    [Serialized]
    internal ParticleSystem[] _bursts = [];

    [Serialized]
    internal ParticleSystem _cases = null!;

    /// <summary>A silenced firearm has none.</summary>
    [Serialized]
    internal Light? _light;

    private double _darkFrom;

    public void Flash()
    {
        foreach (var burst in _bursts)
        {
            burst.Emit(burst.Settings.Burst);
        }

        _light?.Enabled = true;
        _darkFrom = Clock.ExactTime + BlinkSeconds;
    }

    public void Eject() => _cases.Emit(1);

    protected override void LateUpdate() => _light?.Enabled = Clock.ExactTime < _darkFrom;
}
