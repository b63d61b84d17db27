using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>An aid to authoring; it is gone by the end of the frame in which it wakes.</summary>
public sealed class EditModeOnly : Component
{
    protected override void Awake() => SceneObject.Destroy();
}

public sealed class DestroySceneObjectOnStart : Component
{
    protected override void Start() => SceneObject.DestroyImmediate();
}
