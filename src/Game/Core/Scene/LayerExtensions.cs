/*
 * Puts an object and everything below it on one layer by calling itself for each child, which
 * overwrites layers that were set further down.
 */
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

public static class LayerExtensions
{
    public static void SetLayersRecursively(this Transform transform, SmartLayer layer)
    {
        transform.SceneObject.Layer = layer.LayerIndex;
        foreach (var child in transform.SceneObject.Children)
        {
            child.Transform.SetLayersRecursively(layer);
        }
    }
}
