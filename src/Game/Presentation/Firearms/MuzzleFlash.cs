using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>On a muzzle: the flame of a shot, what flies out with it, and a blink of light.</summary>
public sealed class MuzzleFlash : Component
{
    /// <summary>Degrees about the barrel, to either side. More would throw flames into the sights.</summary>
    private const float LargestTurn = 10;

    /// <summary>A local one, so that the flame keeps to a muzzle that moves.</summary>
    [Serialized]
    internal ParticleSystem _particleSystem = null!;

    /// <summary>Sparks and smoke; each emits its burst.</summary>
    [Serialized]
    internal ParticleSystem[] _trimmings = [];

    [Serialized]
    internal Light? _light;

    [Serialized]
    internal float _blinkSeconds = 0.04f;

    private double _darkFrom;

    public void EmitMuzzleFlash()
    {
        _particleSystem.Emit(
            Vector3.Zero,
            Vector3.Zero,
            new Vector3(0, 0, Application.Rendering.Random.Range(-LargestTurn, LargestTurn))
        );

        // This frame's time is yet to be taken off it, and a slow frame would end it unseen.
        _particleSystem.Particles[^1].RemainingLifetime += Clock.DeltaTime;
        foreach (var trimming in _trimmings)
        {
            trimming.Emit(trimming.Settings.Burst);
        }

        _darkFrom = Clock.ExactTime + _blinkSeconds;
    }

    protected override void LateUpdate() => _light?.Enabled = Clock.ExactTime < _darkFrom;
}
