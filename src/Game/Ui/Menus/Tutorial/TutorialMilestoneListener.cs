using Engine.Content;
using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Lobby;

public interface ITutorialMilestoneListener
{
    void OnMilestoneStateChange(TutorialMilestoneFacade.State state);
}

/// <summary>Tells the listeners on its object the state of a milestone.</summary>
public sealed class TutorialMilestoneListener : Component
{
    [Serialized]
    internal TutorialMilestoneAsset _milestone = null!;

    public TutorialMilestoneAsset Milestone => _milestone;

    [Inject]
    private void Inject(TutorialMilestoneFacade facade)
    {
        foreach (var listener in SceneObject.GetAll<ITutorialMilestoneListener>())
        {
            facade.BindToState(_milestone, listener.OnMilestoneStateChange).AddTo(SceneObject);
        }
    }
}
