using Engine.Content;
using Engine.Injection;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Has a marker stand at the first shut door on the way to its thing, until none is left.</summary>
public sealed class NextDoor : Component, ITraversalProvider
{
    private const float Period = 0.5f;

    /// <summary>What no hand opens, a vault's door say, is gone through in thought only if there is no other way.</summary>
    private const uint CostOfSealed = 100 * NavigationSearch.CostPerMetre;

    /// <summary>At either end of a link: nobody is sent to shoot a lock while a door nearby opens quietly.</summary>
    private const uint CostOfForcing = 15 * NavigationSearch.CostPerMetre;

    private static readonly Vector3 OverHandle = new(0, 1.6f, 0);

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Inject]
    private CameraManager _cameraManager = null!;

    private Throttler _throttler = new(Period, offset: Period);
    private Transform? _thing;
    private Vector3 _overThing;

    /// <summary>Through whatever a hand, a pick or a shot opens, and not by the police's ropes and windows.</summary>
    public bool CanTraverse(NavigationSearch search, NavigationNode node) =>
        node is { IsWalkable: true, Link: null or DoorLink };

    public uint GetTraversalCost(NavigationSearch search, NavigationNode node) =>
        search.PenaltyOf(node)
        + (
            node.Tag == (int)NodeLinkTags.Disabled ? CostOfSealed
            : node.Link is DoorLink { _isForHands: false } ? CostOfForcing
            : 0
        );

    protected override void Start()
    {
        (_thing, _overThing) = (_screenTracker.TargetTransform, _screenTracker.Offset);
        PointAhead();
    }

    protected override void Update()
    {
        if (_throttler.TryTick(Clock.DeltaTime))
        {
            PointAhead();
        }
    }

    private void PointAhead()
    {
        if (!_thing.IsAlive())
        {
            return;
        }

        (_screenTracker.TargetTransform, _screenTracker.Offset) = FindDoor(_thing.Position) is { } door
            ? (door.Transform, OverHandle)
            : (_thing, _overThing);
    }

    private Door? FindDoor(Vector3 goal)
    {
        var navigation = Application.Navigation;
        var way = navigation.Rent<NavigationPath>();
        way.Setup(_cameraManager.MainCamera.Transform.Position, goal);
        way.TraversalProvider = this;
        navigation.Run(way);
        Door? door = null;
        for (var index = 0; index < way.Nodes.Count && door is null; index++)
        {
            door = way.Nodes[index].Link?.SceneObject.GetInParents<Door>() is { DoorOpenTime: 0 } shut ? shut : null;
        }

        way.Release();
        return door;
    }
}
