/*
 * Lets only one parent's listed objects show at a time. Awake subscribes to the enabling and
 * disabling of the parents, and each such event runs Refresh over the whole list, whose order is
 * the priority.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Of the listed objects, shows those under the first parent that is active and hides all that come later.</summary>
public sealed class MutuallyExclusiveTransforms : Component
{
    [Serialized]
    internal Transform[] _transforms = [];

    public void Refresh()
    {
        SceneObject? chosen = null;
        foreach (var listed in _transforms.Select(transform => transform.SceneObject).Where(listed => !listed.IsDoomed))
        {
            // Objects listed before the chosen parent's are left alone, as their own parents are
            // inactive. If no parent is active, nothing changes.
            chosen ??= listed.Parent is { IsActive: true } parent ? parent : null;
            if (chosen is not null)
            {
                listed.IsActive = listed.Parent == chosen;
            }
        }
    }

    protected override void Awake()
    {
        // Distinct gives a parent of several listed objects one subscription. Objects without a
        // parent are passed over.
        foreach (
            var parent in _transforms.Select(transform => transform.SceneObject.Parent).OfType<SceneObject>().Distinct()
        )
        {
            Observable.Merge(parent.OnEnabled, parent.OnDisabled).Subscribe(_ => Refresh()).AddTo(this);
        }

        Refresh();
    }
}
