using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Immediate destruction of what may be missing already.</summary>
public static class ObjectExtensions
{
    public static void SafeDestroyImmediate(this EngineObject? engineObject) => engineObject?.DestroyImmediate();

    public static void SafeDestroySceneObjectImmediate(this Component? component) =>
        component.OrNull()?.SceneObject.DestroyImmediate();
}
