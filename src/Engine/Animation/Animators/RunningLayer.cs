/*
 * Runs the states of one animator layer and shifts weight between them. FadeTo names the target
 * and the time to reach it, and Advance, called once per step, moves the playheads, then the
 * weights, then raises the clip events that were passed. Current and the time left of the fade are
 * all that a fade remembers; where it starts is simply the weights as they stand.
 */
using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>One layer of an animator at work: the state that it is in, and the fade from those before.</summary>
internal sealed class RunningLayer
{
    private const float ReturnSeconds = 0.15f;

    private readonly AnimatorLayer _definition;
    private readonly AnimationLayer _layer;
    private float _fadeLeft;

    public RunningLayer(AnimatorLayer definition, AnimationLayer layer)
    {
        (_definition, _layer) = (definition, layer);
        (layer.Weight, layer.Mask, layer.IsAdditive) = (1, definition._mask, definition._isAdditive);
        States = definition._states.ToDictionary(state => state.Key, state => layer.Add(state.Value.CreateState()));
        FadeTo(definition._entry, 0);
    }

    public Dictionary<string, AnimationState> States { get; }

    public string? Current { get; private set; }

    public AnimationState? CurrentState => Current is null ? null : States[Current];

    /// <summary>To nothing if the name is null.</summary>
    public void FadeTo(string? name, float seconds)
    {
        (Current, _fadeLeft) = (name, seconds);
        // With no fade time this snaps the weights to the target at once; otherwise the part is 0
        // and they stay until the next Advance.
        Fade(0);
    }

    public void Advance(float seconds, Action<AnimationEvent>? raise)
    {
        var current = CurrentState;
        var before = current?.Playhead ?? default;
        foreach (var state in _layer.States)
        {
            // A state that is neither current nor visible stands still and keeps its playhead.
            if (state == current || state.Weight > 0)
            {
                state.Advance(seconds);
            }
        }

        Fade(seconds);
        if (current is null)
        {
            return;
        }

        var clip = current.LeadingClip;
        var (from, to) = (before.CyclesOf(clip), current.Playhead.CyclesOf(clip));
        // The test against the entry keeps the fade from starting anew at each step. The entry is
        // not rewound, and the events below still belong to the clip that ended.
        if (_definition._returnsToEntry && !clip.IsLooping && to >= 1 && Current != _definition._entry)
        {
            FadeTo(_definition._entry, ReturnSeconds);
        }

        foreach (var moment in clip._events)
        {
            var at = clip.Length > 0 ? (double)moment.Time / clip.Length : 0;
            // For a looping clip, the first occurrence at or after the start of the step: an event
            // at 0.25 with a step from 1.9 to 2.3 gives 0.25 + 2 = 2.25, which is raised. The end
            // is excluded, so an event on the border of two steps is raised once.
            var next = clip.IsLooping ? at + Math.Ceiling(from - at) : at;
            if (from <= next && next < to)
            {
                raise?.Invoke(moment);
            }
        }
    }

    private void Fade(float seconds)
    {
        // Every weight goes the same part of its way, so their sum holds even when a fade cuts into another.
        var part = _fadeLeft > 0 ? Scalars.Clamp01(seconds / _fadeLeft) : 1;
        // Shrinking the remainder makes the fade even: 0.2 seconds in steps of 0.05 take parts of
        // 1/4, 1/3, 1/2 and 1, so a weight climbs from 0 through 0.25, 0.5 and 0.75 to 1.
        _fadeLeft -= seconds;
        var current = CurrentState;
        foreach (var state in _layer.States)
        {
            state.Weight = float.Lerp(state.Weight, state == current ? 1 : 0, part);
        }
    }
}
