/*
 * Turns the character's state into layer weights and clip times. Awake copies the configurations
 * into a dictionary keyed by state; each frame UpdateState picks one, clears the layers of the one
 * before, then samples every weight curve and clip. Ease follows and blends the new pose out of
 * the old one. RenderFirearmAnimation swaps the entry for reloading, so the dictionary and not the
 * asset is what counts at run time.
 */
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Presentation.CharacterAnimationConfig;

namespace RadazUvodarIderezi.Scripts.Presentation;

// What the configuration says for the character's state. It is sampled last, so its weights win.
public sealed partial class CharacterAnimationRenderer
{
    /// <summary>
    /// The arms reload while the whole body keeps the Ready pose in step with his walking. Both
    /// curves hold the weight at 1.
    /// </summary>
    private static readonly AnimationConfig SingleRoundReload = new(
        CharacterState.Reloading,
        [
            new("Reloading", Layer.ArmsOnly, Curve.Linear((0, 1), (1, 1))),
            new("Ready", Layer.FullBody, Curve.Linear((0, 1), (1, 1)), UseLocomotionTime: true),
        ]
    );

    private readonly Dictionary<CharacterState, AnimationConfig> _runtimeAnimationConfigs = [];
    private AnimationConfig _originalReloadAnimationConfig;
    private bool _resetReloadConfig;
    private LayerAnimationConfig[] _previousStateLayers = [];
    private CharacterState _evaluatedCharacterState;
    /// <summary>
    /// Time of the first paused frame; later paused frames reuse it, which holds the pose still.
    /// </summary>
    private float? _stopStateTime;

    /// <summary>The state that the mixers last showed; null if their pose is none to ease from.</summary>
    private CharacterState? _easedState;

    /// <summary>Forgets the moment at which the last match froze it.</summary>
    protected override void OnDisable() => _stopStateTime = null;

    /// <summary>
    /// The asset must list each state once and must include Reloading: Add throws on a duplicate,
    /// and the lookup below on a missing entry.
    /// </summary>
    protected override void Awake()
    {
        foreach (var config in _characterAnimationConfig.AnimationConfigs)
        {
            _runtimeAnimationConfigs.Add(config.CharacterState, config);
        }

        _originalReloadAnimationConfig = _runtimeAnimationConfigs[CharacterState.Reloading];
    }

    private void UpdateState(in CharacterStateMachine.Output output, float locomotionTime)
    {
        using var scope = ProfilerUtils.AutoProfileScope(this);
        if (output.CurrentState != _evaluatedCharacterState)
        {
            _stateSounds.Clear();
        }

        _evaluatedCharacterState = output.CurrentState;
        var time = output.PauseState ? _stopStateTime ??= output.TimeSinceEnteredState : output.TimeSinceEnteredState;
        // With a ragdoll the dying clip runs on into death instead of switching: 1.2 seconds of
        // dying and 0.3 of being dead are shown as 1.5.
        if (_ragdollEnabled && output is { CurrentState: CharacterState.Dead, PreviousState: CharacterState.Dying })
        {
            _evaluatedCharacterState = CharacterState.Dying;
            time = output.PreviousTimeSinceEnteredState + output.TimeSinceEnteredState;
        }

        // A state without a configuration leaves the layers as they were.
        if (!_runtimeAnimationConfigs.TryGetValue(_evaluatedCharacterState, out var config))
        {
            return;
        }

        HandLayersTo(config.LayerConfigs);
        var (duration, seconds) = (config.IgnoreDuration ? null : output.Duration, time);
        // Two seconds of duration and 0.5 elapsed give 0.25. A duration of 0 shows the end and is
        // not divided by.
        if (duration is { } whole)
        {
            time = whole > 0 ? time / whole : 1;
        }

        foreach (var (name, layer, weight, useLocomotionTime) in config.LayerConfigs)
        {
            // Held at 0 because SetLayerWeights skips negative values, and a curve dipping below 0
            // would leave the last weight standing.
            SetLayerWeights(layer, Math.Max(weight.Evaluate(time), 0));
            if (duration is null)
            {
                Play(name, layer, useLocomotionTime ? locomotionTime : time);
            }
            else
            {
                // Locomotion time is already a fraction here, so no seconds go with it and a
                // looping clip follows the steps, not its own pace.
                PlayInNormalizedTime(
                    name,
                    layer,
                    _stateSounds,
                    useLocomotionTime ? locomotionTime : time,
                    useLocomotionTime ? null : seconds
                );
            }
        }
    }

    private void HandLayersTo(LayerAnimationConfig[] layers)
    {
        // Compares the arrays by reference, so swapping the reload configuration counts as a
        // change even within the same state.
        if (layers == _previousStateLayers)
        {
            return;
        }

        foreach (var previous in _previousStateLayers)
        {
            // The full body keeps its weight, or a successor that does not use that layer would
            // have no pose underneath.
            if (previous.Layer != Layer.FullBody)
            {
                SetLayerWeights(previous.Layer, 0);
            }
        }

        _previousStateLayers = layers;
    }

    /// <summary>A state's curves cannot know what came before it: a sprint that ends in a reload would jump.</summary>
    private void Ease(in CharacterStateMachine.Output output)
    {
        var (previous, seconds) = (_easedState, _characterAnimationConfig.EaseDuration);

        // Whoever comes back to life does so elsewhere, and on his feet.
        previous = previous == CharacterState.Dead && output.CurrentState != CharacterState.Dead ? null : previous;
        var isCut = previous is not null && previous != output.CurrentState;
        _easedState = output.CurrentState;
        // Falls from 1 to 0 over the ease: half is left after 0.1 of 0.2 seconds. Time skipped on
        // entry is taken off, so a state joined midway still eases in.
        var left =
            seconds > 0 ? Scalars.SmoothStep(seconds, 0, output.TimeSinceEnteredState - output.SkipAheadTime) : 0;
        foreach (var (mixer, _) in _rigs)
        {
            if (isCut && left > 0)
            {
                mixer.Cut();
            }

            // Within a state the weight may only fall. After a start without easing it is 0, and
            // stays so although the next frame may still have some left.
            mixer.CutWeight =
                previous is null ? 0
                : isCut ? left
                : Math.Min(left, mixer.CutWeight);
        }
    }
}
