using Engine.Scenes;
using Engine.Ui;

namespace Legacy.Arcade;

/// <summary>A button that leads to the room with the safes.</summary>
public sealed class SafeDoor : Component
{
    protected override void Start() => SceneObject.Require<Button>().Clicks.Subscribe(_ => SafeRoom.Open()).AddTo(this);
}
