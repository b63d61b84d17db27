using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Completes its listener's milestone when the button is pressed.</summary>
public sealed class UIButtonTutorialMilestoneCompleter : Component
{
    [AutoGet]
    internal TutorialMilestoneListener _tutorialMilestoneListener = null!;

    [AutoGet]
    internal SmartButton _button = null!;

    [Inject]
    private void Inject(TutorialMilestoneFacade facade) =>
        _button
            .OnClickAsObservable()
            .Subscribe(_ => facade.Complete(_tutorialMilestoneListener.Milestone))
            .AddTo(SceneObject);
}

/// <summary>Completes its listener's milestone when what the button starts has succeeded.</summary>
public sealed class AsyncButtonTutorialMilestoneCompleter : Component
{
    [AutoGet]
    internal TutorialMilestoneListener _tutorialMilestoneListener = null!;

    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Inject]
    private void Inject(TutorialMilestoneFacade facade) =>
        _asyncButton.Button.OnClickAsObservable().Subscribe(_ => OnTaskComplete(facade).Forget()).AddTo(SceneObject);

    private async Task OnTaskComplete(TutorialMilestoneFacade facade)
    {
        // The button may hear of the click after this does.
        await Frame.Next();
        await _asyncButton.WaitForTaskToComplete();
        facade.Complete(_tutorialMilestoneListener.Milestone);
    }
}
