using Engine.Reactive;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Knows how far the player is in the tutorial. Only what is completed is stored; the other states follow from it.</summary>
public sealed partial class TutorialMilestoneFacade(
    GlobalModel globalModel,
    IPushGlobalEntityObjectModels pushGlobalEntityObjectModels,
    ILogger logger,
    AnalyticsFacade analyticsFacade,
    GlobalAssetReferences globalAssetReferences,
    SimpleAnalyticsFacade simpleAnalyticsFacade,
    FirearmCatalogue firearmCatalogue,
    JsonSerializer jsonSerializer
)
{
    private readonly Dictionary<ShortId, ReactiveProperty<State>> _stateProperties = [];
    private readonly Dictionary<ShortId, List<TutorialMilestoneAsset>> _dependentsMap = [];

    public enum State
    {
        /// <summary>Waits for a milestone that it depends on.</summary>
        Inactive,
        Active,
        Failed,
        Completed,
    }

    private HashSet<ShortId> Completed => globalModel.TutorialMilestoneState.CompletedMilestones;

    public bool IsCompleted(TutorialMilestoneAsset milestone) => Completed.Contains(milestone.ShortId);

    public State EvaluateCurrentState(TutorialMilestoneAsset milestone) =>
        IsCompleted(milestone) ? State.Completed
        : milestone.Dependencies.All(IsCompleted) ? State.Active
        : State.Inactive;

    /// <summary>Tells the state now, and each change within the call that makes it.</summary>
    public IDisposable BindToState(TutorialMilestoneAsset milestone, Action<State> observer) =>
        StateOf(milestone).Subscribe(observer);

    /// <summary>Completes the milestone once. One that is still inactive needs <paramref name="force"/>.</summary>
    public void Complete(TutorialMilestoneAsset milestone, bool force = false)
    {
        var state = StateOf(milestone);
        if ((!force && state.Value == State.Inactive) || !Completed.Add(milestone.ShortId))
        {
            return;
        }

        analyticsFacade.WriteLocalPlayerEventAsync("TutorialMilestoneComplete", "Id", milestone.ShortId);
        simpleAnalyticsFacade.WriteBreadcrumbEvent($"TUTORIAL_{milestone.ShortId}");
        if (milestone.WriteCompleteTutorialEvent)
        {
            simpleAnalyticsFacade.WriteCompleteTutorial();
        }

        if (milestone.SaveWhenComplete)
        {
            Save();
        }

        state.Value = State.Completed;
        foreach (var dependent in DependentsOf(milestone))
        {
            StateOf(dependent).Value = EvaluateCurrentState(dependent);
        }
    }

    /// <summary>Takes the milestone back, with all that are active or completed because of it.</summary>
    public void Fail(TutorialMilestoneAsset milestone)
    {
        var state = StateOf(milestone);
        if (state.Value == State.Inactive)
        {
            throw new InvalidOperationException("Cannot fail an Inactive milestone");
        }

        state.Value = State.Failed;
        Completed.Remove(milestone.ShortId);
        Save();
        foreach (
            var dependent in DependentsOf(milestone)
                .Where(each => StateOf(each).Value is State.Active or State.Completed)
        )
        {
            Fail(dependent);
        }
    }

    private void Save() =>
        pushGlobalEntityObjectModels.PushGlobalEntityObjectModels([globalModel.TutorialMilestoneState]);

    /// <summary>The milestones that depend on this one. It is a copy, since an observer may bind further ones.</summary>
    private TutorialMilestoneAsset[] DependentsOf(TutorialMilestoneAsset milestone) =>
        [.. _dependentsMap.GetValueOrDefault(milestone.ShortId) ?? []];

    private ReactiveProperty<State> StateOf(TutorialMilestoneAsset milestone)
    {
        if (_stateProperties.TryGetValue(milestone.ShortId, out var state))
        {
            return state;
        }

        // Whatever has a state follows its dependencies, bound or not: else one that was completed too early would stay inactive.
        foreach (var dependency in milestone.Dependencies)
        {
            Shared.Utils.DictionaryExtensions.AddToMultiDict(_dependentsMap, dependency.ShortId, milestone);
        }

        return _stateProperties[milestone.ShortId] = new(EvaluateCurrentState(milestone));
    }
}
