/*
 * Answers a trigger by applying its template to the source's owner, the bearer or whoever
 * triggered it, as _targetingType says. Find resolves both that target and the receiver which the
 * new buff tracks.
 */
using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// Gives a further buff to somebody when it is set off. It counts as the source of its own buff, so doing it again
/// refreshes what it has given.
/// </summary>
public sealed class TriggeredBuffApplierBuffComponent : BuffComponent, IBuffSource, IBuffTriggerable
{
    [Serialized]
    internal Buff _buffTemplate = null!;

    [Serialized]
    internal BuffTargetingType _targetingType;

    [Serialized]
    internal BuffTargetingType _trackedBuffReceiverType;

    [Serialized]
    internal bool _setStackCountToTriggerValue;

    /// <summary>
    /// Hands on the source of its own buff instead of an id of its own, so appliers with the same
    /// source, template and tracked receiver refresh one buff on a target.
    /// </summary>
    NetworkId IBuffSource.GetSourceId() => _buff.SourceId;

    NetworkId IBuffSource.GetSourceOwnerId() => _buff.SourceOwnerId;

    void IBuffSource.OnBuffRemoved(Buff buff) { }

    public void Trigger(int triggerValue, NetworkId triggeringBuffReceiverId)
    {
        // The buff may have gone by now, if a component triggered before this one ended it.
        if (
            !HasStateAuthority
            || !_buff.HasValidObject()
            || !triggeringBuffReceiverId.IsValid
            || Find(_targetingType, triggeringBuffReceiverId) is not { } target
        )
        {
            return;
        }

        var applied = target.UpdateOrAddBuff(
            _buffTemplate,
            _buff.Level,
            this,
            Find(_trackedBuffReceiverType, triggeringBuffReceiverId)
        );
        // Adds to the stacks instead of setting them: triggers of 5 and then 3 ask for 5 and 3
        // more.
        if (_setStackCountToTriggerValue)
        {
            applied.ChangeStackCountFlat(triggerValue, BuffValueChangeType.Increase, triggerOnChanged: false);
        }
    }

    private BuffReceiver? Find(BuffTargetingType type, NetworkId triggering) =>
        type switch
        {
            BuffTargetingType.SourceOwner => _buff.GetSourceBuffReceiver(),
            BuffTargetingType.TargetBuffReceiver => _buff.BuffReceiver,
            BuffTargetingType.TriggeringBuffReceiver => Runner.FindBehaviour<BuffReceiver>(triggering),
            _ => null,
        };
}
