/*
 * Holds a rig's assets by firearm slot and builds, at a slot's first use, the tables of named
 * clips that an AnimationPlayer reads and changes. Initialize is the way in: it selects the asset,
 * has the subclass build its blends, fills the slot's holder if that is empty, and has the
 * subclass prepare the layers. Subclasses read Asset throughout, so it must be switched before any
 * of those steps.
 */
using Engine.Animation;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The animations of a rig that has one asset for each firearm slot.</summary>
public abstract class FirearmAnimator<TAsset> : IPlayAnims
    where TAsset : FirearmAnimationAsset
{
    private readonly IReadOnlyList<IAnimationAsset> _assetsBySlot;
    /// <summary>
    /// There are two slots, 0 and 1. Initialize puts a new holder in place of the empty one, so one
    /// fetched before that stays empty.
    /// </summary>
    private readonly AnimationDictHolder[] _holders = [new(), new()];

    private protected FirearmAnimator(IReadOnlyList<IAnimationAsset> assets)
    {
        _assetsBySlot = assets;
        // Slot 0 is selected from the start, so GetAnimationAsset has an answer before Initialize.
        // The type of a later slot's asset is checked only by the cast there.
        Asset =
            assets[0] as TAsset ?? throw new ArgumentException($"Expected a {typeof(TAsset).Name}.", nameof(assets));
    }

    /// <summary>That of the firearm in hand.</summary>
    protected TAsset Asset { get; private set; }

    public IAnimationAsset GetAnimationAsset() => Asset;

    public AnimationDictHolder GetAnimationSet(int firearmIndex) => _holders[firearmIndex];

    public void Initialize(AnimationMixer mixer, int firearmIndex)
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        mixer.ResetLayers();
        Asset = (TAsset)_assetsBySlot[firearmIndex];
        // Runs at every call, since the player may have destroyed the mixer's states just before.
        // CreateAnimationMixerSet reads the fields that this fills, so it has to come later.
        BuildBlends(mixer);
        if (_holders[firearmIndex].IsEmpty)
        {
            _holders[firearmIndex] = new AnimationDictHolder
            {
                AnimationSet = CreateAnimationSet(),
                MixerSet = CreateAnimationMixerSet(),
                AssetClips = Asset.GetAssetClips(),
            };
        }

        PrepareLayers(mixer);
    }

    public virtual Dictionary<string, Motion?> CreateAnimationSet() =>
        new()
        {
            ["ReloadEnter"] = Asset.ReloadEnter,
            ["ReloadExit"] = Asset.ReloadExit,
            ["Reloading"] = Asset.Reloading,
            ["Dying"] = Asset.Dying,
            ["BleedingOut"] = Asset.BleedingOut,
            ["Dead"] = Asset.Dead,
            ["Reviving"] = Asset.Reviving,
            ["EquippingFirearm"] = Asset.EquippingFirearm,
            ["UnequippingFirearm"] = Asset.UnequippingFirearm,
            ["Interacting"] = Asset.UnequippingFirearm,
            ["Jump"] = Asset.Jump,
            ["Spawning"] = Asset.Spawning,
        };

    public abstract Dictionary<string, BlendState?> CreateAnimationMixerSet();

    public abstract void SetAimParameter(float aim);

    public abstract void SetMovementParameter(Vector2 movement);

    public abstract void SetTurnParameter(float turn);

    public abstract void SetCrouchParameter(float crouch);

    private protected abstract void BuildBlends(AnimationMixer mixer);

    private protected abstract void PrepareLayers(AnimationMixer mixer);
}
