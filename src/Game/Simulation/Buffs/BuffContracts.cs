using Engine.Net;
using RadazUvodarIderezi.Scripts.Loadouts;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Whoever applies buffs. One source refreshes its buff on a receiver instead of adding a second.</summary>
public interface IBuffSource
{
    NetworkId GetSourceId();

    /// <summary>The character on whose behalf it does so; none if there is none.</summary>
    NetworkId GetSourceOwnerId();

    /// <summary>Told on the authority when a buff that it has applied ends.</summary>
    void OnBuffRemoved(Buff buff);
}

/// <summary>A component of a buff that an <see cref="EventListenerBuffComponent"/> beside it sets off.</summary>
public interface IBuffTriggerable
{
    void Trigger(int triggerValue, NetworkId triggeringBuffReceiverId);
}

/// <summary>A component of a buff that a <see cref="TimedIntervalBuffComponent"/> beside it sets off.</summary>
public interface IBuffUpdatable
{
    void IntervalUpdate();
}

/// <summary>Asked in every tick on the authority. A buff without any lasts until its receiver dies.</summary>
public interface IBuffRemoveCondition
{
    bool ShouldBeRemoved();
}

public interface IBuffProgressTracker
{
    /// <summary>From 0 to 1, how much of the buff is over.</summary>
    float GetProgress();
}

/// <summary>A component of a buff that describes itself to the loadout screens.</summary>
public interface IBuffSimplifiedStatProvider
{
    void PopulateSimplifiedStats(List<StatModel> outStats, int level);
}
