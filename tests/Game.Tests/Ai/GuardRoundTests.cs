using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Ai;

public sealed class GuardRoundTests : IDisposable
{
    private readonly TestApplication _game = new();
    private readonly GuardpointController _rounds = new();

    /// <summary>Two floors with nothing between them.</summary>
    public GuardRoundTests()
    {
        var floors = OfficeBlock.Group(Blockout.Block(-5, -1, -5, 60, 0, 5), Blockout.Block(95, -1, -5, 110, 0, 5));
        var settings = new NavigationSettings { Anchors = [default, new(100, 0, 0)] };
        floors.Add(new NavigationSurface { Mesh = NavigationBaker.Bake(floors, settings) });
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Two_guards_never_share_a_point_and_soon_have_been_everywhere_in_their_part()
    {
        var ring = Ring(zone: 1, count: 5, x: 0);
        Ring(zone: 2, count: 3, x: 50);
        Begin();
        var guards = new[] { AddGuard(mayLeave: false), AddGuard(mayLeave: false) };
        var posts = new Waypoint?[2];

        for (var turn = 0; turn < 60; turn++)
        {
            posts[turn % 2]?.RepulseGuardAgent();
            posts[turn % 2] = _rounds.GetNextWaypointForGuard(guards[turn % 2]);
            posts[turn % 2].ShouldNotBe(posts[(turn + 1) % 2]);
            _rounds.GetVisitedWaypointsForGuard(guards[turn % 2])!.Count.ShouldBeLessThanOrEqualTo(11);
            _game.Pass(5);
        }

        ring.ShouldAllBe(point => point.HasBeenVisited);
    }

    [Fact]
    public void A_guard_who_has_seen_all_of_his_part_goes_to_one_where_nobody_was_and_to_which_there_is_a_way()
    {
        Ring(zone: 1, count: 3, x: 0);
        Ring(zone: 3, count: 3, x: 100);
        var elsewhere = Ring(zone: 2, count: 3, x: 50);
        Begin();
        var guard = AddGuard(mayLeave: true);

        for (var turn = 0; turn < 40 && !_rounds.IsAgentForced(guard); turn++)
        {
            _rounds.GetNextWaypointForGuard(guard)?.RepulseGuardAgent();
        }

        elsewhere.ShouldContain(_rounds.GetForcedWaypointForAgent(guard));
        _rounds.UnregisterForcedAgent(guard);
        elsewhere.ShouldContain(_rounds.GetNextWaypointForGuard(guard));
    }

    [Fact]
    public void A_way_just_taken_is_half_as_likely_and_no_stop_lasts_as_long_as_the_one_before()
    {
        var crossing = Ring(zone: 1, count: 4, x: 0)[0];
        crossing.RedistributeProbability(crossing.Pathlines[0].End);
        crossing.Pathlines.ConvertAll(line => line.ProbabilityChunk).ShouldBe([1 / 6f, 5 / 12f, 5 / 12f], 1e-5f);

        var stops = Enumerable.Range(0, 200).Select(_ => crossing.GetNextStopTiming()).ToList();
        stops.Zip(stops.Skip(1)).ShouldAllBe(pair => pair.First != pair.Second);
        stops.Distinct().Count().ShouldBe(3);
    }

    private void Begin() =>
        new WaypointManager(_rounds)
            .InitializeActiveWaypoints(Difficulty.Normal)
            .IsCompletedSuccessfully.ShouldBeTrue();

    /// <summary>All joined with each other.</summary>
    private List<Waypoint> Ring(int zone, int count, float x)
    {
        var points = Enumerable
            .Range(0, count)
            .Select(index =>
            {
                var place = new SceneObject($"{zone}.{index}");
                place.Transform.Position = new(x + index, 0, 0);
                return place.Add(
                    new Waypoint
                    {
                        _subZoneId = zone,
                        _stopProbabilities =
                        [
                            new(StopTimer.Short, 0, 0.5f),
                            new(StopTimer.Moderate, 0.5f, 0.8f),
                            new(StopTimer.Long, 0.8f, 1),
                        ],
                    }
                );
            })
            .ToList();
        points.ForEach(point => point._neighbours = points.FindAll(other => other != point));
        points.ForEach(point => _game.Application.Scenes.Active.Add(point.SceneObject));
        return points;
    }

    private AiAgent AddGuard(bool mayLeave)
    {
        var config = new AiConfigAsset { AiConfig = new() { CanLeaveSubZone = mayLeave } };
        var guard = new SceneObject("Guard").Add(new AiAgent { AiConfigAsset = config });
        guard._aiMovementController = new() { _seeker = new() { AllowedTags = 1 } };
        _rounds.AddAgent(guard);
        return guard;
    }
}
