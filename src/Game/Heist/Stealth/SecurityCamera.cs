using Engine.Animation;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Watches until it is shot, or until nobody watches its pictures any more.</summary>
public sealed partial class SecurityCamera
    : NetworkBehaviour,
        IDeathCallback,
        ITriggerable,
        IProvideForwardDirectionForVolumeSensor
{
    private const string CameraDeathState = "DestroyedCamera_Start";

    /// <summary>After which its head hangs still.</summary>
    private const float FallSeconds = 1.4f;

    [AutoGet]
    internal HitPoints _hitPoints = null!;

    [AutoGet]
    internal Perceiver? _perceiver;

    [AutoGet(AutoGetStrategy.Children)]
    internal Animator _animator = null!;

    [Serialized]
    internal Transform _forwardDirectionTransform = null!;

    /// <summary>Shines while it sees.</summary>
    [Serialized]
    internal SceneObject? _activityIndicatorSceneObject;

    [Serialized]
    internal SoundBankAsset _destroyedSoundFX = null!;

    [Inject]
    private SoundManager _soundManager = null!;

    [Inject]
    private ILogger _logger = null!;

    private SoundManager.SoundPlayer _destroyedSound = null!;
    private SoundManager.SoundPlayer _blindedSound = null!;
    private bool _activeAndAlive;

    /// <summary>What is left of a camera. Peers exchange the numbers.</summary>
    public enum Sight
    {
        Watching = 0,
        Blind = 1,
        Destroyed = 2,
    }

    [Networked(nameof(FollowCondition))]
    public partial Sight Condition { get; private set; }

    public Vector3 ForwardDirectionForVolumeSensor => _forwardDirectionTransform.Forward;

    public void SetBeingOperated(bool beingOperated)
    {
        if (HasStateAuthority && Condition != Sight.Destroyed)
        {
            Condition = beingOperated ? Sight.Watching : Sight.Blind;
        }
    }

    public void Trigger()
    {
        if (_perceiver is { CanSee: true })
        {
            _blindedSound.Play3D(Transform.Position);
        }

        SetBeingOperated(false);
    }

    public void OnDeath()
    {
        Condition = Sight.Destroyed;
        OnDeathRPC();
    }

    // Before a latecomer is told what has become of it, while Start comes after that.
    protected override void Spawned()
    {
        _animator.Enabled = false;
        _perceiver?.SetBlinded(false);
        _perceiver?.StartPerceiving();
    }

    protected override void Start()
    {
        _destroyedSound = _soundManager.GetSoundPlayer(_destroyedSoundFX, "Destroyed");
        _blindedSound = _soundManager.GetSoundPlayer(_destroyedSoundFX, "CameraBlind");
        if (_perceiver is null)
        {
            _logger.LogWarning(
                "SecurityCamera: ({0} {1}) does not contain a perceiver component. AI cannot use perception system. ",
                SceneObject.Name,
                Object.Id
            );
        }
    }

    protected override void Tick()
    {
        if (_activeAndAlive && !_hitPoints.IsAlive && HasStateAuthority)
        {
            _hitPoints.UpdateTimeOfDeath();
        }

        _activeAndAlive = _hitPoints.IsAlive;
        _activityIndicatorSceneObject?.IsActive = _perceiver is { CanSee: true };
    }

    private void FollowCondition()
    {
        _perceiver?.SetBlinded(Condition == Sight.Blind);
        if (Condition == Sight.Destroyed)
        {
            _perceiver?.StopPerceiving();
            _animator.Enabled = true;
            var sinceDeath = Runner.SimulationTime - _hitPoints.TimeOfDeath;
            _animator.Play(CameraDeathState, Scalars.Clamp01(sinceDeath / FallSeconds));
        }
    }

    [Rpc(nameof(PlayDestroyed))]
    private partial void OnDeathRPC();

    private void PlayDestroyed() => _destroyedSound.Play3D(Transform.Position);
}
