using Engine.Animation;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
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

    public Vector3 ForwardDirectionForVolumeSensor => _forwardDirectionTransform.Forward;

    public void SetBeingOperated(bool beingOperated) => _perceiver?.SetBlinded(!beingOperated);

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
        _perceiver?.StopPerceiving();
        OnDeathRPC();
    }

    protected override void Start()
    {
        _animator.Enabled = false;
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

        _perceiver?.StartPerceiving();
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

    [Rpc(nameof(ShowDestroyed))]
    private partial void OnDeathRPC();

    private void ShowDestroyed()
    {
        _animator.Enabled = true;
        _animator.Play(CameraDeathState);
        _destroyedSound.Play3D(Transform.Position);
    }
}
