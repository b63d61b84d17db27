using System.Runtime.InteropServices;
using Engine.Mathematics;

namespace Engine.Animation;

/// <summary>States that are mixed together and then laid over, or added to, the layers below.</summary>
public sealed class AnimationLayer
{
    private readonly List<AnimationState> _states = new(16);

    internal AnimationLayer(float weight) => Weight = weight;

    /// <summary>1 for the first layer and 0 for the others, until it is set.</summary>
    public float Weight { get; set; }

    /// <summary>Adds how its clips differ from their reference poses, instead of replacing what lies below.</summary>
    public bool IsAdditive { get; set; }

    /// <summary>The bones that it moves; all if null.</summary>
    public BoneMask? Mask { get; set; }

    public ReadOnlySpan<AnimationState> States => CollectionsMarshal.AsSpan(_states);

    /// <summary>The sum of its states' weights.</summary>
    public float TotalWeight
    {
        get
        {
            var total = 0f;
            foreach (var state in _states)
            {
                total += state.Weight;
            }

            return total;
        }
    }

    /// <summary>Gives the state the whole layer and stops the others. Its time and the layer's weight stay.</summary>
    public AnimationState Play(AnimationState state)
    {
        Stop();
        Add(state).Weight = 1;
        return state;
    }

    /// <summary>Brings the state here, from another layer if need be, beside those that are playing.</summary>
    public AnimationState Add(AnimationState state)
    {
        if (state.Layer != this)
        {
            state.Layer?._states.Remove(state);
            state.Layer = this;
            _states.Add(state);
        }

        return state;
    }

    public void Stop()
    {
        foreach (var state in _states)
        {
            state.Weight = 0;
        }
    }

    internal void Clear()
    {
        foreach (var state in _states)
        {
            (state.Layer, state.Weight) = (null, 0);
        }

        _states.Clear();
    }

    internal void LayOver(int[] bones, Span<Pose> local, PoseSum sum)
    {
        if (Weight <= 0 || TotalWeight <= 0)
        {
            return;
        }

        sum.Begin(bones, IsAdditive || PlaysDifference(), Mask);
        foreach (var state in _states)
        {
            if (state.Weight > 0)
            {
                state.AddTo(sum, state.Playhead, state.Weight);
            }
        }

        sum.LayOver(local, Weight);
    }

    private bool PlaysDifference() =>
        _states.Exists(static state => state.Weight > 0 && state.LeadingClip.IsDifference);
}
