using Content.Baking;
using Content.Heist;
using Content.Looks;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The state's gold under a quarry: a cold yard, a hall, stairs down the throat, and a nave of stone.</summary>
[Package("Granitevault")]
internal static class Granitevault
{
    /// <summary>The farther down, the quieter.</summary>
    private static readonly Dictionary<string, string> Air = new()
    {
        ["crane"] = "Works",
        ["lockers"] = "Works",
        ["pumpwest"] = "Pumps",
        ["pumpeast"] = "Pumps",
        ["throat"] = "Deep",
        ["nave"] = "Deep",
        ["liftfoot"] = "Deep",
        ["powderway"] = "Deep",
        ["drain"] = "Cellar",
        ["culvert"] = "Cellar",
    };

    public const uint StaffDoors = 0x46585A;

    public static LevelPlan Plan { get; } = PlanReader.Read("Granitevault");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience("Quarry", Air);
            wiring.PutAlarmLamps(
                ("nave", Side.North, 23.4f, 3.8f),
                ("nave", Side.North, 28.6f, 3.8f),
                ("crane", Side.North, 18.6f, 3.4f)
            );
            GranitevaultStory.Wire(wiring, wiring.HangDoors(StaffDoors));
            return level.Bake().AddCovers(Plan, "nave").WithLook(LevelLooks.Granitevault);
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new GranitevaultDressing()).Draw();
}
