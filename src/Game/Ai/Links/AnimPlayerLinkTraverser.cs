using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Carries a character over animated links: it waits until the link is free, steps up to its start, and then goes where
/// the link's curves lead while everybody sees the link's clip.
/// </summary>
public sealed class AnimPlayerLinkTraverser
    : SimulationBehaviour,
        IOffMeshLinkTraverser,
        IOverrideStateTransition,
        IProcessEarlyFixedInput
{
    public const float TimeToPrepareTraversal = 1;

    private const float StepUpSpeed = 0.1f;
    private const float TurnPerTick = 12;

    [Serialized]
    internal NodeLinkTags _nodeLinkTag = NodeLinkTags.AnimationLink;

    [AutoGet]
    internal CharacterRenderRoot? _characterRenderRoot;

    [AutoGet]
    internal HitboxUpdater _hitboxUpdater = null!;

    [AutoGet]
    internal CharacterController _kcc = null!;

    [AutoGet]
    internal LinkTraverserKCCProcessor _linkTraverserKCCProcessor = null!;

    [AutoGet]
    internal CharacterStateMachine _characterStateMachine = null!;

    private AnimPlayerLink? _link;
    private AnimationClip? _linkClip;
    private Throttler _throttler = new(TimeToPrepareTraversal);
    private Vector3 _startPosition;
    private float _startTime;
    private bool _isReserved;
    private bool _isCarried;
    private bool _completedTraversal;

    public int LinkTag => (int)_nodeLinkTag;

    public bool IsTraversing => _link is not null;

    /// <summary>While another is on the link he waits, and may defend himself.</summary>
    public bool NeedsNoInput => _isReserved;

    public bool IsWaiting => IsTraversing && !_isReserved;

    public bool CanTraverse(NavigationLink link) => link is AnimPlayerLink && link.Tag == LinkTag;

    public void StartTraversal(NavigationLink link)
    {
        _link = (AnimPlayerLink)link;
        _isReserved = _link.TryReserve();
    }

    /// <summary>For a player, who stands before it already.</summary>
    public void SetOut(AnimPlayerLink link)
    {
        if (IsTraversing)
        {
            return;
        }

        StartTraversal(link);
        if (_isReserved)
        {
            SetOff(link);
        }
        else
        {
            StopTraversal();
        }
    }

    /// <summary>The ticks do the work.</summary>
    public void UpdateTraversal(float deltaTime) { }

    public void StopTraversal()
    {
        if (_link is null)
        {
            return;
        }

        if (_isReserved)
        {
            _link.Free();
        }

        if (_isCarried)
        {
            Carry(false);
            _kcc.ZeroVelocity();
            _completedTraversal = true;
        }

        (_link, _isReserved) = (null, false);
        _throttler.Reset();
    }

    /// <summary>On every peer, for all show the same.</summary>
    public void SetLinkClip(AnimationClip clip)
    {
        if (clip != _linkClip)
        {
            _linkClip = clip;
            SetAnimation(_hitboxUpdater.HitboxesCharacterAnimationRenderer, clip);
            SetAnimation(_characterRenderRoot?.GetCharacterAnimationRenderer(ViewContext.ThirdPersonView), clip);
        }
    }

    public bool TryGetOverrideStateTransition(out CharacterState state)
    {
        state = _isCarried ? CharacterState.TraversingLink : CharacterState.Ready;
        var isDecided = _isCarried || _completedTraversal;
        _completedTraversal = false;
        return isDecided;
    }

    public void ProcessEarlyFixedInput()
    {
        if (_link is null || (!_isReserved && !(_isReserved = _link.TryReserve())))
        {
            return;
        }

        if (_characterStateMachine.CurrentState is CharacterState.Dying or CharacterState.Dead)
        {
            StopTraversal();
        }
        else if (_isCarried)
        {
            FollowCurves(_link);
        }
        else
        {
            StepUpTo(_link);
        }
    }

    protected override void Despawned() => StopTraversal();

    protected override void OnDisable() => _linkClip = null;

    private static void SetAnimation(CharacterAnimationRenderer? renderer, AnimationClip clip)
    {
        renderer?.ReplaceAnimation(CharacterAnimationRenderer.LinkTransversalStateId, clip);
        renderer?.SetTraversalState(true);
    }

    private void StepUpTo(AnimPlayerLink link)
    {
        if (_throttler.TryTick(Runner.DeltaTime))
        {
            SetOff(link);
            return;
        }

        var way = (link.StartPosition - _kcc.FixedData.Position).Flat;
        _kcc.SetInputDirection(way.Length() < 0.01f ? Vector3.Zero : way.Normalized * StepUpSpeed);
        var turn = Scalars.DeltaAngle(_kcc.FixedData.LookYaw, link.Transform.Rotation.EulerAngles.Y);
        _kcc.SetLookRotation(0, _kcc.FixedData.LookYaw + Math.Clamp(turn, -TurnPerTick, TurnPerTick));
    }

    private void SetOff(AnimPlayerLink link)
    {
        _kcc.SetInputDirection(Vector3.Zero);
        SetLinkClip(link.AnimationData);
        (_startPosition, _startTime) = (_kcc.FixedData.Position, Runner.SimulationTime);
        Carry(true);
    }

    /// <summary>Wherever he has stood, he ends where the link does.</summary>
    private void FollowCurves(AnimPlayerLink link)
    {
        var time = Runner.SimulationTime - _startTime;
        var start = Vector3.Lerp(_startPosition, link.StartPosition, Math.Min(1, time / link.AnimationData.Length));
        _kcc.SetPosition(start + link.GetAnimationPositionDelta(time));
        if (time >= link.AnimationData.Length)
        {
            StopTraversal();
        }
    }

    /// <summary>Takes him out of the controller's hands, or gives him back.</summary>
    private void Carry(bool isCarried)
    {
        _isCarried = isCarried;
        _kcc.SetColliderEnabled(!isCarried);
        if (isCarried)
        {
            _linkTraverserKCCProcessor.EnableProcessor();
        }
        else
        {
            _linkTraverserKCCProcessor.DisableProcessor();
        }
    }
}
