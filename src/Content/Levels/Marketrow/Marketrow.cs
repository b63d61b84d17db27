/*
 * Builds the bank level from a plan that is read once, when the type is first used. Level wraps
 * the work in a function: it draws the still geometry, wires sound, lamps, screens, doors and
 * story onto the same root, then adds navigation, covers and the look. Draw can also be called
 * alone, for geometry without wiring.
 */
using Content.Baking;
using Content.Heist;
using Content.Looks;
using Engine.Scenes;

namespace Content.Levels;

/// <summary>The Norvane Trust, a bank on one straight line: street, door, star, arch, bars and vault run along +z.</summary>
[Package("Marketrow")]
internal static class Marketrow
{
    public const uint StaffDoors = 0x2E5068;

    public static LevelPlan Plan { get; } = PlanReader.Read("Marketrow");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience(
                loops: new() { ["lobby"] = "Hall", ["counting"] = "Counting" }
            );
            wiring.PutAlarmLamps(
                ("lobby", Side.East, 14.4f, 4),
                ("vaultfront", Side.East, 25.9f, 2.9f),
                ("bay", Side.North, -8, 2.9f)
            );
            // Single throws unless the plan has exactly one room "security" with exactly one
            // "monitors" solid, so a changed plan fails here, not later.
            wiring.PutSecurityScreens(
                Plan.Rooms.Single(room => room.Id == "security").Solids.Single(solid => solid.Kind == "monitors"),
                Side.North
            );
            MarketrowStory.Wire(wiring, wiring.HangDoors(StaffDoors));
            MarketrowMoment.Stage(wiring, level);
            level.Root.AddNavigation(level.NavigationSettings, BakeCache.Shared);
            return level.Root.AddCovers(Plan, "lobby").WithLook(LevelLooks.Marketrow);
        });

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new MarketrowDressing()).Draw();
}
