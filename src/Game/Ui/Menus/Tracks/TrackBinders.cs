using Engine.Async;
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Progression;

/// <summary>Binds what is below it to one of the player's tracks.</summary>
public sealed class StaticProgressionTrackBinder : GetComponentsBinder<ProgressionTrackComponent>
{
    [Serialized]
    internal ShortId _progressionTrackId;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    protected override ProgressionTrackComponent GetModel() =>
        _progressionTrackFacade.GetProgressionTrack(_progressionTrackId);
}

/// <summary>Turns experience into levels each time that its screen appears, and has rewards lead back there.</summary>
public sealed class RefreshProgressionTrackOnEnable : AppearingPresenter<ProgressionTrackComponent>
{
    [field: Serialized]
    public string NodeName { get; set; } = "";

    [Inject]
    private UiGraphRoot _uiGraphRoot = null!;

    [Inject]
    private GlobalTweenQueue _globalTweenQueue = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    protected override void OnAppeared(ProgressionTrackComponent model) => Refresh(model).Forget();

    private async Task Refresh(ProgressionTrackComponent track)
    {
        _uiGraphRoot.PreviousProgressionNode = _uiGraphRoot.GetNode(NodeName);
        _globalTweenQueue.AddToQueue(await _progressionTrackFacade.RefreshProgressionTrack(track.ShortId));
    }
}
