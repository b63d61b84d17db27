using Engine.Animation;
using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The root of a rig: the pooled model that stands for a character in one view.</summary>
public sealed partial class CharacterRenderer : Component
{
    [Serialized]
    internal AnimationMixer _animPlayer = null!;

    [Serialized]
    internal VirtualCamera? _camera;

    [Serialized]
    internal Outline? _outlinable;

    /// <summary>The three pivots are children of the same object.</summary>
    [Serialized]
    internal Transform? _aimPivot;

    /// <inheritdoc cref="_aimPivot"/>
    [Serialized]
    internal Transform? _cameraPivot;

    /// <inheritdoc cref="_aimPivot"/>
    [Serialized]
    internal Transform? _handsPivot;

    [Serialized]
    internal Transform? _firearmParent;

    /// <summary>The right one first.</summary>
    [Serialized]
    internal Transform[] _hands = [];

    [Serialized]
    internal FallingEye? _fallingEye;

    [Serialized]
    internal IRenderFootsteps? _footsteps;

    [Serialized]
    internal FootPlacement? _feet;

    private OutlineRoot? _outlineRoot;

    public AnimationMixer AnimPlayer => _animPlayer;

    /// <summary>Only a first-person rig has one.</summary>
    public VirtualCamera? Camera => _camera;
    public Transform? AimPivot => _aimPivot;
    public Transform? CameraPivot => _cameraPivot;
    public Transform? HandsPivot => _handsPivot;
    public Transform? FirearmParent => _firearmParent;
    public IReadOnlyList<Transform> Hands => _hands;

    /// <summary>Where it begins. Only the crew's is known.</summary>
    public Transform? Head => _maskAnchor?.Transform;
    public FallingEye? FallingEye => _fallingEye;
    public IRenderFootsteps? Footsteps => _footsteps;

    /// <summary>Only a third-person rig has legs.</summary>
    public FootPlacement? Feet => _feet;

    /// <summary>False for a body that no camera sees or that physics moves: posing it would be wasted.</summary>
    public bool IsVisibleAndAnimating =>
        !RagdollIsActive && (_bodyRenderers is [] || Array.Exists(_bodyRenderers, static body => body.IsVisible));

    /// <summary>Leaves it out of the player's view. Others in the match, and cameras in the house, see it all the same.</summary>
    public bool IsInTheWay
    {
        get;
        set
        {
            if (field != value && _outlinable is not null)
            {
                field = value;
                _outlinable.Targets.ForEach(part => part.OrNull()?.SceneObject.Layer = value ? GameLayers.InTheWay : 0);
            }
        }
    }

    public void Init(Transform parent)
    {
        Transform.SetParentWithLocalIdentity(parent);
        InitializeOutline();
    }

    /// <summary>Draws the outline around all that the rig now wears and holds.</summary>
    public void CollectOutlineTargets()
    {
        if (_outlinable is not null)
        {
            _outlinable.Targets.Clear();
            _outlinable.Targets.AddRange(
                SceneObject
                    .GetAllInChildren<Renderer>(includeInactive: true)
                    .Where(part => part is MeshRenderer or SkinnedMeshRenderer)
            );

            // The root has to tell the new parts whether they are drawn behind walls.
            _outlineRoot?.AddOutline(_outlinable);
        }
    }

    protected override void OnEnable()
    {
        _camera?.Enabled = false;
        EnableLootBag(false);

        // A rig also comes back along with a pooled character, and is not installed anew then.
        InitializeOutline();
    }

    protected override void OnDisable()
    {
        TerminateOutline();
        DisableRagdoll();
        IsInTheWay = false;
        _camera?.Enabled = false;
    }

    private void InitializeOutline()
    {
        if (_outlinable is not null)
        {
            _outlineRoot = SceneObject.GetInParents<OutlineRoot>();
            _outlineRoot?.AddOutline(_outlinable);
        }
    }

    private void TerminateOutline()
    {
        if (_outlinable is not null)
        {
            _outlineRoot?.RemoveOutline(_outlinable);
            (_outlineRoot, _outlinable.Enabled) = (null, false);
        }
    }
}
