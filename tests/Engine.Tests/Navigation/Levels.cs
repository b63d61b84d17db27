/*
 * Gives navigation tests short ways to furnish a level, bake it and search it for paths. Bake
 * works on the level as it stands, so whatever should shape the mesh has to be in place first.
 */
using Engine.Navigation;
using Engine.Scenes;

namespace Engine.Tests.Navigation;

internal static class Levels
{
    public static NavigationGraph Bake(this SceneObject level, params Vector3[] anchors) =>
        level
            .Add(
                new NavigationSurface
                {
                    Mesh = NavigationBaker.Bake(level, new NavigationSettings { Anchors = anchors }),
                }
            )
            .Graph!;

    public static NavigationLink AddLink(this SceneObject level, Vector3 from, Vector3 to, int tag)
    {
        var (start, end) = (level.AddChild("Link"), level.AddChild("End"));
        (start.Transform.Position, end.Transform.Position) = (from, to);
        // The link sits on the start object; the end is a bare object that only marks a place.
        return start.Add(new NavigationLink { End = end.Transform, Tag = tag });
    }

    public static void AddArea(this SceneObject level, Vector3 center, NavigationArea area) =>
        level.AddChild("Area").Add(area).Transform.Position = center;

    /// <summary>A seeker that pulls its paths tight.</summary>
    public static Seeker AddSeeker(this SceneObject walker, FunnelModifier? funnel = null)
    {
        // A test can pass a modifier with settings of its own; null gives a default one.
        walker.Add(funnel ?? new FunnelModifier());
        return walker.Add<Seeker>();
    }

    public static NavigationPath Find(this TestApplication game, Seeker seeker, Vector3 from, Vector3 to)
    {
        var path = seeker.StartPath(from, to);
        // Gives the search one frame to run before the path is handed back to be examined.
        game.Step();
        return path;
    }
}
