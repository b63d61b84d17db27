using Content.Baking;
using Content.Looks;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>Lantern Loans, a pawnshop at night. Its front lies along x at z = 0, its yard to the north.</summary>
[Package("Tutorial")]
internal static partial class Tutorial
{
    public static LevelPlan Plan { get; } = PlanReader.Read("Tutorial");

    public static Entry<SceneObject> Level { get; } =
        new(() =>
        {
            var level = Draw();
            Wire(new LevelWiring(Plan, level.Root).WithAmbience());
            return level.Bake().AddCovers(Plan).WithLook(LevelLooks.LanternLoans);
        });

    public static SetPieceConfigData SetPieces => PlanSetPieces.Of(Plan);

    /// <summary>All that never moves, with nothing baked yet.</summary>
    public static LevelBuilder Draw() => new PlanBuilder(Plan, new TutorialDressing()).Draw();

    /// <summary>Adds what acts in a match.</summary>
    static partial void Wire(LevelWiring wiring);
}
