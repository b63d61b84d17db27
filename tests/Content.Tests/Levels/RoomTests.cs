using Content.Baking;
using Content.Levels;
using Content.Materials;
using Engine.Mathematics;
using Engine.Navigation;

namespace Content.Tests.Levels;

public sealed class RoomTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Stairs_lead_to_the_storey_above_only_through_a_well(bool hasWell)
    {
        var level = new LevelBuilder("Two storeys");
        var style = new RoomStyle(Palette.Oak, Surface.Wood, Palette.Plaster, Palette.Plaster, Palette.Oak);
        if (hasWell)
            level.Open(Opening.Well(new Bounds(new(0, 3, 2), new(1.6f, 3.6f, 7))));
        level.Room("Below", new Bounds(new(0, 0, 0), new(5, 3, 9)), style);
        using (level.At(0.8f, 0, 2))
            level.Stairs(1.6f, rise: 3.6f, run: 5, Palette.Oak, Surface.Wood);
        level.Room("Above", new Bounds(new(0, 3.6f, 0), new(5, 6.6f, 9)), style);
        Vector3 below = new(4, 0, 4),
            above = new(4, 3.6f, 4);
        using var cache = new TemporaryFolder();
        level.Root.AddNavigation(new NavigationSettings { Anchors = [below] }, new BakeCache(cache.Path));
        using var game = new TestApplication();
        game.Application.Scenes.Active.Add(level.Root);

        var path = game.Application.Navigation.Run(new NavigationPath(below, above));

        path.Points.Any(point => Vector3.Distance(point, above) < 0.1f).ShouldBe(hasWell);
    }
}
