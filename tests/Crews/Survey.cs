/*
 * Floods the navigation graph from the crew's spawn and lets every thing used or key gained open
 * further ground, until a round brings nothing new; what is still out of reach then is a fault.
 * FaultsOf checks the guards' rounds once, then draws the set pieces of each seed and walks them
 * with a Survey of its own. The sets of nodes, things and keys belong to one walk and only grow
 * during it. The plan, the ground and the table of nodes beside each place are shared by all the
 * walks.
 */
using Content.Levels;
using Engine.Mathematics;
using Engine.Navigation;
using Microsoft.Extensions.Logging.Abstractions;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Shared.Progression;
using Support;

namespace Crews;

/// <summary>
/// Walks through a house in thought, on the ground that its level has, and opens, takes and uses whatever can be reached:
/// is there anything that a draw puts out of everybody's reach?
/// </summary>
internal sealed class Survey
{
    /// <summary>
    /// How far away a thing may be and still be touched, measured over the ground without the
    /// height.
    /// </summary>
    private const float Arm = 1.7f;

    /// <summary>Out of everybody's reach, and only there to be seen.</summary>
    private static readonly string[] Scenery = ["covered board", "closed sign", "postponed", "closed house"];

    private readonly LevelPlan _plan;
    private readonly NavigationWorld _ground;
    private readonly HashSet<NavigationNode> _reached = [];
    private readonly HashSet<string> _done = [];
    private readonly HashSet<string> _keys = [];

    /// <summary>The ground from which each place can be touched, which is the same in all evenings.</summary>
    private readonly Dictionary<Vector3, NavigationNode[]> _besides;

    private Survey(LevelPlan plan, NavigationWorld ground, Dictionary<Vector3, NavigationNode[]> besides) =>
        (_plan, _ground, _besides) = (plan, ground, besides);

    /// <summary>What is amiss in the evenings that these seeds draw.</summary>
    public static IEnumerable<string> FaultsOf(TestMatch match, Difficulty difficulty, int seeds)
    {
        var pieces = PiecesOf(match);
        var plan = PlanReader.Read(pieces.Scene!);
        var ground = match.Host.Application.Navigation;
        var (faults, besides) = (FaultsOfRounds(plan, ground).ToList(), new Dictionary<Vector3, NavigationNode[]>());
        for (var seed = 0; seed < seeds; seed++)
        {
            // The draw names its pieces, and the plan knows them by the same names as Id; only
            // those that were drawn are walked.
            var drawn = new SetPieceDraw(pieces, seed, difficulty, NullLogger.Instance)
                .Draw()
                .Select(each => each.Piece.Name)
                .ToHashSet();
            var survey = new Survey(plan, ground, besides);
            // Walk is an iterator that fills the sets of its survey as it runs; AddRange runs it
            // to the end, once for each survey.
            faults.AddRange(survey.Walk([.. plan.Pieces.Where(piece => drawn.Contains(piece.Id))]));
        }

        // Equal texts are put together, so a thing out of reach under three seeds gives one line
        // that ends in "in 3 draws".
        return faults.CountBy(static fault => fault).Select(static fault => $"{fault.Key}, in {fault.Value} draws");
    }

    /// <summary>What is drawn in a match, and of which plan.</summary>
    public static SetPieceConfigData PiecesOf(TestMatch match)
    {
        match.Host.Scope.Resolve<Locator<MatchConfig>>().TryGetInstance(out var config);
        return SetPieceConfigData.FromJson(config!.SetPieceConfigJson.Text);
    }

    /// <summary>Guards open doors that have a handle, and no others: what lies behind those they would never look after.</summary>
    private static IEnumerable<string> FaultsOfRounds(LevelPlan plan, NavigationWorld ground) =>
        from patrol in plan.Patrols
        from way in patrol.Ways
        let path = new NavigationPath(patrol.Points[way.From].Pose.Position, patrol.Points[way.To].Pose.Position)
        {
            TraversalProvider = new Guard(),
        }
        where ground.Run(path).HasError
        select $"no guard gets from {way.From} to {way.To} of '{patrol.Name}'";

    /// <summary>The room on that side of a door.</summary>
    public static PlanRoom NearSideOf(PlanOpening door, Vector3 from) =>
        Vector3.Dot(from - door.Sill.Position, Vector3.Transform(Vector3.UnitZ, door.Sill.Rotation)) < 0
            ? door.First
            : door.Second;

