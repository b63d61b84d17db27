using Engine.Content;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Keeps the sides apart until the round has begun for all.</summary>
internal sealed class Barrier : EntityListener<IB_SceneBlocker>
{
    [Serialized]
    internal SceneObject _field = null!;

    protected override void LateUpdate() => _field.IsActive = State.WantBlockersOn;
}
