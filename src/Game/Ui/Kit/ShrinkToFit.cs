using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Makes its object smaller while that would not fit into its parent.</summary>
public sealed class ShrinkToFit : Component
{
    protected override void LateUpdate()
    {
        var (own, room) = (SceneObject.RectTransform.Rect.Size, SceneObject.Parent!.RectTransform.Rect.Size);
        var scale = own.X > 0 && own.Y > 0 ? Math.Min(1, Math.Min(room.X / own.X, room.Y / own.Y)) : 1;
        Transform.LocalScale = new(scale);
    }
}
