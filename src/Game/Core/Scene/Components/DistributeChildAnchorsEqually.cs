/*
 * Spreads the anchors of the direct children over their parent in equal shares, by child index.
 * Validation and a change of the children both run the same pass, which starts afresh from the
 * current children and keeps no state.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Makes its children equal columns from the left, or rows from the top; with both, a diagonal of cells.</summary>
public sealed class DistributeChildAnchorsEqually : Component, IValidated
{
    [Serialized]
    internal bool _horizontal;

    [Serialized]
    internal bool _vertical;

    public void OnValidate() => DistributeAnchors();

    public void DistributeAnchors()
    {
        var children = SceneObject.Children;
        for (var index = 0; index < children.Length; index++)
        {
            var child = (RectTransform)children[index].Transform;
            // With four children, index 1 gets 0.25 to 0.5 from the left. Downwards the share is
            // turned round to 0.5 to 0.75, because vertical anchors count from the bottom. An axis
            // that is off keeps the child's own anchors.
            var (from, to) = ((float)index / children.Length, (index + 1f) / children.Length);
            child.Stretch(
                new(_horizontal ? from : child.AnchorMin.X, _vertical ? 1 - to : child.AnchorMin.Y),
                new(_horizontal ? to : child.AnchorMax.X, _vertical ? 1 - from : child.AnchorMax.Y)
            );
        }
    }

    protected override void OnChildrenChanged() => DistributeAnchors();
}
