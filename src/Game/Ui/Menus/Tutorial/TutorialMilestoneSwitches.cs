using Engine.Content;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Switches something on or off by a flag for each state of a milestone.</summary>
public abstract class TutorialMilestoneSwitch : Component, ITutorialMilestoneListener
{
    [Serialized]
    internal bool _inactiveState;

    [Serialized]
    internal bool _activeState;

    [Serialized]
    internal bool _completeState;

    [Serialized]
    internal bool _failedState;

    public void OnMilestoneStateChange(TutorialMilestoneFacade.State state) =>
        Switch(
            state switch
            {
                TutorialMilestoneFacade.State.Inactive => _inactiveState,
                TutorialMilestoneFacade.State.Active => _activeState,
                TutorialMilestoneFacade.State.Failed => _failedState,
                TutorialMilestoneFacade.State.Completed => _completeState,
                _ => throw new ArgumentOutOfRangeException(nameof(state)),
            }
        );

    protected abstract void Switch(bool isOn);
}

public sealed class ActivationTutorialMilestoneListener : TutorialMilestoneSwitch
{
    [Serialized]
    internal SceneObject _targetSceneObject = null!;

    /// <summary>Whether the target is shown, for other presenters to follow.</summary>
    public ReactiveProperty<bool> SetActiveState { get; } = new(false);

    protected override void Switch(bool isOn)
    {
        _targetSceneObject.IsActive = isOn;
        SetActiveState.Value = isOn;
    }
}

public sealed class InteractableTutorialMilestoneListener : TutorialMilestoneSwitch
{
    [Serialized]
    internal Selectable _targetSelectable = null!;

    protected override void Switch(bool isOn) => _targetSelectable.Interactable = isOn;
}
