/*
 * Keeps the blends for moving, aiming and turning of a first-person rig and offers them by name
 * beside its single clips. The base class's Initialize selects the slot's asset and calls
 * BuildBlends before the tables are made, because CreateAnimationMixerSet only copies out what the
 * fields hold. The setters then write to the blends of the latest build, and do nothing before the
 * first.
 */
using Engine.Animation;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The animations of a first-person rig.</summary>
public sealed class Animator1PV : FirearmAnimator<Firearm1PVAsset>
{
    private BlendState? _move;
    private BlendState? _aimDownSights;
    private BlendState? _turn;

    /// <summary>
    /// Both slots get the same asset, yet each has tables of its own, so a clip replaced in one
    /// slot stays in the other.
    /// </summary>
    public Animator1PV(IAnimationAsset asset)
        : this([asset, asset]) { }

    /// <summary>Takes one asset for each firearm slot.</summary>
    public Animator1PV(IReadOnlyList<IAnimationAsset> assets)
        : base(assets) { }

    /// <summary>
    /// Sprinting and Firing are plain clips here, where the third-person rig has blends under those
    /// names.
    /// </summary>
    public override Dictionary<string, Motion?> CreateAnimationSet() =>
        new(base.CreateAnimationSet()) { ["Sprinting"] = Asset.Sprinting, ["Firing"] = Asset.Firing };

    public override Dictionary<string, BlendState?> CreateAnimationMixerSet() =>
        new()
        {
            ["Ready"] = _move,
            ["Turning"] = _turn,
            ["AimDownSights"] = _aimDownSights,
        };

    public override void SetMovementParameter(Vector2 movement)
    {
        _move?.Parameter = movement;
        _aimDownSights?.Parameter = movement;
    }

    public override void SetTurnParameter(float turn) => _turn?.Parameter = new Vector2(turn, 0);

    /// <summary>The arms turn with the camera, so no clip has to.</summary>
    public override void SetAimParameter(float aim) { }

    /// <summary>The arms sink with the camera, so no clip has to.</summary>
    public override void SetCrouchParameter(float crouch) { }

    private protected override void BuildBlends(AnimationMixer mixer)
    {
        var shapes = Asset.BlendData;
        _move = mixer.GetOrCreateOverrideState(shapes.StandardAimTree, Asset.StandingMoveAnimations);
        _aimDownSights = mixer.GetOrCreateOverrideState(shapes.StandardAimTree, Asset.AimDownSightsAnimations);
        _turn = mixer.GetOrCreateOverrideState(shapes.TurningTree, Asset.TurningAnimations);
    }

    /// <summary>
    /// ResetLayers clears this flag at the start of each Initialize, so it has to be set again
    /// every time.
    /// </summary>
    private protected override void PrepareLayers(AnimationMixer mixer) =>
        mixer.Layer((int)Layer.JumpOverride).IsAdditive = true;
}
