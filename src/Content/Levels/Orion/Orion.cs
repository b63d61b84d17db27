using Content.Baking;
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
            return level.Bake().AddCovers(Plan);
        });

    public static SetPieceConfigData SetPiecesIn(MatchModeCategory mode) => PlanSetPieces.Of(Plan, mode);

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new OrionDressing()).Draw();

    /// <summary>Adds what acts in a match.</summary>
    static partial void Wire(LevelWiring wiring);
}
