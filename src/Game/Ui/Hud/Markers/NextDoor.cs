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

    /// <summary>In canvas units, from one marker at a door to the next.</summary>
    private const float Spacing = 62;

    private static readonly Vector3 OverHandle = new(0, 1.6f, 0);

    /// <summary>Below 32. Where markers of several kinds stand at one door, the lowest keeps its place.</summary>
    [Serialized]
    internal int _kind;

    [AutoGet]
    internal ScreenTracker _screenTracker = null!;

    [Inject]
    private CameraManager _cameraManager = null!;

    private Throttler _throttler = new(Period, offset: Period);
    private Transform? _thing;
    private Vector3 _overThing;
    private Door? _door;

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

        _door = FindDoor(_thing.Position);
        (_screenTracker.TargetTransform, _screenTracker.Offset) = _door is null
            ? (_thing, _overThing)
            : (_door.Transform, OverHandle);
        _screenTracker.Aside = _door is null ? 0 : Spacing * CountLowerKindsThere();
    }

    private int CountLowerKindsThere()
    {
        var kinds = 0u;
        foreach (var marker in SceneObject.Parent!.Children)
        {
            if (marker.Get<NextDoor>() is { } other && other._kind < _kind && other._door == _door)
            {
                kinds |= 1u << other._kind;
            }
        }

        return BitOperations.PopCount(kinds);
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
