/*
 * Raises the bearer's unspottable, unseen and silent counts on attaching and lowers the same ones
 * on detaching, on the authority only. A bearer without Spottable or Perceived skips that part.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Hides its bearer from guards, and from those who mark targets.</summary>
public sealed class StealthBuffComponent : AttachedBuffComponent
{
    [Serialized]
    internal bool _isUnseen;

    [Serialized]
    internal bool _isSilent;

    protected override void Attach(BuffReceiver bearer)
    {
        if (!HasStateAuthority)
        {
            return;
        }

        var perceived = bearer.SceneObject.Get<Perceived>();
        if (_isUnseen)
        {
            // Counted, so that two such buffs can overlap and the end of one does not undo the
            // other. Each increment needs its decrement in Detach, under the same flag.
            bearer.SceneObject.Get<Spottable>()?.IncrementUnspottable();
            perceived?.IncrementUnseen();
        }

        if (_isSilent)
        {
            perceived?.IncrementSilent();
        }
    }

    protected override void Detach(BuffReceiver bearer)
    {
        if (!HasStateAuthority)
        {
            return;
        }

        var perceived = bearer.SceneObject.Get<Perceived>();
        if (_isUnseen)
        {
            bearer.SceneObject.Get<Spottable>()?.DecrementUnspottable();
            perceived?.DecrementUnseen();
        }

        if (_isSilent)
        {
            perceived?.DecrementSilent();
        }
    }
}
