/*
 * Turns a LevelPlan into the set piece configuration of a match. Of lists the spawn groups first,
 * then residents and, in cash grab, team safes, and last what PlanDraws makes. Residents and Safes
 * only describe who stands where as Groups, which Piece turns into configs. A set piece's index is
 * its place in the list, and spawn parents refer to it by that number, so the order of the parts
 * must not change on one side alone.
 */
using Content.Baking;
using Content.Heist;
using Content.Simulation;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Levels;

/// <summary>What the authority of a match spawns into a planned level.</summary>
internal static class PlanSetPieces
{
    /// <summary>
    /// A civilian with exactly this id also brings the camera console, and a plan with him has
    /// cameras that can be watched.
    /// </summary>
    private const string Operator = "operator";

    private static readonly Difficulty[] All = Enum.GetValues<Difficulty>();

    /// <summary>
    /// A set piece and a parent for each group of spawn points, then the people, and then what the plan leaves to the draw.
    /// </summary>
    /// <param name="mode">Team safes are only where they are played for.</param>
    public static SetPieceConfigData Of(LevelPlan plan, MatchModeCategory mode = MatchModeCategory.Heist)
    {
        // In other modes the safes are left out, and nothing after them keeps a gap in the
        // numbering.
        var safes = mode == MatchModeCategory.CashGrab ? Safes(plan) : [];
        SetPieceConfig[] always =
        [
            .. plan.Spawns.Select(Points),
            .. Residents(plan).Concat(safes).Select((people, index) => Piece(people, plan.Spawns.Length + index)),
        ];
        // The drawn pieces follow in the same list, so the draws are told how many come before
        // them.
        var draws = new PlanDraws(plan, always.Length);
        return new()
        {
            Scene = plan.Name,
            SetPieceConfigs = [.. always, .. draws.Pieces],
            SetPieceGrabBagConfigs = [.. draws.Bags],
            SpawnPointParentConfigs = [.. plan.Spawns.Select(Parent)],
        };
    }

    private static SetPieceConfig Points(PlanSpawns group, int index)
    {
        // The first two cases need a group that is for that one mode alone. A group for both kinds
        // of death match falls through and goes by its team.
        var template = group.Modes switch
        {
            [MatchModeCategory.DeathMatch] => Teams.LoneSpawnPoint,
            [MatchModeCategory.TeamDeathMatch] => Teams.GuardedSpawnPoint,
            _ when group.Team == NetworkTeamId.CopsId => Teams.PoliceSpawnPoint,
            _ => Teams.SpawnPoint,
        };
        // Instance ids leave a hundred numbers to each set piece: the second point of index 2 gets
        // 301. More than 100 points in a group would run into the ids of the next.
        return new()
        {
            Name = group.Id,
            Index = index,
            DifficultyBlackList = group.Except,
            TemplatePlacements =
            [
                .. group.Points.Select(
                    (point, i) =>
                        new TemplateProxyDetails
                        {
                            AssetReference = template.Reference,
                            Position = point.Position + new Vector3(0, SpawnPoint.GroundClearance, 0),
                            Rotation = point.Rotation,
                            NetworkObject = true,
                            InstanceId = 100 * (index + 1) + i,
                        }
                ),
            ],
        };
    }

