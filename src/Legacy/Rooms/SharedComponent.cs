/*
 * Sets IsActive on the component's whole scene object when the base class's count leaves zero or
 * returns to it.
 */
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>Switched with its whole object.</summary>
public sealed class SharedComponent<T>(T inObject) : SharedObject<T>(inObject)
    where T : Component
{
    private readonly SceneObject m_CachedSceneObject = inObject.SceneObject;

    protected override void Switch(bool isOn) => m_CachedSceneObject.IsActive = isOn;
}
