using Content.Baking;
using Content.Heist;
using Content.Looks;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Verrin's auction house on its corner: two streets, a court, a cellar, and a canal behind.</summary>
[Package("Cornerhold")]
internal static class Cornerhold
{
    /// <summary>Guests murmur upstairs; below, only ropes and water do.</summary>
    private static readonly Dictionary<string, string> Air = new()
    {
        ["hall"] = "Sale",
        ["rotunda"] = "Sale",
        ["salon"] = "Sale",
        ["tea"] = "Sale",
        ["lowpass"] = "Cellar",
        ["lotway"] = "Cellar",
        ["lots"] = "Cellar",
        ["watergate"] = "Cellar",
    };

    public const uint StaffDoors = 0x5A3450;

    public static LevelPlan Plan { get; } = PlanReader.Read("Cornerhold");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience(loops: Air);
            wiring.PutAlarmLamps(
                ("hall", Side.North, 22, 3.4f),
                ("loading", Side.North, 31.4f, 3.2f),
                ("watergate", Side.West, 22, 2.6f)
            );
            CornerholdStory.Wire(wiring, wiring.HangDoors(StaffDoors));
            CornerholdMoment.Stage(wiring, level);
            level.Root.AddNavigation(level.NavigationSettings, BakeCache.Shared);
            return level.Root.AddCovers(Plan, "hall").WithLook(LevelLooks.Cornerhold);
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new CornerholdDressing()).Draw();
}
