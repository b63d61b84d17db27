using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Turns a sentry gun's head to where it aims, lets it hang when it is done for, and shows its shots.</summary>
public sealed class SentryGunRenderer : SimulationBehaviour
{
    private const float HangingPitch = 38;
    private const float SecondsToHang = 0.6f;

    [AutoGet]
    internal CharacterStance _characterStance = null!;

    [AutoGet]
    internal FirearmSimulator _firearmSimulator = null!;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    [Serialized]
    internal Transform _head = null!;

    [Serialized]
    internal FirearmRenderer _firearm = null!;

    [Serialized]
    internal SoundBankAsset _soundBank = null!;

    private float _droop;

    protected override void Start() => _firearm.SetSoundBank(_soundBank);

    protected override void Render()
    {
        if (Runner.Mode == GameMode.Server)
        {
            return;
        }

        var hangs = !_hitPoints.IsAlive || _characterStateMachine.CurrentState == CharacterState.Reviving;
        _droop = Math.Clamp(_droop + (hangs ? 1 : -1) * Clock.DeltaTime / SecondsToHang, 0, 1);
        _head.LocalRotation = Quaternion.Slerp(
            _characterStance.GetRenderOutput().HandsPivotLocalRotation,
            Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(HangingPitch)),
            _droop
        );
        _firearm.Render(_firearmSimulator.GetSimulationOutput());
    }
}
