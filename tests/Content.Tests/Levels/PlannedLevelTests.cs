using Content.Baking;
using Content.Levels;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using Support;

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

    private static LevelBuilder Draw(LevelPlan plan) =>
        plan.Name switch
        {
            "Tutorial" => Tutorial.Draw(),
            "Orion" => Orion.Draw(),
            _ => new PlanBuilder(plan, new Dressing()).Draw(),
        };
}