    /// <summary>Goes on until nothing new can be reached.</summary>
    private IEnumerable<string> Walk(PlanPiece[] drawn)
    {
        var placed = drawn.SelectMany(piece => piece.Placements).ToList();
        // A drawn piece may put a thing elsewhere than the plan does. Where none does, Find gives
        // the default, which the pattern refuses, and the thing stays where it was.
        var things = _plan
            .Things.Select(thing =>
                placed.Find(each => each.What == thing.Id) is { What: not null } moved
                    ? thing with
                    {
                        At = moved.Pose.Position,
                    }
                    : thing
            )
            .ToList();
        Spread(_plan.Spawns.Single(group => group.Id == "crew").Points[0].Position);
        // Both sets only grow, so an unchanged sum means that nothing was added. Keys need no
        // count of their own, for they come only with a thing that is done. The -1 lets the first
        // round run.
        for (var count = -1; count != _reached.Count + _done.Count; )
        {
            count = _reached.Count + _done.Count;
            // The filter is asked thing by thing while _done and _keys grow: a key helps things
            // later in the list at once, and earlier ones in the next round.
            foreach (var thing in things.Where(thing => !_done.Contains(thing.Id) && CanUse(thing)))
            {
                _done.Add(thing.Id);
                _keys.UnionWith(thing.Gives is { } key ? [key] : []);
            }

            // Ground reached before is entered again, since a new key or a finished thing may have
            // opened a door beside it. The copy is needed because Enter adds to the set.
            foreach (var node in _reached.ToList())
            {
                Enter(node);
            }

            foreach (var link in _plan.Links.Where(static link => link.Who != "police"))
            {
                Cross(link.From, link.To);
                if (link.LeadsBack)
                {
                    Cross(link.To, link.From);
                }
            }
        }

        // Only now is a thing known to be out of reach, for until the rounds end a later key might
        // still have led to it.
        foreach (var thing in things.Where(thing => !_done.Contains(thing.Id)))
        {
            yield return $"nobody can use '{thing.Id}'";
        }

        foreach (var (what, pose) in placed.Where(each => !Scenery.Contains(each.What) && !IsNear(each.Pose.Position)))
        {
            yield return $"nobody gets to the {what} at {pose.Position}";
        }
    }

    private bool CanUse(PlanThing thing) => (thing.Needs is null || _keys.Contains(thing.Needs)) && IsNear(thing.At);

    /// <summary>
    /// The search through the whole graph is done once for each place and kept for later seeds;
    /// only the question whether one of those nodes has been reached is asked anew.
    /// </summary>
    private bool IsNear(Vector3 place)
    {
        if (!_besides.TryGetValue(place, out var nodes))
        {
            _besides[place] = nodes = [.. _ground.Graph!.Nodes.ToArray().Where(node => IsBeside(node, place))];
        }

        return Array.Exists(nodes, _reached.Contains);
    }

    /// <summary>
    /// Measured from the point of the node nearest to the place, which may lie up to 0.6 below the
    /// ground or 2.2 above it. Something 1 above the ground and 1.5 aside can be touched; at 1.8
    /// aside, or on a floor 3 higher, it can't.
    /// </summary>
    private static bool IsBeside(NavigationNode node, Vector3 place) =>
        node.Link is null
        && node.ClosestPoint(place) is var ground
        && (ground - place).Flat.Length() < Arm
        && place.Y - ground.Y is > -0.6f and < 2.2f;

    /// <summary>
    /// A link helps only from ground that has been reached; otherwise it is tried again in the next
    /// round.
    /// </summary>
    private void Cross(Vector3 from, Vector3 to)
    {
        if (_ground.FindNearest(from) is { } start && _reached.Contains(start.Node))
        {
            Spread(to);
        }
    }

    private void Spread(Vector3 place)
    {
        if (_ground.FindNearest(place) is { } found && _reached.Add(found.Node))
        {
            Enter(found.Node);
        }
    }

    /// <summary>
    /// Goes through all connected ground from a node that the caller has already put into _reached.
    /// Nodes are noted when they are pushed, so none is pushed twice. Link nodes are left out,
    /// because Walk crosses links by the plan.
    /// </summary>
    private void Enter(NavigationNode first)
    {
        var pending = new Stack<NavigationNode>([first]);
        while (pending.TryPop(out var node))
        {
            foreach (var exit in node.Connections)
            {
                if (exit.Target.Link is null && CanPass(node, exit.Target) && _reached.Add(exit.Target))
                {
                    pending.Push(exit.Target);
                }
            }
        }
    }

    /// <summary>
    /// A door is asked for only on the step from other ground onto a Disabled node. Going on
    /// between two such nodes, or off them, is free, so a door is judged from the side on which it
    /// was entered.
    /// </summary>
    private bool CanPass(NavigationNode from, NavigationNode to) =>
        to.Tag != (int)NodeLinkTags.Disabled || from.Tag == to.Tag || CanOpen(DoorAt(to.Position), from.Position);

    private PlanOpening DoorAt(Vector3 threshold) =>
        _plan
            .Openings.Where(static each => each.Opens is not [])
            .MinBy(each => Vector3.Distance(each.Sill.Position, threshold))!;

    /// <summary>
    /// One way that works is enough. "after:a+b" is cut to "a+b" and split, and needs both a and b
    /// done; "inside:" works only from the room it names; any other word must be a key already
    /// held.
    /// </summary>
    private bool CanOpen(PlanOpening door, Vector3 from) =>
        Array.Exists(
            door.Opens,
            way =>
                way is "hand" or "pick" or "break" or "drill"
                || way == $"inside:{NearSideOf(door, from).Id}"
                || _keys.Contains(way)
                || (way.StartsWith("after:") && way[6..].Split('+').All(_done.Contains))
        );

    /// <summary>
    /// Without a door that guards may pass, the search ends in an error, which is what
    /// FaultsOfRounds looks for.
    /// </summary>
    private sealed class Guard : ITraversalProvider
    {
        bool ITraversalProvider.CanTraverse(NavigationSearch search, NavigationNode node) =>
            node.IsWalkable
            && (NodeLinkTags)node.Tag
                is not (NodeLinkTags.Disabled or NodeLinkTags.AnimationLinkSwatOnly or NodeLinkTags.ByHand);

        uint ITraversalProvider.GetTraversalCost(NavigationSearch search, NavigationNode node) => node.Penalty;
    }
}
