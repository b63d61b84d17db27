using Engine.Content;

namespace Engine.Animation;

/// <summary>What an <see cref="Animator"/> can play. A state's name stands on one layer only.</summary>
public sealed class AnimatorController : DataAsset
{
    [Serialized]
    internal AnimatorLayer[] _layers = [];

    public AnimatorController() { }

    public AnimatorController(string name, params AnimatorLayer[] layers) => (Name, _layers) = (name, layers);

    public IEnumerable<string> StateNames => _layers.SelectMany(layer => layer._states.Keys);

    /// <summary>For whoever drives a mixer without an animator; null if there is no such state.</summary>
    public Motion? MotionOf(string state)
    {
        foreach (var layer in _layers)
        {
            if (layer._states.TryGetValue(state, out var motion))
            {
                return motion;
            }
        }

        return null;
    }
}
