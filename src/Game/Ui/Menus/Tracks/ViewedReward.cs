using Engine.Injection;
using Engine.Reactive;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Puts its reward in view at a click on any button below it.</summary>
public sealed class SetViewedRewardPresenter : ComponentPresenter<RewardModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(RewardModel model) =>
        SceneObject
            .GetAllInChildren<SmartButton>()
            .ConvertAll(button =>
                button.OnClickAsObservable().Subscribe(_ => _globalModel.ViewedRewardEntry.Value = model)
            );
}

/// <summary>Shows the reward that is in view.</summary>
public sealed class CurrentlyViewedRewardEntryBinder : GetComponentsReactiveBinder<RewardModel>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override IReadOnlyReactiveProperty<RewardModel?> GetModel() => _globalModel.ViewedRewardEntry;
}

/// <summary>Starts its screen with the last and grandest reward of the track in view.</summary>
public sealed class ViewGrandestReward : AppearingPresenter<ProgressionTrackComponent>
{
    [Inject]
    private GlobalModel _globalModel = null!;

    protected override void OnAppeared(ProgressionTrackComponent model)
    {
        if (_globalModel.ViewedRewardEntry.Value?.ProgressionTrackComponent != model)
        {
            _globalModel.ViewedRewardEntry.Value = model.GetLevelModels()[^1].Rewards[^1];
        }
    }
}
