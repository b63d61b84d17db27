using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Reddens the edge of the screen by the health that was lost lately.</summary>
public sealed class DamageBleedEffect : Component
{
    [AutoGet]
    internal Image _bleedEffectImage = null!;

    [Serialized]
    internal int _healthLostForMinBleedEffect;

    [Serialized]
    internal int _healthLostForMaxBleedEffect = 150;

    /// <summary>Seconds that the effect takes from nothing to its full strength.</summary>
    [Serialized]
    internal float _bleedEffectFractionBufferSpeed = 0.5f;

    public void Render(in DamageReceiver.SimulationOutput output, in CharacterStateMachine.Output state)
    {
        var target = Scalars.InverseLerp(
            _healthLostForMinBleedEffect,
            _healthLostForMaxBleedEffect,
            output.RecentlyReceivedHealthDamageAmount
        );
        _bleedEffectImage.Alpha = state.CurrentState is CharacterState.BleedingOut or CharacterState.Dead
            ? 0
            : Scalars.MoveTowards(
                _bleedEffectImage.Alpha,
                Scalars.Clamp01(target),
                Clock.DeltaTime / _bleedEffectFractionBufferSpeed
            );
    }
}
