using Engine.Audio;
using Engine.Content;
using Engine.Net;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Opens once, when triggered, and stays open. It is not solid while it moves.</summary>
public sealed partial class Door
    : NetworkBehaviour,
        ITriggerable,
        IVerifyInteractionCanStart,
        IVerifyInteractionVisibility
{
    private const float WidestFraction = 0.999f;
    private const float Tolerance = 0.001f;

    [Serialized]
    internal float _maxOpenFraction = WidestFraction;

    [Serialized]
    internal float _openAnimationSeconds = 1;

    [AutoGet]
    internal DoorAnimator _animator = null!;

    [Serialized]
    internal SceneObject? _doorColliderRoot;

    [Serialized]
    internal Hitbox? _doorHitbox;

    [Serialized]
    internal AudioSource? _audioSource;

    /// <summary>Solid for the crew alone while the door swings. It grows, and so leads them out of the leaf's way.</summary>
    [Serialized]
    internal Collider? _clearance;

    /// <summary>Where the open door stands.</summary>
    [Serialized]
    internal VoidClearer _voidClearer = null!;

    /// <summary>Waits for whoever stands in a leaf, instead of moving him.</summary>
    [Serialized]
    internal bool _enableCollidersAfterVoidNaturallyClears;

    [Serialized]
    internal string _interactionPermittedOpenDoorText = "INTERACT_DOOR_BUTTON";

    [Serialized]
    internal string _interactionInProgressOpenDoorText = "INTERACT_DOOR";

    private readonly List<Collider> _found = [];
    private List<Collider> _collidersToDisable = [];
    private bool _doorAnimationComplete;

    /// <summary>When the door was opened, in simulation time; 0 while it is shut.</summary>
    [Networked(nameof(OnDoorOpenTimeChanged))]
    public partial float DoorOpenTime { get; private set; }

    public bool DoorOpening => !DoorOpen && DoorOpenTime > 0;

    /// <summary>Whether the door is open, at rest and solid again.</summary>
    public bool DoorOpen { get; private set; }

    /// <summary>One can walk through, though it may not be solid yet, since somebody stands where its leaves belong.</summary>
    public bool IsWideOpen => DoorOpen || _doorAnimationComplete;

    public string InteractionInProgressText => _interactionInProgressOpenDoorText;

    private float RenderTime => HasStateAuthority ? Runner.SimulationRenderTime : Runner.InterpolationRenderTime;

    public void Trigger()
    {
        if (HasStateAuthority && DoorOpenTime == 0)
        {
            DoorOpenTime = Math.Max(Runner.SimulationTime, Tolerance);
        }
    }

    public bool VerifyInteractionVisible(Interactor interactor) => this.HasValidObject() && DoorOpenTime <= 0;

    public bool VerifyInteractionCanStart(Interactor interactor, out string textToDisplay)
    {
        textToDisplay = _interactionPermittedOpenDoorText;
        return true;
    }

    protected override void Awake()
    {
        _maxOpenFraction = _maxOpenFraction >= 1 ? WidestFraction : _maxOpenFraction;
        _collidersToDisable = _doorColliderRoot?.GetAllInChildren<Collider>() ?? [];
    }

    protected override void Tick()
    {
        if (HasStateAuthority && DoorOpening)
        {
            Swing();
            Settle();
        }
    }

    protected override void Render()
    {
        if (!DoorOpening)
        {
            PauseRendering();
            return;
        }

        Swing();
        if (!HasStateAuthority)
        {
            Settle();
        }
    }

    private void Swing()
    {
        if (!_doorAnimationComplete)
        {
            var fraction = _maxOpenFraction * Math.Clamp((RenderTime - DoorOpenTime) / _openAnimationSeconds, 0, 1);
            _animator.Show(fraction);
            _doorAnimationComplete = _maxOpenFraction - fraction < Tolerance;
            _clearance?.Enabled = !_doorAnimationComplete;
        }
    }

    /// <summary>Each leaf is solid as soon as nobody is in it; nobody has to leave the whole way that it swung.</summary>
    private void Settle()
    {
        if (!_doorAnimationComplete)
        {
            return;
        }

        if (!_enableCollidersAfterVoidNaturallyClears)
        {
            _voidClearer.ClearPredefinedVoid();
        }

        DoorOpen = true;
        foreach (var leaf in _collidersToDisable)
        {
            leaf.Enabled = leaf.Enabled || !_enableCollidersAfterVoidNaturallyClears || !IsSomebodyIn(leaf);
            DoorOpen &= leaf.Enabled;
        }
    }

    /// <summary>The dead, who may lie there until the end, do not count.</summary>
    private bool IsSomebodyIn(Collider leaf)
    {
        Application.Physics.Overlap(leaf.Shape, LayerMaskCache.CharacterLayerMask, _found);
        return _found.Exists(static body => body.SceneObject.GetInParents<HitPoints>() is not { IsAlive: false });
    }

    private void OnDoorOpenTimeChanged()
    {
        ResumeRendering();
        _doorHitbox?.SetActiveInRoot(false);
        _collidersToDisable.ForEach(static collider => collider.Enabled = false);

        // Who joins late does not hear every door that was ever opened.
        if (RenderTime < DoorOpenTime + _openAnimationSeconds)
        {
            _audioSource?.Play();
        }
    }
}
