/*
 * Holds the networked state of one applied effect and passes the events of its life on to its
 * BuffComponents. The calls belong in this order: InitializeCachedData after the spawn,
 * OnBuffApplied, OnBuffRefreshed for a repeated application, and OnBuffRemoved at the end, with
 * ShouldBeRemoved telling whether that is due. Source, tracked receiver and target are networked
 * as ids, which a peer resolves through the Runner; a change of Target does so in OnTargetChanged.
 */
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>
/// A passing effect on a character or a device. It is a networked object whose components say what it does and when it
/// ends; the authority's <see cref="BuffReceiver"/> spawns it from its template.
/// </summary>
public sealed partial class Buff : NetworkBehaviour, IHaveShortId, IProvideSimplifiedStats
{
    /// <summary>
    /// Gathered on first use, so GetFirst and Has do not depend on Awake having run.
    /// </summary>
    private List<BuffComponent>? _buffComponents;
    /// <summary>
    /// Filled in Awake and, unlike BuffComponents, without asking for inactive ones.
    /// </summary>
    private List<IBuffRemoveCondition> _removeConditions = [];
    private List<IBuffProgressTracker> _progressTrackers = [];
    /// <summary>
    /// Not networked: it is null wherever InitializeCachedData has not run, and then OnBuffRemoved
    /// tells no source.
    /// </summary>
    private IBuffSource? _source;

    [Networked]
    public partial int Level { get; private set; }

    /// <summary>The same for every application of one template by one source.</summary>
    [Networked]
    public partial uint BuffId { get; private set; }

    [Networked]
    public partial NetworkAssetId NetworkAssetId { get; private set; }

    [Networked]
    public partial NetworkId SourceId { get; private set; }

    [Networked]
    public partial NetworkId SourceOwnerId { get; private set; }

    /// <summary>Somebody else whom the buff has to do with, such as the one who set fire to its bearer.</summary>
    [Networked]
    public partial NetworkId TrackedBuffRecevierId { get; private set; }

    /// <summary>When it was last applied or refreshed.</summary>
    [Networked]
    public partial float StartTime { get; private set; }

    [Networked]
    public partial int StackCount { get; private set; }

    /// <summary>
    /// ChangeStackCountFlat only ever raises it, even when StackCount falls.
    /// </summary>
    [Networked]
    public partial int HighestStackCount { get; private set; }

    [Networked(nameof(OnTargetChanged))]
    public partial NetworkId Target { get; private set; }

    public ShortId ShortId => SceneObject.Name;

    /// <summary>Who bears it. Null before it is applied.</summary>
    public BuffReceiver? BuffReceiver { get; private set; }

    /// <summary>Also those of a template.</summary>
    private List<BuffComponent> BuffComponents =>
        _buffComponents ??= SceneObject.GetAllInChildren<BuffComponent>(includeInactive: true);

    /// <summary>On the authority, right after the spawn.</summary>
    public void InitializeCachedData(
        NetworkAssetId networkAssetId,
        IBuffSource? source,
        int level,
        BuffReceiver? trackedBuffReceiver
    )
    {
        _source = source;
        (NetworkAssetId, Level, StartTime) = (networkAssetId, level, Runner.SimulationTime);
        (SourceId, SourceOwnerId) = (source?.GetSourceId() ?? default, source?.GetSourceOwnerId() ?? default);
        TrackedBuffRecevierId = trackedBuffReceiver?.Object.Id ?? default;
        // Reads SourceId and TrackedBuffRecevierId, so both must be set before. The level is left
        // out, so the same buff applied at another level keeps its id.
        BuffId = BuffUtils.GenerateBuffID(networkAssetId.Value, SourceId, TrackedBuffRecevierId);
    }

    public void OnBuffApplied(BuffReceiver target)
    {
        BuffReceiver = target;
        foreach (var component in BuffComponents)
        {
            component.OnBuffApplied();
        }

        // Comes last, so that the components have handled the application before the change of
        // Target can lead to OnTargetChanged.
        Target = target.Object.Id;
    }

    public void OnBuffRefreshed()
    {
        // Set before the components are told, so that one which reads StartTime in its callback
        // sees the new value. The stack count is not touched here.
        StartTime = Runner.SimulationTime;
        foreach (var component in BuffComponents)
        {
            component.OnBuffRefreshed();
        }
    }

    public void OnBuffRemoved()
    {
        foreach (var component in BuffComponents)
        {
            component.OnBuffRemoved();
        }

        // Comes after the components, so the source hears of the end once they have had their
        // turn.
        _source?.OnBuffRemoved(this);
    }

