using Engine.Animation;
using RadazUvodarIderezi.Scripts.Core;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The animations of a third-person body, of its hitboxes, or of the firearm that it holds.</summary>
public sealed class Animator3PV : IPlayAnims
{
    private readonly IReadOnlyList<IAnimationAsset> _assetsBySlot;
    private readonly AnimationDictHolder[] _holders = [new(), new()];
    private Firearm3PVAsset _asset;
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
    {
        _assetsBySlot = assets;
        _asset =
            assets[0] as Firearm3PVAsset ?? throw new ArgumentException("Expected a Firearm3PVAsset.", nameof(assets));
    }

    public IAnimationAsset GetAnimationAsset() => _asset;

    public AnimationDictHolder GetAnimationSet(int firearmIndex) => _holders[firearmIndex];

    public void Initialize(AnimationMixer mixer, int firearmIndex)
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        mixer.ResetLayers();
        _asset = (Firearm3PVAsset)_assetsBySlot[firearmIndex];
        BuildBlends(mixer, _asset.BlendData);
        if (_holders[firearmIndex].IsEmpty)
        {
            _holders[firearmIndex] = new AnimationDictHolder
            {
                AnimationSet = CreateAnimationSet(),
                AssetClips = _asset.GetAssetClips(),
            };
        }

        var isFirearm = _asset.Name.Contains("Weapon", StringComparison.Ordinal);
        if (!isFirearm)
        {
            PrepareLayers(mixer, _asset.BlendData);
        }
    }

    public Dictionary<string, Motion?> CreateAnimationSet() =>
        new()
        {
            ["ReloadEnter"] = _asset.ReloadEnter,
            ["ReloadExit"] = _asset.ReloadExit,
            ["Reloading"] = _asset.Reloading,
            ["Dying"] = _asset.Dying,
            ["BleedingOut"] = _asset.BleedingOut,
            ["Dead"] = _asset.Dead,
            ["Reviving"] = _asset.Reviving,
            ["EquippingFirearm"] = _asset.EquippingFirearm,
            ["UnequippingFirearm"] = _asset.UnequippingFirearm,
            ["Interacting"] = _asset.UnequippingFirearm,
            ["Jump"] = _asset.Jump,
            ["Spawning"] = _asset.Spawning,
            ["ProneEnter"] = _asset.ProneEnter,
            ["Prone"] = _asset.Prone,
            ["ProneExit"] = _asset.ProneExit,
            ["Tied"] = _asset.Tied,
            ["TiedEnter"] = _asset.TiedEnter,
            ["TiedExit"] = _asset.TiedExit,
            ["TiedEnterFromProne"] = _asset.TiedEnterFromProne,
            ["MenuPose"] = _asset.MenuPose,
            ["Alerting"] = _asset.Alerting,
            ["Idle"] = _asset.PotentialIdles.FirstOrDefault(),
            ["TraversingLink"] = null,
        };

    public Dictionary<string, BlendState?> CreateAnimationMixerSet() =>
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

    public void SetMovementParameter(Vector2 movement)
    {
        SetInBothStances(_move, movement);
        _sprint?.Parameter = movement;
        _aimDownSights?.Parameter = movement;
    }

    public void SetCrouchParameter(float crouch)
    {
        _move?.Parameter = new Vector2(crouch, 0);
        _turn?.Parameter = new Vector2(crouch, 0);
        _fire?.Parameter = new Vector2(crouch, 0);
    }

    public void SetTurnParameter(float turn) => SetInBothStances(_turn, new Vector2(turn, 0));

    public void SetAimParameter(float aim)
    {
        _verticalAim?.Parameter = new Vector2(aim, 0);
        _verticalAimDownSights?.Parameter = new Vector2(aim, 0);
    }

    private static void SetInBothStances(BlendState? stances, Vector2 parameter)
    {
        foreach (var stance in stances is null ? [] : stances.Children)
        {
            ((BlendState)stance).Parameter = parameter;
        }
    }

    private void BuildBlends(AnimationMixer mixer, AnimationBlendData3PV shapes)
    {
        _move = mixer.GetOrCreateStances(
            (shapes.StandingMoveTree, _asset.StandingMoveAnimations),
            (shapes.StandardMoveTree, _asset.CrouchMoveAnimations)
        );
        _turn = mixer.GetOrCreateStances(
            (shapes.TurningTree, _asset.TurningStandingAnimations),
            (shapes.TurningTree, _asset.TurningCrouchingAnimations)
        );
        _sprint = mixer.GetOrCreateOverrideState(shapes.SprintMoveTree, _asset.SprintingAnimations);
        _verticalAim = mixer.GetOrCreateOverrideState(shapes.VerticalAimTree, _asset.VerticalAimAnimations);
        if (_asset.MinimalSetup)
        {
            (_fire, _aimDownSights, _verticalAimDownSights) = (null, null, null);
            return;
        }

        _fire = mixer.GetOrCreateStances(
            (shapes.StandardMoveTree, _asset.FiringStandingAnimations),
            (shapes.StandardMoveTree, _asset.FiringCrouchingAnimations)
        );
        _aimDownSights = mixer.GetOrCreateOverrideState(shapes.StandardMoveTree, _asset.AimDownSightAnimations);
        _verticalAimDownSights = mixer.GetOrCreateOverrideState(shapes.VerticalAimTree, _asset.VerticalADSAnimations);
    }

    private void PrepareLayers(AnimationMixer mixer, AnimationBlendData3PV masks)
    {
        void Prepare(Layer layer, BoneMask mask, bool isAdditive = false) =>
            (mixer.Layer((int)layer).Mask, mixer.Layer((int)layer).IsAdditive) = (mask, isAdditive);

        Prepare(Layer.AimDownSightsOverride, masks.UpperBodyMask);
        Prepare(Layer.ArmsOnly, masks.ArmsMask);
        Prepare(Layer.FireOverride, masks.UpperBodyMask, isAdditive: true);
        Prepare(Layer.JumpOverride, masks.LowerBodyMask);
        Prepare(Layer.AimAdditive, masks.UpperBodyMask, isAdditive: true);
        Prepare(Layer.LinkTraversalOverride, masks.FullBodyMask);
        if (_verticalAimDownSights is not null && mixer.Fits(_verticalAimDownSights))
        {
            mixer.Layer((int)Layer.AimAdditive).Play(_verticalAimDownSights);
        }
    }
}
