using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The size to which a rectangle goes back after a layout has had it.</summary>
public sealed class RectTransformDefaultSize : Component
{
    [Serialized]
    internal Vector2 size;

    public Vector2 GetDefaultSize() => size;
}
