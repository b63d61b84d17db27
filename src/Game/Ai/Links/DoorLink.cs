using Engine.Content;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>One way through a doorway. Whoever takes it opens the door.</summary>
public sealed class DoorLink : NavigationLink
{
    /// <summary>A second's walk, so that an open door is simply walked through.</summary>
    private const uint CostOfOpening = 4000;

    private TriggerBehaviour? _triggerBehaviour;

    public DoorLink() => Tag = (int)NodeLinkTags.DoorLink;

    /// <summary>Whether hands open it from this side, without a card or a shot.</summary>
    [Serialized]
    internal bool _isForHands = true;

    /// <summary>Null in an empty doorway.</summary>
    public Door? Door { get; private set; }

    public void Initialize(Door door) => (Door, _triggerBehaviour) = (door, door.SceneObject.Get<TriggerBehaviour>());

    public void OpenDoor() => _triggerBehaviour?.Trigger();

    protected override void OnConnected() => StartNode!.Penalty = CostOfOpening;
}
