/*
 * Mixes child states by weights that a blend shape works out from a two-dimensional parameter.
 * Setting the parameter refreshes the weights, and length, leading clip, stepping and the pose are
 * then read from them on demand. Children may be blends, so these calls recurse down to the clips,
 * with weights multiplied on the way.
 */
namespace Engine.Animation;

/// <summary>States, which may be blends themselves, mixed by a parameter. All of them go by the outermost time.</summary>
public sealed class BlendState : AnimationState
{
    private const float Unnoticeable = 1e-4f;

    private readonly BlendShape _shape;
    private readonly AnimationState[] _children;
    private readonly float[] _weights;

    /// <summary>One child for each point of the shape; more are left out.</summary>
    public BlendState(BlendShape shape, params IEnumerable<AnimationState> children)
    {
        (_shape, _children, _weights) = (shape, [.. children.Take(shape.Count)], new float[shape.Count]);
        if (_children.Length < shape.Count)
        {
            throw new ArgumentException($"The blend {shape.Name} needs {shape.Count} motions, not {_children.Length}.");
        }

        // The setter of Parameter ignores a value equal to the current one, so the weights for the
        // initial zero have to be worked out here.
        shape.Weigh(Vector2.Zero, _weights);
    }

    /// <summary>A blend along a line reads x alone.</summary>
    public Vector2 Parameter
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                _shape.Weigh(value, _weights);
            }
        }
    }

    public ReadOnlySpan<AnimationState> Children => _children;

    /// <summary>While anything in it steps, the steps alone set the length: a long idle does not slow a walk.</summary>
    public override float Length
    {
        get
        {
            var steps = Stepping > 0;
            var (length, total) = (0f, 0f);
            for (var i = 0; i < _children.Length; i++)
            {
                if (_weights[i] > 0)
                {
                    // An idle of 4 seconds and a walk of 1 second at 0.5 each give 1 second, not
                    // 2.5, as the idle's stepping is 0.
                    var weight = _weights[i] * (steps ? _children[i].Stepping : 1);
                    length += weight * _children[i].Length;
                    total += weight;
                }
            }

            return length / total;
        }
    }

    internal (string X, string Y) Names { get; init; }

    internal override AnimationClip LeadingClip
    {
        get
        {
            var leader = 0;
            for (var i = 1; i < _weights.Length; i++)
            {
                // On a tie the lower index keeps the lead.
                leader = _weights[i] > _weights[leader] ? i : leader;
            }

            return _children[leader].LeadingClip;
        }
    }

    internal override float Stepping
    {
        get
        {
            var stepping = 0f;
            for (var i = 0; i < _children.Length; i++)
            {
                stepping += _weights[i] > 0 ? _weights[i] * _children[i].Stepping : 0;
            }

            return stepping;
        }
    }

    internal override void AddTo(PoseSum sum, in Playhead playhead, float weight)
    {
        for (var i = 0; i < _children.Length; i++)
        {
            if (_weights[i] > Unnoticeable)
            {
                // Children get the playhead passed in, not their own, so one time drives the whole
                // tree.
                _children[i].AddTo(sum, playhead, weight * _weights[i]);
            }
        }
    }

    public override void SetParameter(string name, float value)
    {
        // A name that matches neither axis leaves the parameter as it is; one that matches both
        // moves both. The children are told in any case, since nested blends may go by other
        // names.
        Parameter = new Vector2(name == Names.X ? value : Parameter.X, name == Names.Y ? value : Parameter.Y);
        foreach (var child in _children)
        {
            child.SetParameter(name, value);
        }
    }
}
