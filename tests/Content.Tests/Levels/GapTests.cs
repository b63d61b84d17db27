using Content.Baking;
using Content.Geometry;
using Content.Levels;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Time;

namespace Content.Tests.Levels;

public sealed class GapTests
{
    /// <summary>Metres from open ground to open ground.</summary>
    private const float LongestGap = 2.5f;

    /// <summary>Metres more that nobody minds walking.</summary>
    private const float ShortDetour = 3;

    /// <summary>Players press on into a gap that looks like a way, and think that they are stuck.</summary>
    [Theory]
    [InlineData("Tutorial")]
    [InlineData("Orion")]
    [InlineData("Lockgate")]
    [InlineData("Marketrow")]
    [InlineData("Cornerhold")]
    [InlineData("Granitevault")]
    public void Where_there_looks_to_be_a_way_through_one_fits(string name)
    {
        using var game = new TestApplication();
        using var cache = new TemporaryFolder();
        var level = PlannedLevelTests.Draw(PlanReader.Read(name));
        level.Root.AddNavigation(level.NavigationSettings, new BakeCache(cache.Path));
        level.Root.Instantiate();
        game.Step();
        var (navigation, physics) = (game.Application.Navigation, game.Application.Physics);
        var walker = Blockout.Character(default);

        var gaps =
            from node in navigation.Graph!.Nodes.ToArray()
            where node.Link is null
            from start in PlacesOn(node)
            from angle in Enumerable.Range(0, 16)
            let way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, angle * 22.5f))
            where !IsGround(start + way * 0.4f)
            let length = Paths.Spread(0.9f, LongestGap, 9).FirstOrDefault(length => IsGround(start + way * length))
            where length > 0 && LooksOpen(start, way, length) && IsFarRound(start, start + way * length)
            where !Enumerable.Range(-4, 9).Any(turn => GetsThrough(start, way, length, turn * 9))
            select start + way * (length / 2);

        gaps.ShouldBeEmpty();

        bool IsGround(Vector3 place) =>
            navigation.FindNearest(place, 1) is { } found
            && (found.Position - place).Flat.Length() < 0.12f
            && Math.Abs(found.Position.Y - place.Y) < 0.45f;

        bool LooksOpen(Vector3 from, Vector3 way, float length)
        {
            var slim = Shape.Capsule(from + new Vector3(0, 0.55f, 0), from + new Vector3(0, 1.5f, 0), 0.22f);
            return !physics.Sweep(slim, way, length, walker.FixedData.CollisionMask, out _);
        }

        bool IsFarRound(Vector3 from, Vector3 to) =>
            navigation.Run(new NavigationPath(from, to)) is var path
            && (path.HasError || path.Length > Vector3.Distance(from, to) + ShortDetour);

        bool GetsThrough(Vector3 from, Vector3 way, float length, float turn)
        {
            walker.SetPosition(from);
            walker.SetInputDirection(Vector3.Transform(way, Quaternion.Euler(0, turn)));
            for (var tick = 0; tick < TickLoop.Rate; tick++)
            {
                walker.Step();
            }

            return Vector3.Dot(walker.FixedData.Position - from, way) > length - 0.15f;
        }
    }

    private static IEnumerable<Vector3> PlacesOn(NavigationNode node)
    {
        const float Apart = 0.35f;
        var (first, size) = (node.Tile.Min, node.Tile.Max - node.Tile.Min);
        var (columns, rows) = ((int)(size.X / Apart) + 1, (int)(size.Y / Apart) + 1);
        return from column in Enumerable.Range(0, columns)
            from row in Enumerable.Range(0, rows)
            let place = first + size * new Vector2((column + 0.5f) / columns, (row + 0.5f) / rows)
            select node.ClosestPoint(new(place.X, 0, place.Y));
    }
}
