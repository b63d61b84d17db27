using Engine.Navigation;
using Engine.Scenes;

namespace Content.Baking;

internal static class NavigationBaking
{
    /// <summary>
    /// Bakes the navigation mesh of a finished level that stands at the origin, and gives the level its surface. A link
    /// or an anchor that is not on the mesh fails the bake.
    /// </summary>
    public static NavigationSurface AddNavigation(this SceneObject level, NavigationSettings settings, BakeCache cache)
    {
        var input = BakeInput.Of(level, settings);
        var mesh = cache.Get(
            "Navigation",
            ["src/Engine/Navigation"],
            (level.Name, input),
            () => NavigationBaker.Bake(level.Name, input)
        );
        var graph = new NavigationGraph(mesh);
        var ends = level
            .GetAllInChildren<NavigationLink>(includeInactive: true)
            .SelectMany(
                link => new[] { link.StartPosition, link.EndPosition },
                (link, place) => (Name: link.SceneObject.Path, Place: place)
            );
        var lost = ends.Concat(settings.Anchors.Select(place => (Name: "an anchor", Place: place)))
            .Where(end => graph.FindNearest(end.Place, NavigationLink.Reach) is null)
            .Select(end => $"{end.Name} at {end.Place}")
            .ToList();
        return lost.Count == 0
            ? level.Add(new NavigationSurface { Mesh = mesh })
            : throw new InvalidOperationException(
                $"In '{level.Name}' there is no walkable ground within {NavigationLink.Reach} m of: {string.Join(", ", lost)}."
            );
    }
}
