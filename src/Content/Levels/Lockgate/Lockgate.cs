/*
 * Builds the Lockgate level from one plan. Level draws the fixed geometry, wires ambience, theft
 * lamps and a blocked navigation area per safe into its root, and only then bakes and adds covers
 * and look. Draw gives that geometry without wiring or baking, and SetPiecesIn takes its set
 * pieces from the same plan.
 */
using Content.Baking;
using Content.Looks;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Levels;

/// <summary>Two barge houses that have hated each other for a hundred years, and a lock between them.</summary>
[Package("Lockgate")]
internal static class Lockgate
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Lockgate");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience(
                "Canal",
                new() { ["gallery"] = "Sluice" },
                ("Kettle", new(new(-3.8f, 0, -2.6f), new(3.8f, 3, 2.6f)))
            );
            LockgateKeeper.WatchSafes(wiring);
            foreach (var safe in Plan.Things.Where(thing => thing.Type == nameof(CashGrabSafe)))
            {
                // The area takes the safe's position and yaw, so its 2 by 1.5 footprint turns with
                // the safe.
                var ground = level.Root.AddChild($"Ground of {safe.Id}");
                ground.Transform.LocalPose = new(safe.At, Quaternion.Euler(0, safe.Look));
                ground.Add(new NavigationArea { Size = new(2, 1, 1.5f), IsBlocked = true });
            }

            return level.Bake().AddCovers(Plan).WithLook(LevelLooks.Lockgate);
        });

    public static SetPieceConfigData SetPiecesIn(MatchModeCategory mode) => PlanSetPieces.Of(Plan, mode);

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new LockgateDressing()).Draw();
}
