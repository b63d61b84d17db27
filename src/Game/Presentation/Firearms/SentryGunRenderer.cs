using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Raises a sentry gun's head, turns it to where it aims, and shows its shots and its end.</summary>
public sealed class SentryGunRenderer : SimulationBehaviour
{
    private const string DownSoundName = "SentryDown";
    private const float HangingPitch = 38;
    private const float SecondsToRise = 0.6f;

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

    /// <summary>Disabled for as long as it works.</summary>
    [Serialized]
    internal SentryGunDestructionFX _destruction = null!;

    /// <summary>The sentry's own, beside those of its firearm.</summary>
    [Serialized]
    internal SoundBankAsset _sounds = null!;

    [Inject(Optional = true)]
    private SoundManager? _soundManager;

    private float _droop;
    private bool _isUp;

    protected override void Start() => _firearm.SetSoundBank(_soundBank);

    protected override void Render()
    {
        if (Runner.Mode == GameMode.Server)
        {
            return;
        }

        var isUp = _hitPoints.IsAlive;
        if (_isUp && !isUp && _soundManager?.TryGetSoundPlayer(_sounds, DownSoundName, out var player) == true)
        {
            player.Play3D(Transform.Position);
        }

        (_isUp, _destruction.Enabled) = (isUp, !isUp);
        if (isUp)
        {
            Aim();
        }

        _firearm.Render(_firearmSimulator.GetSimulationOutput());
    }

    private void Aim()
    {
        var isBeingSetUp = _characterStateMachine.CurrentState == CharacterState.Reviving;
        _droop = Math.Clamp(_droop + (isBeingSetUp ? 1 : -1) * Clock.DeltaTime / SecondsToRise, 0, 1);
        _head.LocalRotation = Quaternion.Slerp(
            _characterStance.GetRenderOutput().HandsPivotLocalRotation,
            Quaternion.Euler(HangingPitch, 0),
            _droop
        );
    }
}
