using Content.Baking;
using Content.Heist;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>Verrin's auction house on its corner: two streets, a court, a cellar, and a canal behind.</summary>
[Package("Cornerhold")]
internal static class Cornerhold
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Cornerhold");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience();
            CornerholdStory.Wire(wiring, wiring.HangDoors());
            CornerholdMoment.Stage(wiring, level.BakeLight());
            level.Root.AddNavigation(level.NavigationSettings, BakeCache.Shared);
            return level.Root.AddCovers(Plan, "hall");
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new CornerholdDressing()).Draw();
}
