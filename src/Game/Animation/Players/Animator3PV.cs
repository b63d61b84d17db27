/*
 * Drives a third-person rig whose moving, turning and firing are blends of a standing and a
 * crouching blend. Crouch sets the outer state of all three, while movement and turn set the inner
 * pair of their own. The base class's Initialize has BuildBlends fill the fields from the slot's
 * asset, makes the named tables from them, and lets PrepareLayers finish. The setters act on the
 * fields of the latest build and pass over those that are null.
 */
using Engine.Animation;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The animations of a third-person body, of its hitboxes, or of the firearm that it holds.</summary>
public sealed class Animator3PV : FirearmAnimator<Firearm3PVAsset>
{
    private BlendState? _move;
    private BlendState? _turn;
    private BlendState? _sprint;
    private BlendState? _verticalAim;
    private BlendState? _fire;
    private BlendState? _aimDownSights;
    private BlendState? _verticalAimDownSights;

    public Animator3PV(IAnimationAsset asset)
        : this([asset, asset]) { }

    /// <summary>Takes one asset for each firearm slot.</summary>
    public Animator3PV(IReadOnlyList<IAnimationAsset> assets)
        : base(assets) { }

    /// <summary>
    /// TraversingLink has no clip but needs its key, because AnimationPlayer.ReplaceAnimation
    /// ignores keys that are absent. Idle begins as the first variation, or as null if the asset
    /// has none.
    /// </summary>
    public override Dictionary<string, Motion?> CreateAnimationSet() =>
        new(base.CreateAnimationSet())
        {
            ["ProneEnter"] = Asset.ProneEnter,
            ["Prone"] = Asset.Prone,
            ["ProneExit"] = Asset.ProneExit,
            ["Tied"] = Asset.Tied,
            ["TiedEnter"] = Asset.TiedEnter,
            ["TiedExit"] = Asset.TiedExit,
            ["TiedEnterFromProne"] = Asset.TiedEnterFromProne,
            ["MenuPose"] = Asset.MenuPose,
            ["Alerting"] = Asset.Alerting,
            ["Idle"] = Asset.PotentialIdles.FirstOrDefault(),
            ["TraversingLink"] = null,
        };

    /// <summary>
    /// AnimationPlayer.FindState looks among the clips first and comes to these only if it finds
    /// none, so a clip put under one of these names hides the blend.
    /// </summary>
    public override Dictionary<string, BlendState?> CreateAnimationMixerSet() =>
        new()
        {
            ["Ready"] = _move,
            ["Sprinting"] = _sprint,
            ["Firing"] = _fire,
            ["Turning"] = _turn,
            ["AimDownSights"] = _aimDownSights,
            ["VerticalAim"] = _verticalAim,
            ["VerticalADS"] = _verticalAimDownSights,
        };

    public override void SetMovementParameter(Vector2 movement)
    {
        // With a movement of (0, 1) the standing and the crouching blend both get (0, 1), so a
        // change of stance halfway keeps the direction.
        SetInBothStances(_move, movement);
        _sprint?.Parameter = movement;
        _aimDownSights?.Parameter = movement;
    }

    /// <summary>
    /// The two stances lie on a line from 0 to 1, so only x counts: (0, 0) stands and (1, 0)
    /// crouches.
    /// </summary>
    public override void SetCrouchParameter(float crouch)
    {
        _move?.Parameter = new Vector2(crouch, 0);
        _turn?.Parameter = new Vector2(crouch, 0);
        _fire?.Parameter = new Vector2(crouch, 0);
    }

    public override void SetTurnParameter(float turn) => SetInBothStances(_turn, new Vector2(turn, 0));

    /// <summary>
    /// The value is the sine of half the pitch, so a pitch of 60 degrees gives both blends (0.5,
    /// 0).
    /// </summary>
    public override void SetAimParameter(float aim)
    {
        _verticalAim?.Parameter = new Vector2(aim, 0);
        _verticalAimDownSights?.Parameter = new Vector2(aim, 0);
    }

    private static void SetInBothStances(BlendState? stances, Vector2 parameter)
    {
        // The children are the two blends that GetOrCreateStances nested, hence the cast. A blend
        // made directly of clips must not be passed here.
        foreach (var stance in stances is null ? [] : stances.Children)
        {
            ((BlendState)stance).Parameter = parameter;
        }
    }

    /// <summary>
    /// The mixer finds a blend by its array of clips, for a pair by the standing one, so building
    /// again for the same asset takes up the states that exist.
    /// </summary>
    private protected override void BuildBlends(AnimationMixer mixer)
    {
        var shapes = Asset.BlendData;
        _move = mixer.GetOrCreateStances(
            (shapes.StandingMoveTree, Asset.StandingMoveAnimations),
            (shapes.StandardMoveTree, Asset.CrouchMoveAnimations)
        );
        _turn = mixer.GetOrCreateStances(
            (shapes.TurningTree, Asset.TurningStandingAnimations),
            (shapes.TurningTree, Asset.TurningCrouchingAnimations)
        );
        _sprint = mixer.GetOrCreateOverrideState(shapes.SprintMoveTree, Asset.SprintingAnimations);
        _verticalAim = mixer.GetOrCreateOverrideState(shapes.VerticalAimTree, Asset.VerticalAimAnimations);
        // The fields may still hold the blends of the other slot's asset, so they are set to null;
        // otherwise the setters and the tables would go on using those.
        if (Asset.MinimalSetup)
        {
            (_fire, _aimDownSights, _verticalAimDownSights) = (null, null, null);
            return;
        }

        _fire = mixer.GetOrCreateStances(
            (shapes.StandardMoveTree, Asset.FiringStandingAnimations),
            (shapes.StandardMoveTree, Asset.FiringCrouchingAnimations)
        );
        _aimDownSights = mixer.GetOrCreateOverrideState(shapes.StandardMoveTree, Asset.AimDownSightAnimations);
        _verticalAimDownSights = mixer.GetOrCreateOverrideState(shapes.VerticalAimTree, Asset.VerticalADSAnimations);
    }

    private protected override void PrepareLayers(AnimationMixer mixer)
    {
        // A firearm is told from a body by its asset's name, with case counting. Its layers stay
        // as ResetLayers left them, without masks.
        var isFirearm = Asset.Name.Contains("Weapon", StringComparison.Ordinal);
        if (isFirearm)
        {
            return;
        }

        var masks = Asset.BlendData;

        void Prepare(Layer layer, BoneMask mask, bool isAdditive = false) =>
            (mixer.Layer((int)layer).Mask, mixer.Layer((int)layer).IsAdditive) = (mask, isAdditive);

        Prepare(Layer.AimDownSightsOverride, masks.UpperBodyMask);
        Prepare(Layer.ArmsOnly, masks.ArmsMask);
        Prepare(Layer.FireOverride, masks.UpperBodyMask, isAdditive: true);
        Prepare(Layer.JumpOverride, masks.LowerBodyMask);
        Prepare(Layer.AimAdditive, masks.UpperBodyMask, isAdditive: true);
        Prepare(Layer.LinkTraversalOverride, masks.FullBodyMask);
        // This relies on BuildBlends having run. A minimal asset has no such blend, and one that
        // does not fit the mixer's skeleton is not played.
        if (_verticalAimDownSights is not null && mixer.Fits(_verticalAimDownSights))
        {
            mixer.Layer((int)Layer.AimAdditive).Play(_verticalAimDownSights);
        }
    }
}