    public bool ShouldBeRemoved()
    {
        // A single condition that holds is enough, and the rest are then not asked.
        foreach (var condition in _removeConditions)
        {
            if (condition.ShouldBeRemoved())
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>From 0 to 1; 0 if nothing limits it.</summary>
    public float GetProgress()
    {
        var progress = 0f;
        foreach (var tracker in _progressTrackers)
        {
            // The tracker that is furthest along wins: 0.3 and 0.7 give 0.7.
            progress = Math.Max(progress, tracker.GetProgress());
        }

        return progress;
    }

    /// <summary>
    /// Judged by the components present, so one buff can be of several types at once. A type not
    /// listed here gives false.
    /// </summary>
    public bool IsBuffType(BuffType buffType) =>
        buffType switch
        {
            BuffType.StatChange => Has<StatModifiersBuffComponent>(),
            BuffType.HealthChange => Has<HealthValueChangeBuffComponent>(),
            BuffType.ArmorChange => Has<ArmorValueChangeBuffComponent>(),
            BuffType.AmmoChange => Has<AmmoValueChangeBuffComponent>(),
            _ => false,
        };

    /// <summary>
    /// The caller names the level and the networked Level is not read, so a template can be
    /// described for a level of choice.
    /// </summary>
    public void PopulateSimplifiedStats(List<StatModel> outStats, int level) =>
        SceneObject
            .GetAllInChildren<IBuffSimplifiedStatProvider>(includeInactive: true)
            .ForEach(provider => provider.PopulateSimplifiedStats(outStats, level));

    /// <summary>On the authority. It never falls below 0.</summary>
    public void ChangeStackCountFlat(int changeValue, BuffValueChangeType changeType, bool triggerOnChanged)
    {
        if (!HasStateAuthority)
        {
            return;
        }

        // Kept to tell the real change from the one asked for: a Decrease by 5 from 2 stops at 0,
        // and the components are told -2. If the count was already 0, no event follows.
        var before = StackCount;
        StackCount = Math.Max(
            0,
            changeType switch
            {
                BuffValueChangeType.Set => changeValue,
                BuffValueChangeType.Increase => before + changeValue,
                BuffValueChangeType.Decrease => before - changeValue,
                _ => before,
            }
        );
        HighestStackCount = Math.Max(HighestStackCount, StackCount);
        if (triggerOnChanged && StackCount != before)
        {
            TriggerInternalEvent(StackCount - before, Object.Id, InternalBuffEventType.StackCountChanged);
        }
    }

    /// <summary>The same by a share of the present stacks.</summary>
    public void ChangeStackCountScalar(float changeValue, BuffValueChangeType changeType, bool triggerOnChanged) =>
        ChangeStackCountFlat((int)(StackCount * changeValue), changeType, triggerOnChanged);

    /// <summary>
    /// Calls the components on this peer only; nothing here passes the event to the others.
    /// </summary>
    public void TriggerInternalEvent(
        int triggerValue,
        NetworkId triggeringBuffReceiverId,
        InternalBuffEventType eventType
    )
    {
        foreach (var component in BuffComponents)
        {
            component.OnInternalEvent(triggerValue, triggeringBuffReceiverId, eventType);
        }
    }

    /// <summary>The character on whose behalf it was applied.</summary>
    public BuffReceiver? GetSourceBuffReceiver() => Runner.FindBehaviour<BuffReceiver>(SourceOwnerId);

    public BuffReceiver? GetTrackedBuffReceiver() => Runner.FindBehaviour<BuffReceiver>(TrackedBuffRecevierId);

    public bool Has<T>()
        where T : BuffComponent => GetFirst<T>() is not null;

    public T? GetFirst<T>()
        where T : BuffComponent
    {
        foreach (var component in BuffComponents)
        {
            if (component is T found)
            {
                return found;
            }
        }

        return null;
    }

    protected override void Awake()
    {
        _removeConditions = SceneObject.GetAllInChildren<IBuffRemoveCondition>();
        _progressTrackers = SceneObject.GetAllInChildren<IBuffProgressTracker>();
    }

    /// <summary>
    /// Drops references from an earlier use of the object. It has to run before
    /// InitializeCachedData, or the source set there would be lost.
    /// </summary>
    protected override void Spawned() => (_source, BuffReceiver) = (null, null);

    private void OnTargetChanged()
    {
        // On a peer where OnBuffApplied is not called, this is the only place that gives
        // BuffReceiver a value.
        BuffReceiver = Runner.FindBehaviour<BuffReceiver>(Target);
        foreach (var component in BuffComponents)
        {
            component.OnTargetChanged(BuffReceiver);
        }
    }
}
