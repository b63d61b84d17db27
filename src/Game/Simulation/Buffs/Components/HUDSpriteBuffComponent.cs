using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Shows the buff on the HUD of whoever watches its bearer.</summary>
public sealed class HUDSpriteBuffComponent : AttachedBuffComponent
{
    [Serialized]
    internal Sprite _sprite = null!;

    public Sprite Sprite => _sprite;

    protected override void Attach(BuffReceiver bearer) => bearer.AddVisibleBuff(_buff);

    protected override void Detach(BuffReceiver bearer) => bearer.RemoveVisibleBuff(_buff);
}
