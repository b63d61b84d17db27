using Content.Baking;
using Content.Levels;
using Content.Simulation;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Tests.Levels;

public sealed class PlannedLevelTests
{
    [Theory]
    [InlineData("Tutorial")]
    [InlineData("Orion")]
    [InlineData("Lockgate")]
    [InlineData("Marketrow")]
    [InlineData("Cornerhold")]
    [InlineData("Granitevault")]
    public void With_its_doors_open_every_spawn_reaches_every_thing_zone_and_other_spawn(string name)
    {
        using var game = new TestApplication();
        using var cache = new TemporaryFolder();
        var plan = PlanReader.Read(name);
        var level = Draw(plan);
        level.Root.AddNavigation(level.NavigationSettings, new BakeCache(cache.Path));
        level.Root.Instantiate();
        game.Step();
        var starts = plan
            .Spawns.SelectMany(group => group.Points, (group, point) => (group.Id, At: point.Position))
            .ToList();
        var goals = starts
            .Concat(plan.Things.Select(thing => (thing.Id, thing.At)))
            .Concat(plan.Zones.Select(zone => (zone.Id, At: zone.Bounds.Center with { Y = zone.Bounds.Min.Y })));

        // All reach one spawn, and that one reaches all.
        var cutOff = goals
            .Where(goal => !Leads(starts[0].At, goal.At))
            .Concat(starts.Where(start => !Leads(start.At, starts[0].At)));

        cutOff.ShouldBeEmpty();

        bool Leads(Vector3 from, Vector3 to) =>
            game.Application.Navigation.Run(new NavigationPath(from, to)) is { Error: null } path
            && Vector3.Distance(path.Points[^1], to) < 1.8f;
    }

    [Theory]
    [InlineData("Tutorial", 0.3f, new[] { 1.6f, -7.6f, 1.6f, -1.5f, 2, 3, 2, 7.1f, 14.6f, 7.1f, 14.6f, 10.5f })]
    [InlineData("Orion", 1.2f, new[] { -30.7f, -7.2f, -27.3f, -7.2f, -27.3f, -4.4f, -25.3f, -4.4f, -25.3f, -7.3f })]
    public void A_character_climbs_the_steps_at_the_doors(string name, float height, float[] stops)
    {
        using var game = new TestApplication();
        Draw(PlanReader.Read(name)).Root.Instantiate();
        var way = stops.Chunk(2).Select(pair => new Vector3(pair[0], 0.4f, pair[1])).ToList();
        var walker = Blockout.Character(way[0]);

        way.ForEach(stop => game.Walk(walker, to: stop));

        walker.FixedData.Position.Y.ShouldBe(height, 0.05f);
    }

    [Theory]
    [InlineData("Tutorial")]
    [InlineData("Orion")]
    [InlineData("Marketrow")]
    [InlineData("Cornerhold")]
    public void Starts_are_free_views_are_clear_and_nothing_leads_out_of_the_rooms(string name)
    {
        using var game = new TestApplication();
        var (plan, physics, random) = (PlanReader.Read(name), game.Application.Physics, new SeededRandom(1));
        Draw(plan).Root.Instantiate();
        var (knee, eye) = (new Vector3(0, 0.4f, 0), new Vector3(0, 1.6f, 0));
        var starts = plan.Spawns.SelectMany(group => group.Points, (_, point) => point.Position).ToList();
        var air = plan.Rooms.Aggregate(Bounds.Empty, (all, room) => all.Including(room.Bounds)).Expanded(0.05f);

        starts
            .Where(feet => physics.Check(Shape.Capsule(feet + knee, feet + eye, 0.35f), LayerMask.All))
            .ShouldBeEmpty();
        plan.Views.Where(view =>
                physics.Linecast(view.From + eye, view.To + eye, new LayerMask(~(1 << GameLayers.Glass)))
            )
            .ShouldBeEmpty();
        foreach (
            var from in starts.Concat(plan.Openings.Where(each => each.IsWalked).Select(each => each.Sill.Position))
        )
        foreach (var way in Enumerable.Range(0, 200).Select(_ => random.OnUnitSphere()))
            (physics.Raycast(from + eye, way, 100, LayerMask.All, out var hit) && air.Contains(hit.Point)).ShouldBeTrue(
                $"from {from} along {way}"
            );
    }

    [Theory]
    [InlineData("Tutorial")]
    [InlineData("Marketrow")]
    [InlineData("Cornerhold")]
    [InlineData("Granitevault")]
    public void Nothing_stands_before_a_door_that_agents_open(string name)
    {
        using var game = new TestApplication();
        var plan = PlanReader.Read(name);
        Draw(plan).Root.Instantiate();

        var blocked =
            from door in plan.Openings
            where door.Opens.Any(way => way is "hand" or "pick" or "break")
            from side in (int[])[-1, 1]
            let step = door.Sill.TransformPoint(new(0, 0, side * (door.Hole.Depth / 2 + 0.7f)))
            where
                game.Application.Physics.Check(
                    Shape.Capsule(step + new Vector3(0, 0.6f, 0), step + new Vector3(0, 1.4f, 0), 0.3f),
                    LayerMask.All
                )
            select (door.Id, side);

        blocked.ShouldBeEmpty();
    }

    [Fact]
    public void The_second_team_gets_the_turned_half_and_a_deathmatch_starts_apart()
    {
        var pieces = Orion.SetPiecesIn(MatchModeCategory.DeathMatch);

        var groups = pieces.SpawnPointParentConfigs.ToLookup(
            parent => parent.MatchModeCategories[0],
            parent =>
                (parent.TeamId, Points: pieces.SetPieceConfigs[parent.SetPieceIndices.Single()].TemplatePlacements)
        );

        groups[MatchModeCategory.TeamDeathMatch]
            .Select(team =>
                (
                    team.TeamId,
                    team.Points[0].Position.X,
                    MathF.Sign(Vector3.Transform(Vector3.UnitZ, team.Points[0].Rotation).X)
                )
            )
            .ShouldBe([(3, -34, 1), (4, 34, -1)]);
        groups[MatchModeCategory.DeathMatch]
            .SelectMany(half => half.Points)
            .Count(point => point.AssetReference.AssetGuid == Teams.LoneSpawnPoint.Guid)
            .ShouldBe(16);
    }

    internal static LevelBuilder Draw(LevelPlan plan) =>
        plan.Name switch
        {
            "Tutorial" => Tutorial.Draw(),
            "Orion" => Orion.Draw(),
            "Marketrow" => Marketrow.Draw(),
            "Cornerhold" => Cornerhold.Draw(),
            "Lockgate" => Lockgate.Draw(),
            "Granitevault" => Granitevault.Draw(),
            _ => new PlanBuilder(plan, new Dressing()).Draw(),
        };
}
