using Content.Baking;
using Content.Heist;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The state's gold under a quarry: a cold yard, a hall, stairs down the throat, and a nave of stone.</summary>
[Package("Granitevault")]
internal static class Granitevault
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Granitevault");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience();
            GranitevaultStory.Wire(wiring, wiring.HangDoors());
            return level.Bake().AddCovers(Plan, "throat");
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new GranitevaultDressing()).Draw();
}
