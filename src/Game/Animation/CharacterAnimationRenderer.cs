using Engine.Animation;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>
/// Poses the mixers of one view of a character, as a rule its body and its firearm, from the simulation's outputs. No
/// clip runs by itself: each frame every layer is told what to show, at which time and with which weight.
/// </summary>
public sealed partial class CharacterAnimationRenderer : Component, IAnimationOverrides
{
    public const string JumpStateId = "Jump";
    public const string FireStateId = "Firing";
    public const string TurningStateId = "Turning";
    public const string IdleStateId = "Idle";
    public const string LinkTransversalStateId = "TraversingLink";

    private const string AimDownSightsStateId = "AimDownSights";

    [Serialized]
    internal CharacterAnimationConfig _characterAnimationConfig = null!;

    [Serialized]
    internal float _additionalTurnWeight = 1;

    private readonly List<(AnimationMixer Mixer, AnimationPlayer Player)> _rigs = [];
    private readonly ClipSoundQueue _stateSounds = new();

    /// <summary>A shot goes on while the state changes.</summary>
    private readonly ClipSoundQueue _shotSounds = new();
    private bool _ragdollEnabled;
    private bool _canPlayIdleAnimation;
    private bool _canPlayTraversalAnimation;

    /// <summary>Nothing is shown on the first mixer's lowest layer, or not all of it.</summary>
    public bool FullBodyLayerHasInvalidWeight() =>
        _rigs.Count > 0 && _rigs[0].Mixer.IsAlive() && _rigs[0].Mixer.Layer(0).TotalWeight < 1;

    public void AddAnimPlayer(AnimationMixer? mixer, AnimationPlayer player)
    {
        if (!mixer.IsAlive())
        {
            Application.Log.Error($"Attempted to add a null animator to {nameof(CharacterAnimationRenderer)}", this);
            return;
        }

        _rigs.Add((mixer, player));

        // A mixer from a pool still shows whatever its last owner did.
        mixer.StopAll();
        player.Initialize(mixer);
        _stateSounds.SendTo(mixer.SceneObject);
        _shotSounds.SendTo(mixer.SceneObject);
        (_resetReloadConfig, _easedState) = (true, null);
    }

    public void RemoveAnimPlayer(AnimationMixer? mixer, AnimationPlayer? player)
    {
        if (_rigs.FindIndex(rig => rig.Mixer == mixer && rig.Player == player) is >= 0 and var index)
        {
            _rigs[index] = _rigs[^1];
            _rigs.RemoveAt(_rigs.Count - 1);
        }
    }

    public void ClearAnimPlayers()
    {
        _rigs.ForEach(static rig => rig.Mixer.StopAll());
        _rigs.Clear();
    }

    public void RenderCharacterAnimation(
        in CharacterStateMachine.Output stateMachineOutput,
        in CharacterMovement.Output movementOutput,
        in CharacterStance.Output stanceOutput
    )
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        if (stateMachineOutput.CurrentState != CharacterState.MenuPose)
        {
            RenderOverlays(stateMachineOutput, movementOutput, stanceOutput);
        }

        UpdateState(stateMachineOutput, movementOutput.LocomotionTime);
        Ease(stateMachineOutput);
    }

    /// <summary>Poses the bones, and whatever follows them, now instead of late in the frame.</summary>
    public void SampleAnimators() => _rigs.ForEach(static rig => rig.Mixer.Evaluate());

    /// <summary>Poses the rig standing still and fully aimed, for its sight to be measured.</summary>
    public void SampleAimDownSights()
    {
        foreach (var (mixer, player) in _rigs)
        {
            for (var layer = 0; layer < mixer.LayerCount; layer++)
            {
                mixer.Layer(layer).Weight = 0;
            }

            mixer.CutWeight = 0;
            player.SetMovementParameter(Vector2.Zero);
        }

        _easedState = null;
        Play(AimDownSightsStateId, Layer.AimDownSightsOverride, 0);
        SetLayerWeights(Layer.AimDownSightsOverride, 1);
        UpdateState(new CharacterStateMachine.Output { CurrentState = CharacterState.Ready }, 0);
        SampleAnimators();
    }

    /// <summary>Shows the pose from which a ragdoll starts to fall.</summary>
    public void SetupRagdoll(bool enabled)
    {
        _ragdollEnabled = enabled;
        if (_rigs.Count > 0)
        {
            Show(0, _evaluatedCharacterState == CharacterState.Dying ? "Dying" : "Dead", Layer.FullBody)?.Time = 0;
        }
    }

    public void SetIdleState(bool enable) => _canPlayIdleAnimation = enable;

    public void SetTraversalState(bool enable) => _canPlayTraversalAnimation = enable;

    public void ReplaceAnimation(string key, Motion? clip) =>
        _rigs.ForEach(rig => rig.Player.ReplaceAnimation(key, clip));

    public void OverrideReloadAnim(bool ammoState) => Override(ammoState, "Reloading", "TacticalReload");

    public void OverrideReloadExitAnim(bool ammoState) => Override(ammoState, "ReloadExit", "TacticalReload");

    public void OverrideTiedEnterAnim(bool crouchState) => Override(crouchState, "TiedEnter", "StandingTiedEnter");

    public void OverrideDeadAnim(bool deadState) => Override(deadState, "Dead", "DeadStanding");

    public void OverrideDeadAnimToCustody(bool isHeister) => Override(isHeister, "Dead", "EnteringCustody");

    public void OverrideAbilityAnim(bool isClassAbility) =>
        _rigs.ForEach(rig => rig.Player.OverrideAbilityAnims(isClassAbility));

    private void Override(bool condition, string original, string replacement)
    {
        foreach (var (_, player) in _rigs)
        {
            player.OverrideAnim(condition, original, replacement);
        }
    }

    private void Play(string name, Layer layer, float seconds)
    {
        for (var rig = 0; rig < _rigs.Count; rig++)
        {
            Show(rig, name, layer)?.Time = seconds;
        }
    }

    /// <summary>A clip that repeats itself keeps its own pace, if the seconds are known.</summary>
    private void PlayInNormalizedTime(
        string name,
        Layer layer,
        ClipSoundQueue sounds,
        float time,
        float? seconds = null
    )
    {
        for (var rig = 0; rig < _rigs.Count; rig++)
        {
            var (state, share) = (Show(rig, name, layer), time);
            if (state is ClipState { Clip: { IsLooping: true } loop } && seconds is { } elapsed)
            {
                share = Scalars.Repeat(elapsed / loop.Length, 1);
            }

            state?.Time = share * state.Length;
            if (state is ClipState { Clip: var clip })
            {
                sounds.Advance(clip, share);
            }
        }
    }

    /// <summary>Gives the layer to what the rig knows by that name; null if it knows nothing for its skeleton.</summary>
    private AnimationState? Show(int rig, string name, Layer layer)
    {
        var (mixer, player) = _rigs[rig];
        return player.FindState(name, mixer) is { } state ? mixer.Layer((int)layer).Play(state) : null;
    }

    private void SetLayerWeights(Layer layer, float weight)
    {
        if (weight < 0)
        {
            return;
        }

        foreach (var (mixer, _) in _rigs)
        {
            mixer.Layer((int)layer).Weight = weight;
        }
    }

    private void StopLayer(Layer layer)
    {
        foreach (var (mixer, _) in _rigs)
        {
            mixer.Layer((int)layer).Stop();
        }
    }
}
