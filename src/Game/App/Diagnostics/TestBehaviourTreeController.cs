using Engine.Behaviours;
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>Gives a character another mind while he acts.</summary>
public sealed class TestBehaviourTreeController : Component
{
    [Serialized]
    internal BehaviourTree _behaviourToSwitchTo = null!;

    [AutoGet]
    internal BehaviourTreeOwner _behaviorTreeOwner = null!;

    public void SwitchToBehaviour()
    {
        _behaviorTreeOwner.StopTree();
        _behaviorTreeOwner.Switch(_behaviourToSwitchTo, onDone: _behaviorTreeOwner.StartTree);
    }
}
