using System.Runtime.CompilerServices;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Tests.Physics;
using static Support.Blockout;
using static Support.OfficeBlock;

namespace Engine.Tests.Navigation;

public sealed class PathTests : IDisposable
{
    private const int DoorTag = 3;

    private readonly TestApplication _game = new();

    private NavigationWorld Navigation => _game.Application.Navigation;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_guard_walks_through_a_door_link_and_up_the_stairs()
    {
        var level = Build(2, 2, furniture: 30);
        var (post, office) = (new Vector3(5, 0, 5), new Vector3(15, Storey, 15));
        level.AddArea(new Vector3(10, 1, 5), new NavigationArea { Size = new Vector3(0.4f, 2, 2), IsBlocked = true });
        level.AddArea(new Vector3(5, 1, 10), new NavigationArea { Size = new Vector3(2, 2, 0.4f), IsBlocked = true });
        var door = level.AddLink(new Vector3(9.2f, 0, 5), new Vector3(10.8f, 0, 5), DoorTag);
        level.Bake(post);
        var guard = Character(post);
        var seeker = guard.SceneObject.AddSeeker(new FunnelModifier { SplitAtEveryPortal = true });

        var path = _game.Find(seeker, post, office);
        foreach (var point in path.Points)
        {
            _game.StepUntil(
                () =>
                {
                    var way = (point - guard.FixedData.Position).Flat;
                    guard.SetInputDirection(way.Normalized * 0.6f);
                    return way.Length() < 0.2f;
                },
                seconds: 5
            );
        }

        guard.FixedData.Position.ShouldBeNear(office, 0.3f);
        path.Links.ShouldBe([door]);
        path.Points.SkipWhile(point => point != door.StartPosition)
            .Take(2)
            .ShouldBe([door.StartPosition, door.EndPosition]);
        _game.Find(seeker, office, post).HasError.ShouldBeTrue("the link leads one way");
        seeker.AllowedTags = ~(1 << DoorTag);
        _game.Find(seeker, post, office).HasError.ShouldBeTrue();

        var (here, there) = (path.Nodes[0], path.Nodes[^1]);
        door.Enabled = false;
        here.CanReach(there).ShouldBeFalse();
        door.Enabled = true;
        here.CanReach(there).ShouldBeTrue();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1.5f)]
    public void Paths_stay_on_the_ground_and_are_straight_where_nothing_is_in_the_way(float shrink)
    {
        var graph = Build(3, 2, furniture: 60).Bake(new Vector3(5, 0, 5));
        var seeker = _game.Create().AddSeeker(new Wary(shrink));
        var (random, ground) = (new SeededRandom(2), graph.Nodes.ToArray());
        for (var round = 0; round < 500; round++)
        {
            var (from, to) = (graph.RandomPoint(random).Position, graph.RandomPoint(random).Position);

            var path = _game.Find(seeker, from, to);

            path.Points[0].ShouldBeNear(from, 0.1f);
            path.Points[^1].ShouldBeNear(to, 0.1f);
            foreach (var (one, next) in path.Points.Zip(path.Points.Skip(1)))
            {
                var probes = Enumerable.Range(0, 20).Select(step => Vector3.Lerp(one, next, step / 20f));
                probes
                    .All(probe =>
                        path.Nodes.Concat(ground)
                            .Any(node =>
                                (node.ClosestPoint(probe) - probe).Flat.Length() < 0.01f
                                && Math.Abs(node.ClosestPoint(probe).Y - probe.Y) < 2
                            )
                    )
                    .ShouldBeTrue($"from {one} to {next}");
            }

            if (shrink == 0 && Math.Abs(from.Y - to.Y) < 0.01f && !graph.Linecast(from, to, out _))
            {
                path.Length.ShouldBe(Vector3.Distance(from, to), 0.05f);
            }
        }
    }

    [Theory]
    [InlineData(0, 0.4f)]
    [InlineData(1, 1.3f)]
    public void Shrinking_keeps_a_path_away_from_a_corner(float shrink, float clearance)
    {
        Group(Block(-10, -1, -10, 10, 0, 10), Block(-0.1f, 0, -10, 0.1f, 3, 0)).Bake();

        var path = _game.Find(
            _game.Create().AddSeeker(new Wary(shrink)),
            new Vector3(-5, 0, -8),
            new Vector3(5, 0, -8)
        );

        path.Points.Max(point => point.Z).ShouldBe(clearance, 0.15f);
    }

    [Fact]
    public void Penalties_queued_edits_and_providers_each_turn_a_path_to_the_other_door()
    {
        var level = Build(2, 2);
        level.AddArea(new Vector3(10, 1, 5), new NavigationArea { Size = new Vector3(1, 2, 2), Tag = 7 });
        var graph = level.Bake(new Vector3(5, 0, 5));
        var doorway = graph.FindNearest(new Vector3(10, 0, 5))!.Value.Node;
        var plain = Find();
        plain.Nodes.ShouldContain(doorway);
        ((float)plain.Cost).ShouldBeInRange(13_000, 17_000);

        Find(path => path.TagPenalties = [0, 0, 0, 0, 0, 0, 0, 20_000]).Nodes.ShouldNotContain(doorway);
        Find(path => path.TraversalProvider = new Sniper(doorway.Position)).Nodes.ShouldNotContain(doorway);
        Find(_ => Navigation.QueueEdit(() => doorway.Penalty = 20_000)).Nodes.ShouldNotContain(doorway);

        NavigationPath Find(Action<NavigationPath>? prepare = null)
        {
            var path = Navigation.Start(new NavigationPath(new Vector3(8, 0, 4), new Vector3(16, 0, 14)));
            prepare?.Invoke(path);
            _game.Step();
            path.Error.ShouldBeNull();
            return path;
        }
    }

    [Fact]
    public void Somebody_on_a_table_is_reached_at_its_foot()
    {
        Group(Block(-10, -1, -10, 10, 0, 10), Block(-1, 0, -1, 1, 0.8f, 1)).Bake();

        var path = Navigation.Run(new NavigationPath(new Vector3(5, 0, 0), new Vector3(0.5f, 0.8f, 0)));

        path.Points[^1].ShouldBeNear(new Vector3(1.4f, 0, 0), 0.1f);
    }

    [Fact]
    public void A_flood_goes_round_walls_and_ends_at_its_cost()
    {
        var graph = Build(2, 2).Bake(new Vector3(5, 0, 5));

        var flood = Navigation.Run(new NavigationFlood(new Vector3(9, 0, 9), maxCost: 7_000));

        flood.Nodes[0].ShouldBe(NodeAt(9, 9));
        flood.Nodes.ShouldContain(NodeAt(10.6f, 5));
        flood.Nodes.ShouldNotContain(NodeAt(11, 11));

        NavigationNode NodeAt(float x, float z) => graph.FindNearest(new Vector3(x, 0, z))!.Value.Node;
    }

    [Fact]
    public void Answers_come_in_the_next_frame_in_the_order_of_asking_and_a_seeker_answers_only_its_last_question()
    {
        Build(2, 2).Bake(new Vector3(5, 0, 5));
        var seeker = _game.Create().AddSeeker();
        var answered = new List<NavigationPath>();
        var asked = Enumerable
            .Range(0, 40)
            .Select(index =>
                Navigation.Start(
                    new NavigationPath(new Vector3(5, 0, 5), new Vector3(20 - index / 2f, Storey, 15), answered.Add)
                )
            )
            .ToList();
        asked[3].TraversalProvider = new Broken();

        seeker.StartPath(Vector3.Zero, Vector3.One, answered.Add);
        asked.Add(seeker.StartPath(Vector3.Zero, Vector3.One * 5, answered.Add));
        (seeker.IsDone, answered.Count).ShouldBe((false, 0));
        _game.Step();

        answered.ShouldBe(asked);
        seeker.IsDone.ShouldBeTrue();
        asked.Where(path => path.HasError).ShouldBe([asked[3]]);
        _game.TakeErrors().ShouldHaveSingleItem();
    }

    [Fact]
    public void A_burst_of_questions_is_spread_over_frames_and_whoever_gives_paths_back_costs_no_memory()
    {
        var graph = Build(8, 5, furniture: 100).Bake(new Vector3(5, 0, 5));
        var (answered, random) = (0, new SeededRandom(1));
        var crowd = Enumerable
            .Range(0, 60)
            .Select(_ => (Seeker: _game.Create().AddSeeker(), To: graph.RandomPoint(random).Position))
            .ToArray();
        Action<NavigationPath> count = path =>
        {
            answered++;
            path.Release();
        };

        Ask();
        _game.Step();
        answered.ShouldBeInRange(1, 59);
        _game.StepUntil(() => answered == 60);

        Allocations
            .Of(
                () =>
                {
                    Ask();
                    _game.Step(60);
                },
                repeats: 5
            )
            .ShouldBe(0);

        void Ask()
        {
            foreach (var (seeker, to) in crowd)
            {
                seeker.StartPath(new Vector3(5, 0, 5), to, count);
            }
        }
    }

    [Fact]
    public void A_search_that_waits_for_the_next_question_remembers_neither_who_asked_nor_where()
    {
        var gone = AskAndLeave();
        _game.Step(2);
        GC.Collect();
        gone.ShouldAllBe(each => !each.IsAlive);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private WeakReference[] AskAndLeave()
    {
        var level = Build(2, 2);
        level.Bake(new Vector3(5, 0, 5));
        var guard = _game.Create().AddSeeker();
        guard.StartPath(new Vector3(5, 0, 5), new Vector3(15, 0, 15), path => path.Release());
        _game.Step();
        Navigation.Run(new NavigationFlood(new Vector3(5, 0, 5), maxCost: 7_000)).Release();
        level.Destroy();
        guard.SceneObject.Destroy();
        return [new(level), new(guard)];
    }

    private sealed class Wary(float shrink) : FunnelModifier
    {
        public override float GetShrinkAmount() => shrink;
    }

    private sealed class Sniper(Vector3 aim) : ITraversalProvider
    {
        public uint GetTraversalCost(NavigationSearch search, NavigationNode node) =>
            search.CurrentNode!.Position == aim ? 20_000u : 0;
    }

    private sealed class Broken : ITraversalProvider
    {
        public uint GetTraversalCost(NavigationSearch search, NavigationNode node) =>
            throw new InvalidOperationException("Broken");
    }
}
