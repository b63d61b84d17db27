using Content.Baking;
using Content.Heist;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The Norvane Trust, a bank on one straight line: street, door, star, arch, bars and vault run along +z.</summary>
[Package("Marketrow")]
internal static class Marketrow
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Marketrow");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience();
            MarketrowStory.Wire(wiring, wiring.HangDoors());
            MarketrowMoment.Stage(wiring, level.BakeLight());
            level.Root.AddNavigation(level.NavigationSettings, BakeCache.Shared);
            return level.Root.AddCovers(Plan, "vaultfront");
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new MarketrowDressing()).Draw();
}
