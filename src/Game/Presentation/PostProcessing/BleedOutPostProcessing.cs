using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Drains the colour and darkens the rim while the character whom this peer looks through bleeds out.</summary>
public sealed class BleedOutPostProcessing : Component
{
    [Serialized]
    internal float _vignetteAmount = 0.2f;

    [Serialized]
    internal float _normalizedHealthForMinVignette = 1;

    [Serialized]
    internal float _normalizedHealthForMaxVignette;

    /// <summary>Seconds from none to all of it.</summary>
    [Serialized]
    internal float _vignetteFractionBufferSpeed = 0.5f;

    [Serialized]
    internal float _normalizedHealthForStandardSaturation = 1;

    [Serialized]
    internal float _normalizedHealthForZeroSaturation = 0.3f;

    /// <inheritdoc cref="_vignetteFractionBufferSpeed"/>
    [Serialized]
    internal float _saturationFractionBufferSpeed = 0.5f;

    [Inject]
    private CameraManager _cameraManager = null!;

    [Inject]
    private SimulationModel _simulationModel = null!;

    private float _vignetteFraction;
    private float _saturationFraction;

    protected override void Update()
    {
        if (
            _simulationModel.SpectatedPlayer.Value
            is not { CharacterStateMachine: { Object.IsValid: true } machine } character
        )
        {
            return;
        }

        if (machine.CurrentState == CharacterState.BleedingOut)
        {
            Drain(character.HitPointsModel?.NormalizedHealth.Value ?? 0);
        }
        else if (machine.CurrentState != CharacterState.Dead)
        {
            Restore();
        }
    }

    internal void Drain(float health)
    {
        _vignetteFraction = Scalars.MoveTowards(
            _vignetteFraction,
            Scalars.InverseLerp(_normalizedHealthForMinVignette, _normalizedHealthForMaxVignette, health),
            Clock.DeltaTime / _vignetteFractionBufferSpeed
        );
        _saturationFraction = Scalars.MoveTowards(
            _saturationFraction,
            Scalars.InverseLerp(_normalizedHealthForStandardSaturation, _normalizedHealthForZeroSaturation, health),
            Clock.DeltaTime / _saturationFractionBufferSpeed
        );
        var live = _cameraManager.CameraPostProcess;
        (live.vignetteAmount, live.vignetteSoftness, live.saturation) = (
            _vignetteAmount,
            _vignetteFraction,
            1 - _saturationFraction
        );
    }

    /// <summary>Goes back to the level's own values, which may well have a vignette.</summary>
    private void Restore()
    {
        var (live, usual) = (_cameraManager.CameraPostProcess, _cameraManager.CachedPostProcess);
        (live.vignetteAmount, live.vignetteSoftness, live.saturation) = (
            usual.vignetteAmount,
            usual.vignetteSoftness,
            usual.saturation
        );
        (_vignetteFraction, _saturationFraction) = (0, 0);
    }
}
