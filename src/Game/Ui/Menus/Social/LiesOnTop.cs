using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Social;

/// <summary>Puts its object over its siblings whenever it appears.</summary>
public sealed class LiesOnTop : Component
{
    protected override void OnEnable()
    {
        if (SceneObject.Parent is { } parent)
        {
            SceneObject.SiblingIndex = parent.Children.Length - 1;
        }
    }
}
