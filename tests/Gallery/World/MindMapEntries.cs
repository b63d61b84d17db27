using Content.Baking;
using Content.Heist;
using Content.Levels;
using Content.Ui;
using Engine.Scenes;
using Gallery.Kit;
using Dressing = Content.Levels.Dressing;

namespace Gallery.World;

/// <summary>What those whom the computer plays know of a level. A storey each.</summary>
internal static class MindMapEntries
{
    private static readonly (string Name, LevelPlan Plan, float Low, float High)[] Storeys =
    [
        ("Tutorial", Tutorial.Plan, -1, 3),
        ("Orion", Orion.Plan, -1, 3),
        ("Marketrow", PlanReader.Read("Marketrow"), -1, 3),
        ("MarketrowUpstairs", PlanReader.Read("Marketrow"), 3, 8),
    ];

    [GalleryEntry]
    public static IEnumerable<Entry> Minds() =>
        Storeys.Select(storey => new Entry(
            $"Minds{storey.Name}",
            stage =>
            {
                var map = new MindMap(storey.Plan, LevelOf(storey.Plan), storey.Low, storey.High);
                stage.ShowScreen(root => root.Icon(map.Draw(), 1040));
            }
        ));

    private static SceneObject LevelOf(LevelPlan plan)
    {
        var built =
            plan == Tutorial.Plan ? Tutorial.Level
            : plan == Orion.Plan ? Orion.Level
            : null;
        if (built is not null)
            return built.Value;

        var level = new PlanBuilder(plan, new Dressing()).Draw();
        new LevelWiring(plan, level.Root).HangDoors();
        level.Root.AddNavigation(level.NavigationSettings, BakeCache.Shared);
        return level.Root.AddCovers(plan);
    }
}
