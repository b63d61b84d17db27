using Content.Baking;
using Content.Looks;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Levels;

/// <summary>Kino Orion, a twin cinema after the last show: the red hall to the west, the blue one to the east.</summary>
[Package("Orion")]
internal static partial class Orion
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Orion");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            var wiring = new LevelWiring(Plan, level.Root).WithAmbience();
            Wire(wiring);
            KeepClearOfSafes(level.Root);
            return level.Bake().AddCovers(Plan).WithLook(LevelLooks.Orion);
        });

    public static SetPieceConfigData SetPiecesIn(MatchModeCategory mode) => PlanSetPieces.Of(Plan, mode);

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new OrionDressing()).Draw();

    /// <summary>They come with the match, so that the ground would go on under them.</summary>
    private static void KeepClearOfSafes(SceneObject level)
    {
        foreach (var safe in Plan.Things.Where(thing => thing.Type == nameof(CashGrabSafe)))
        {
            var place = level.AddChild("SafeGround");
            place.Transform.LocalPose = new(safe.At, Quaternion.Euler(0, safe.Look));
            var withDoor = place.AddChild("Blocked");
            withDoor.Transform.LocalPosition = new(-0.3f, 0, -0.05f);
            withDoor.Add(new NavigationArea { Size = new(2, 1, 1.3f), IsBlocked = true });
        }
    }

    /// <summary>Adds what acts in a match.</summary>
    static partial void Wire(LevelWiring wiring);
}
