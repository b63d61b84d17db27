using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Turns a sentry gun's head to where it aims, lets it hang when it is done for, and shows its shots.</summary>
public sealed class SentryGunRenderer : SimulationBehaviour
{
    private const string DownSoundName = "SentryDown";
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

        var hangs = !_hitPoints.IsAlive || _characterStateMachine.CurrentState == CharacterState.Reviving;
        if (_isUp && hangs && _soundManager?.TryGetSoundPlayer(_sounds, DownSoundName, out var player) == true)
        {
            player.Play3D(Transform.Position);
        }

        _isUp = !hangs;
        _droop = Math.Clamp(_droop + (hangs ? 1 : -1) * Clock.DeltaTime / SecondsToHang, 0, 1);
        _head.LocalRotation = Quaternion.Slerp(
            _characterStance.GetRenderOutput().HandsPivotLocalRotation,
            Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(HangingPitch)),
            _droop
        );
        _firearm.Render(_firearmSimulator.GetSimulationOutput());
    }
}
