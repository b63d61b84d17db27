using Content.Levels;
using Engine.Input;
using Engine.Mathematics;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using Support;

namespace Crews;

// How he gets about: he opens the doors on his way, walks round their leaves, and waits where he would be seen.
internal sealed partial class Burglar : ITraversalProvider
{
    private const int PlainGround = 0;

    /// <summary>Seconds for one way. A guard who has come to look at something may stand in it for two minutes.</summary>
    private const float Patience = 220;

    /// <summary>Metres that he would rather walk than open a door.</summary>
    private const uint DoorCost = 4;

    /// <summary>Metres that he would rather walk than show himself to a camera.</summary>
    private const uint Detour = 9;

    private readonly Dictionary<NavigationNode, bool> _watchedGround = [];
    private readonly HashSet<string> _avoided = [];
    private bool _isCrouching;

    /// <summary>He leaves these doors shut.</summary>
    public void Avoid(params string[] doors) => _avoided.UnionWith(doors);

    public void GoTo(float x, float z, float floor) => GoTo(new Vector3(x, floor, z));

    public void GoTo(Vector3 place, float within = 0.4f)
    {
        var (patience, last, lastMove) = (Seconds + Patience, Position, Seconds);
        while (
            Vector3.Distance(Position, place) > within + 0.3f && DistanceTo(place) > 0.05f || DistanceTo(place) > within
        )
        {
            if (Seconds > patience)
            {
                throw new HeistFailed($"does not get from {Position} to {place}");
            }

            Advance(place);
            if (SeesOfficer)
            {
                patience = Seconds + 150;
            }

            if (Vector3.Distance(Position, last) > 0.5f)
            {
                (last, lastMove) = (Position, Seconds);
            }
            else if (_isHeld)
            {
                lastMove = Seconds;
            }
            else if (Seconds - lastMove > 1.5f)
            {
                Hands.Release(Key.W);
                GetFree();
                lastMove = Seconds;
            }
        }

        Hands.Release(Key.W);
        Crouch(false);
        Step(2);
    }

    /// <summary>From behind the leaf of a door the way leads back, and round its end.</summary>
    private void GetFree()
    {
        var door = Player.All<Door>().FindAll(static door => door.IsWideOpen).MinBy(AwayFrom);
        if (door is null || AwayFrom(door) > 2 || (int)Seconds % 3 == 0)
        {
            StepAside((int)Seconds % 12);
            return;
        }

        var front = FrontOf(door, distance: 1.7f);
        var back = Vector3.Transform(Vector3.UnitZ, door.Transform.Rotation);
        foreach (var corner in (Vector3[])[Position + back * Vector3.Dot(front - Position, back), front])
        {
            for (var tick = 0; tick < 50 && DistanceTo(corner) > 0.2f; tick++)
            {
                Head(corner);
            }
        }

        Head(Position);
    }

    private float AwayFrom(Door door) => Vector3.Distance(door.Transform.Position, Position);

    /// <summary>Steps can be heard behind somebody's back.</summary>
    private void Crouch(bool isWished)
    {
        if (isWished != _isCrouching)
        {
            _isCrouching = isWished;
            Player.Press(InputActionId.Action.Crouch);
        }
    }

    /// <summary>For a moment, or through the next shut door.</summary>
    private void Advance(Vector3 place)
    {
        var (way, door) = FindWay(place);
        if (
            door is not null
            && FrontOf(door) is var front
            && DistanceTo(front) < 0.45f
            && Math.Abs(front.Y - Position.Y) < 1
        )
        {
            Open(door);
        }
        else
        {
            Follow(door is null ? way : FindWay(FrontOf(door)).Way, 0.4f);
        }
    }

    bool ITraversalProvider.CanTraverse(NavigationSearch search, NavigationNode node) =>
        node.IsWalkable
        && node.Tag switch
        {
            PlainGround => node.Link is null,
            (int)NodeLinkTags.Disabled => search.CurrentNode is null
                || search.CurrentNode.Tag == node.Tag
                || CanOpen(node.Position, search.CurrentNode.Position),
            _ => false,
        };