    /// <summary>Guards begin on their rounds. How wakeful they are goes by the difficulty.</summary>
    private static IEnumerable<Group> Residents(LevelPlan plan)
    {
        foreach (var civilian in plan.Civilians)
            yield return new(civilian.Id, CivilianFor(civilian.Id), [civilian.Pose], civilian.Except);
        var desk = Array.Find(plan.Civilians, civilian => civilian.Id == Operator);
        if (desk is not null)
            yield return new("camera console", SecurityCameras.Console, [desk.Pose], desk.Except);
        // Cameras are of the watched kind if there is an operator or a computer to hack, and plain
        // ones otherwise.
        var canGoBlind = desk is not null || Array.Exists(plan.Things, thing => thing.Type == nameof(HackableComputer));
        foreach (var camera in plan.Cameras)
            yield return new(
                camera.Id,
                canGoBlind ? SecurityCameras.WatchedCamera : SecurityCameras.Camera,
                [camera.Pose],
                camera.Except
            );
        // Each guard of a patrol starts at a point of his own, taken from the front. A patrol with
        // more guards than points gets only as many as it has points.
        var rounds = plan.Patrols.Select(patrol =>
            (patrol.Name, Places: patrol.Points.Values.Select(stop => stop.Pose).Take(patrol.Guards), patrol.Except)
        );
        var posts = plan.Posts.Select(post => (post.Id, Places: (IEnumerable<Pose>)[post.Pose], post.Except));
        foreach (var (name, places, except) in rounds.Concat(posts))
        {
            Pose[] starts = [.. places];
            // Every post or patrol is listed three times with the same starts, and the lists of
            // excluded difficulties let through one kind of guard at a time: dozing below Normal,
            // wakeful from Normal up to but not including Hard, and keen from Hard on. The plan's
            // own exclusions apply to all three. A change to one bound has to be made in its
            // neighbour too, or guards would double or be missing.
            yield return new(name, House.DozingGuard, starts, [.. except, .. From(Difficulty.Normal)]);
            yield return new(
                name,
                House.WakefulGuard,
                starts,
                [.. except, .. All.Except(From(Difficulty.Normal)), .. From(Difficulty.Hard)]
            );
            yield return new(name, House.KeenGuard, starts, [.. except, .. All.Except(From(Difficulty.Hard))]);
        }

        static IEnumerable<Difficulty> From(Difficulty least) => All.Where(difficulty => difficulty >= least);
    }

    /// <summary>The turned half is the second team's.</summary>
    private static IEnumerable<Group> Safes(LevelPlan plan) =>
        from thing in plan.Things
        where thing.Type == nameof(CashGrabSafe)
        let safe = thing.IsTurned ? TeamSafes.Second : TeamSafes.First
        select new Group(thing.Id, safe, [new(thing.At, Quaternion.Euler(0, thing.Look))], []);

    /// <summary>
    /// Only the first word counts, so "teller 2" is a teller as well. Any word not listed here
    /// gives a clerk.
    /// </summary>
    private static Entry<NetworkObject> CivilianFor(string id) =>
        id.Split(' ')[0] switch
        {
            "teller" => House.Teller,
            "manager" or "pawnbroker" => House.Manager,
            Operator => House.CameraOperator,
            "customer" or "guest" => House.Customer,
            "shift" or "sawyer" or "driver" => House.Quarryman,
            _ => House.Clerk,
        };

    /// <summary>
    /// Numbers its instances in the same way as Points does, so the index has to go on from the
    /// spawn groups for the ids to stay apart.
    /// </summary>
    private static SetPieceConfig Piece(Group people, int index) =>
        new()
        {
            Name = people.Name,
            Index = index,
            DifficultyBlackList = people.Except,
            TemplatePlacements =
            [
                .. people.Places.Select(
                    (place, i) =>
                        new TemplateProxyDetails
                        {
                            AssetReference = people.Template.Reference,
                            Position = place.Position,
                            Rotation = place.Rotation,
                            NetworkObject = true,
                            InstanceId = 100 * (index + 1) + i,
                        }
                ),
            ],
        };

    /// <summary>
    /// The index is that of the group in the plan, which is also that of its set piece, because
    /// spawn groups head the list. A group needs at least one point, as the parent stands at the
    /// first.
    /// </summary>
    private static SetPieceSpawnParentConfig Parent(PlanSpawns group, int index) =>
        new()
        {
            Name = group.Id,
            SetPieceIndices = [index],
            TeamId = group.Team,
            MatchModeCategories = group.Modes,
            Position = group.Points[0].Position,
        };

    /// <summary>
    /// Except holds the difficulties in which the group is left out; an empty one means it is there
    /// in all of them.
    /// </summary>
    private sealed record Group(string Name, Entry<NetworkObject> Template, Pose[] Places, Difficulty[] Except);
}
