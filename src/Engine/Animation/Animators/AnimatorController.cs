using Engine.Content;

namespace Engine.Animation;

/// <summary>What an <see cref="Animator"/> can play. A state's name stands on one layer only.</summary>
public sealed class AnimatorController : DataAsset
{
    [Serialized]
    internal AnimatorLayer[] _layers = [];

    public AnimatorController() { }

    public AnimatorController(string name, params AnimatorLayer[] layers) => (Name, _layers) = (name, layers);
}