    uint ITraversalProvider.GetTraversalCost(NavigationSearch search, NavigationNode node) =>
        node.Penalty
        + (
            node.Tag == PlainGround || search.CurrentNode?.Tag == node.Tag
                ? 0
                : DoorCost * NavigationSearch.CostPerMetre
        )
        + (Hides && !_isSilencing && IsWatchedGround(node) ? Detour * NavigationSearch.CostPerMetre : 0);

    /// <summary>With his hands alone, from where he stands.</summary>
    private bool CanOpen(Vector3 threshold, Vector3 from)
    {
        var opening = _plan
            .Openings.Where(each => each.Opens is not [])
            .MinBy(each => Vector3.Distance(each.Sill.Position, threshold))!;
        var near = Survey.NearSideOf(opening, from);
        return !_avoided.Contains(opening.Id)
            && Array.Exists(
                opening.Opens,
                way =>
                    way is "hand" or "pick"
                    || (way == "KeycardVip" && Has(ObjectiveItemType.KeycardVip))
                    || way == $"inside:{near.Id}"
            );
    }

    private NavigationPath FindPath(Vector3 place) =>
        Player.Application.Navigation.Run(new NavigationPath(Position, place) { TraversalProvider = this });

    private bool CanReach(Vector3 place) => !FindPath(place).HasError;

    private (List<Vector3> Way, Door? Door) FindWay(Vector3 place)
    {
        var path = FindPath(place);
        if (path.HasError)
        {
            throw new HeistFailed($"knows no way from {Position} to {place}: {path.Error}");
        }

        var door = path.Nodes.Find(static node => node.Tag == (int)NodeLinkTags.Disabled) is { } threshold
            ? Player
                .All<Door>()
                .Where(static door => door.DoorOpenTime == 0)
                .MinBy(door => Vector3.Distance(door.Transform.Position, threshold.Position))
            : null;
        new FunnelModifier().Apply(path);
        return ([.. path.Points.Skip(1), place], door);
    }

    /// <summary>Where he stands to open it.</summary>
    private Vector3 FrontOf(Door door, float distance = 1.05f)
    {
        var through = Vector3.Transform(Vector3.UnitZ, door.Transform.Rotation);
        var side = MathF.Sign(Vector3.Dot(Position - door.Transform.Position, through));
        return door.Transform.Position + through * (side * distance);
    }

    private void Open(Door door)
    {
        Hands.Release(Key.W);
        _doorToOpen = door;
        AwaitCalm(seconds: 2);
        _doorToOpen = null;
        Use(door.Transform.Position + new Vector3(0, 1.2f, 0), () => door.DoorOpenTime > 0, 4, $"open {door.Name}");
        Until(() => door.IsWideOpen, seconds: 8);
        Step(6);
    }

    /// <summary>Along a way for a moment, unless somebody would see him there.</summary>
    private void Follow(List<Vector3> way, float seconds)
    {
        _isHeld = MustWait(way);
        if (_isHeld)
        {
            Hands.Release(Key.W);
            StepBack();
            Defend();
            return;
        }

        LeaveCrumb();
        Crouch(Hides && !_isSilencing && _watchers.Exists(IsInEarshot));
        Step();
        var next = 0;
        for (var end = Seconds + seconds; Seconds < end && next < way.Count; )
        {
            if (DistanceTo(way[next]) < 0.25f)
            {
                next++;
                continue;
            }

            if (Hands.TurnTowards(Player.Hero, way[next], isLevel: true) < 15)
            {
                Hands.Press(Key.W);
            }
            else
            {
                Hands.Release(Key.W);
            }

            Step();
            if (Defend())
            {
                return;
            }
        }

        if (next == way.Count)
        {
            Hands.Release(Key.W);
        }
    }

    private float LengthOf(List<Vector3> way) => way.Prepend(Position).Zip(way, Vector3.Distance).Sum();

    private float DistanceTo(Vector3 place) => (place - Position).Flat.Length();
}
