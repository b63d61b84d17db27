/*
 * Polls an objective in each tick on the state authority, and fires the trigger once the condition
 * has been met and the delay since activation is over. The subclasses supply only the condition,
 * IsDue.
 */
using Engine.Content;
using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Fires once an objective has come far enough, and no sooner than a delay after it became the current one.</summary>
public abstract class TriggerOnObjective : SimulationBehaviour
{
    [AutoGet(AutoGetStrategy.Parents)]
    internal LevelObjective _levelObjective = null!;

    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    [Serialized]
    internal float _triggerDelay;

    private bool _triggering;

    protected abstract bool IsDue { get; }

    protected override void Spawned() => _triggering = false;

    protected override void Tick()
    {
        if (!HasStateAuthority || _triggerBehaviour.Triggered)
        {
            return;
        }

        // Latched, so a condition that held in one tick still counts if it has lapsed when the
        // delay ends.
        _triggering |= IsDue;
        if (_triggering && Runner.SimulationTime >= _levelObjective.ActivateTime + _triggerDelay)
        {
            _triggerBehaviour.Trigger();
        }
    }
}

public sealed class TriggerOnObjectiveStart : TriggerOnObjective
{
    /// <summary>
    /// Completion counts as well, for an objective that was never seen as the current one.
    /// </summary>
    protected override bool IsDue => _levelObjective.IsCurrentObjective.Value || _levelObjective.IsComplete;
}

public sealed class TriggerOnObjectiveComplete : TriggerOnObjective
{
    protected override bool IsDue => _levelObjective.IsComplete;
}
