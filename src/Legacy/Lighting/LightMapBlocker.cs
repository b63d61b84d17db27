using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Lighting;

/// <summary>Something that keeps off light while it is baked, and is never seen.</summary>
public sealed class LightMapBlocker : Component
{
    [Serialized]
    internal bool m_DrawGizmo = true;

    protected override void Awake() => SceneObject.Get<MeshRenderer>()?.Enabled = false;
}
