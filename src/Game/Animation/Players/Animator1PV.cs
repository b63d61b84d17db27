using Engine.Animation;
using RadazUvodarIderezi.Scripts.Core;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The animations of a first-person rig.</summary>
public sealed class Animator1PV : IPlayAnims
{
    private readonly IReadOnlyList<IAnimationAsset> _assetsBySlot;
    private readonly AnimationDictHolder[] _holders = [new(), new()];
    private Firearm1PVAsset _asset;
    private BlendState? _move;
    private BlendState? _aimDownSights;
    private BlendState? _turn;

    public Animator1PV(IAnimationAsset asset)
        : this([asset, asset]) { }

    /// <summary>Takes one asset for each firearm slot.</summary>
    public Animator1PV(IReadOnlyList<IAnimationAsset> assets)
    {
        _assetsBySlot = assets;
        _asset =
            assets[0] as Firearm1PVAsset ?? throw new ArgumentException("Expected a Firearm1PVAsset.", nameof(assets));
    }

    public IAnimationAsset GetAnimationAsset() => _asset;

    public AnimationDictHolder GetAnimationSet(int firearmIndex) => _holders[firearmIndex];

    public void Initialize(AnimationMixer mixer, int firearmIndex)
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        mixer.ResetLayers();
        _asset = (Firearm1PVAsset)_assetsBySlot[firearmIndex];
        var shapes = _asset.BlendData;
        _move = mixer.GetOrCreateOverrideState(shapes.StandardAimTree, _asset.StandingMoveAnimations);
        _aimDownSights = mixer.GetOrCreateOverrideState(shapes.StandardAimTree, _asset.AimDownSightsAnimations);
        _turn = mixer.GetOrCreateOverrideState(shapes.TurningTree, _asset.TurningAnimations);
        if (_holders[firearmIndex].IsEmpty)
        {
            _holders[firearmIndex] = new AnimationDictHolder
            {
                AnimationSet = CreateAnimationSet(),
                MixerSet = CreateAnimationMixerSet(),
                AssetClips = _asset.GetAssetClips(),
            };
        }

        mixer.Layer((int)Layer.JumpOverride).IsAdditive = true;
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
            ["Sprinting"] = _asset.Sprinting,
            ["Firing"] = _asset.Firing,
        };

    public Dictionary<string, BlendState?> CreateAnimationMixerSet() =>
        new()
        {
            ["Ready"] = _move,
            ["Turning"] = _turn,
            ["AimDownSights"] = _aimDownSights,
        };

    public void SetMovementParameter(Vector2 movement)
    {
        _move?.Parameter = movement;
        _aimDownSights?.Parameter = movement;
    }

    public void SetTurnParameter(float turn) => _turn?.Parameter = new Vector2(turn, 0);

    /// <summary>The arms turn with the camera, so no clip has to.</summary>
    public void SetAimParameter(float aim) { }

    /// <summary>The arms sink with the camera, so no clip has to.</summary>
    public void SetCrouchParameter(float crouch) { }
}
