/*
 * Narrows a side job's event stream to matches that fit the job. The base class takes one value of
 * the match from ValueOf and lets events pass while the list from AllowedBy contains it; each
 * subclass supplies that pair for one trait. SideJobBehaviour adds a filter only where the job's
 * list has entries, which matters because an empty list would let nothing through.
 */
using System.Reactive.Linq;
using Engine.Scenes;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.SideJobs;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Lets events through only in the matches that its side job is for.</summary>
public abstract class SideJobFilter<TValue> : Component, IFilterEventStream
{
    public IObservable<T> ApplyFilter<T>(
        IObservable<T> events,
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    )
    {
        // On an object without a SideJobBehaviour the stream is handed back unchanged.
        if (SceneObject.Get<SideJobBehaviour>() is not { } sideJob)
        {
            return events;
        }

        // Read once, when the filter is applied, whereas the allowed list is looked up again at
        // each event. A job that lists two districts gets events in a match in either of them, and
        // none in a third.
        var value = ValueOf(matchConfig, matchMode, matchInstanceData, matchInput);
        return events.Where(_ => AllowedBy(sideJob.SideJobConfig).Contains(value));
    }

    protected abstract IReadOnlyList<TValue> AllowedBy(SideJobConfig config);

    protected abstract TValue ValueOf(
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    );
}

public sealed class DifficultyFilter : SideJobFilter<Difficulty>
{
    protected override IReadOnlyList<Difficulty> AllowedBy(SideJobConfig config) => config.Difficulties;

    protected override Difficulty ValueOf(
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    ) => matchInstanceData.Difficulty;
}

/// <summary>
/// The district comes from the matchmaking queue entry in the match input, not from the match
/// config.
/// </summary>
public sealed class DistrictFilter : SideJobFilter<District>
{
    protected override IReadOnlyList<District> AllowedBy(SideJobConfig config) => config.Districts;

    protected override District ValueOf(
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    ) => matchInput.MatchmakingQueueEntry.District;
}

/// <summary>
/// Compares the config's id as a string. It may be null, and a null passes only if the list
/// contains null.
/// </summary>
public sealed class MatchConfigFilter : SideJobFilter<string?>
{
    protected override IReadOnlyList<string?> AllowedBy(SideJobConfig config) => config.MatchConfigShortIds;

    protected override string? ValueOf(
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    ) => matchConfig.Id.Value;
}

/// <summary>
/// Goes by the category that the running mode itself reports.
/// </summary>
public sealed class MatchModeCategoryFilter : SideJobFilter<MatchModeCategory>
{
    protected override IReadOnlyList<MatchModeCategory> AllowedBy(SideJobConfig config) => config.MatchModeCategories;

    protected override MatchModeCategory ValueOf(
        MatchConfig matchConfig,
        MatchMode matchMode,
        MatchInstanceData matchInstanceData,
        MatchInput matchInput
    ) => matchMode.MatchModeCategory;
}
