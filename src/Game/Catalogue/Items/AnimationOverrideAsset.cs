using Engine.Animation;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>What a character plays instead of a state's usual motion, such as a spawn point's way of arriving.</summary>
public sealed class AnimationOverrideAsset : NamedAsset
{
    [Serialized]
    internal ViewSelector<Motion> _viewAnimations;

    [Serialized]
    internal HeldThing[] _heldThings = [];

    public ViewSelector<Motion> ViewAnimations => _viewAnimations;

    public IReadOnlyList<HeldThing> HeldThings => _heldThings;
}
