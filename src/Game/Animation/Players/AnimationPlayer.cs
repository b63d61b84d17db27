using Engine;
using Engine.Animation;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>The name table of one rig: which clip or blend a name stands for, with whatever has been replaced.</summary>
public sealed class AnimationPlayer(IPlayAnims playAnims)
{
    private readonly Dictionary<string, AnimationState?> _found = [];
    private Dictionary<string, Motion?> _stateAnims = [];
    private Dictionary<string, BlendState?> _mixerAnims = [];
    private Dictionary<string, object?> _currentAssetClips = [];
    private AbilityAnimationAsset? _throwableAbilityAsset;
    private AbilityAnimationAsset? _classAbilityAsset;
    private int _firearmIndex;
    private bool _refreshStates;

    public bool IsInitialized => _stateAnims.Count > 0 && _mixerAnims.Count > 0;

    public void SetFirearmIndex(int index) => _firearmIndex = index;

    public void RefreshStatesOnNextInitialization() => _refreshStates = true;

    public void Initialize(AnimationMixer mixer)
    {
        if (_refreshStates)
        {
            mixer.DestroyStates();
            _refreshStates = false;
        }

        playAnims.Initialize(mixer, _firearmIndex);
        var slot = playAnims.GetAnimationSet(_firearmIndex);
        (_stateAnims, _currentAssetClips) = (slot.AnimationSet, slot.AssetClips);
        _mixerAnims = playAnims.CreateAnimationMixerSet();
        _found.Clear();

        // Now, rather than in the tick of the first reload or death.
        foreach (var motion in _currentAssetClips.Values.OfType<Motion>())
        {
            mixer.StateOf(motion);
        }
    }

    public void SetCrouchParameter(float crouch) => playAnims.SetCrouchParameter(crouch);

    public void SetMovementParameter(Vector2 movement) => playAnims.SetMovementParameter(movement);

    public void SetTurnParameter(float turn) => playAnims.SetTurnParameter(turn);

    public void SetAimParameter(float aim) => playAnims.SetAimParameter(aim);

    public Motion? GetStateAnim(string key) => _stateAnims.GetValueOrDefault(key);

    public BlendState? GetMixerAnim(string key) => _mixerAnims.GetValueOrDefault(key);

    /// <summary>What the key stands for on the mixer that was initialized; null if it knows nothing for its skeleton.</summary>
    public AnimationState? FindState(string key, AnimationMixer mixer)
    {
        if (!_found.TryGetValue(key, out var state))
        {
            state = GetStateAnim(key) is { } clip ? mixer.StateOf(clip) : GetMixerAnim(key);

            // A firearm's player is given the body's clips too: idles, abilities, the set for empty hands.
            _found[key] = state = state is not null && mixer.Fits(state) ? state : null;
        }

        return state;
    }

    /// <summary>Adds a clip under a key that has none yet.</summary>
    public void AddAnimationClipToCurrentSet(string key, Motion? clip)
    {
        if (_stateAnims.TryAdd(key, clip))
        {
            _found.Remove(key);
        }
    }

    public void OverrideAnimationClipInCurrentSet(string key, Motion? clip)
    {
        _stateAnims[key] = clip;
        _found.Remove(key);
    }

    /// <summary>Puts another clip under a key that is present; without a clip, the old one stays.</summary>
    public void ReplaceAnimation(string key, Motion? clip)
    {
        if (clip is not null && _stateAnims.ContainsKey(key))
        {
            OverrideAnimationClipInCurrentSet(key, clip);
        }
    }

    public void AddAbilityAnims(AbilityAnimationAsset? throwableAsset, AbilityAnimationAsset? classAsset)
    {
        (_throwableAbilityAsset, _classAbilityAsset) = (throwableAsset, classAsset);
        foreach (var (key, clip) in (classAsset ?? throwableAsset)?.GetAssetClips() ?? [])
        {
            AddAnimationClipToCurrentSet(key, clip as Motion);
        }
    }

    public void OverrideAbilityAnims(bool isClassAbility)
    {
        foreach (
            var (key, clip) in (isClassAbility ? _classAbilityAsset : _throwableAbilityAsset)?.GetAssetClips() ?? []
        )
        {
            ReplaceAnimation(key, clip as Motion);
        }
    }

    /// <summary>Puts the asset's clip of the second name under the first, or else puts the first's own clip back.</summary>
    public void OverrideAnim(bool replacementCondition, string originalClip, string replacementClip)
    {
        if (
            _currentAssetClips.GetValueOrDefault(originalClip) is Motion original
            && _currentAssetClips.GetValueOrDefault(replacementClip) is Motion replacement
        )
        {
            ReplaceAnimation(originalClip, replacementCondition ? replacement : original);
            return;
        }

        Application.Current.Log.Error($"Tried replacing {originalClip} with {replacementClip}, but either are null!");
    }
}
