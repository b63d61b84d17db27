using Engine.Content;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Hides its bearer from those who mark targets.</summary>
public sealed class StealthBuffComponent : AttachedBuffComponent
{
    [Serialized]
    internal bool _isUnseen;

    [Serialized]
    internal bool _isSilent;

    protected override void Attach(BuffReceiver bearer)
    {
        if (HasStateAuthority && _isUnseen)
        {
            bearer.SceneObject.Get<Spottable>()?.IncrementUnspottable();
        }
    }

    protected override void Detach(BuffReceiver bearer)
    {
        if (HasStateAuthority && _isUnseen)
        {
            bearer.SceneObject.Get<Spottable>()?.DecrementUnspottable();
        }
    }
}
