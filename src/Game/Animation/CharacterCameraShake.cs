/*
 * Borrows the noise of the camera that currently shows the character and fades it out over the
 * shake's duration. ShakeCamera stores strength and times, Update sets the falling amplitude each
 * frame, and Calm silences the noise and drops the reference at the end, on disabling or before a
 * new shake.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Shakes a character's view when a bullet or a blast hits him. A new shake replaces the one before.</summary>
public sealed class CharacterCameraShake : Component, IBulletImpactShake
{
    [AutoGet]
    internal CharacterRenderRoot _characterRenderRoot = null!;

    [Serialized]
    internal float _bulletImpactShakeAmplitude = 1.5f;

    [Serialized]
    internal float _bulletImpactShakeFrequency = 3;

    [Serialized]
    internal float _bulletImpactShakeDuration = 0.2f;

    [Serialized]
    internal float _explosionAmplitudeGain = 0.5f;

    [Serialized]
    internal float _explosionFrequencyGain = 20;

    [Serialized]
    internal float _explosionDuration = 1;

    private CameraNoise? _noise;
    private float _amplitudeGain;
    private float _startTime;
    private float _endTime;

    public void BulletImpactShake() =>
        ShakeCamera(_bulletImpactShakeAmplitude, _bulletImpactShakeFrequency, _bulletImpactShakeDuration);

    public void ExplosionShake() => ShakeCamera(_explosionAmplitudeGain, _explosionFrequencyGain, _explosionDuration);

    public void ShakeCamera(float amplitudeGain, float frequencyGain, float duration)
    {
        // Without a camera the request is dropped, and a shake already running goes on.
        if (_characterRenderRoot.CurrentCharacterRenderer?.Camera?.Noise is not { } noise)
        {
            return;
        }

        // Comes before the new noise is stored, as the old one may belong to another camera and
        // would keep shaking.
        Calm();
        (_noise, noise.FrequencyGain) = (noise, frequencyGain);
        (_amplitudeGain, _startTime, _endTime) = (amplitudeGain, Clock.Time, Clock.Time + duration);
    }

    protected override void Update()
    {
        // Checked first, so a duration of 0 never reaches the interpolation below.
        if (Clock.Time >= _endTime)
        {
            Calm();
            return;
        }

        // The bounds are reversed to count down: amplitude 1.5 over 0.2 seconds is 1.125 after
        // 0.05.
        _noise?.AmplitudeGain = _amplitudeGain * Scalars.InverseLerp(_endTime, _startTime, Clock.Time);
    }

    protected override void OnDisable() => Calm();

    /// <summary>Lets go of the camera, which belongs to a pooled rig and may be somebody else's next.</summary>
    private void Calm()
    {
        _noise?.AmplitudeGain = 0;
        _noise = null;
    }
}
