using Content.Simulation;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Content.Levels;

/// <summary>What the authority of a match spawns into a planned level.</summary>
internal static class PlanSetPieces
{
    /// <summary>A set piece and a parent for each group of spawn points, and then what the plan leaves to the draw.</summary>
    public static SetPieceConfigData Of(LevelPlan plan)
    {
        SetPieceConfig[] always = [.. plan.Spawns.Select(Points)];
        var draws = new PlanDraws(plan, always.Length);
        return new()
        {
            Scene = plan.Name,
            SetPieceConfigs = [.. always, .. draws.Pieces],
            SetPieceGrabBagConfigs = [.. draws.Bags],
            SpawnPointParentConfigs = [.. plan.Spawns.Select(Parent)],
        };
    }

    private static SetPieceConfig Points(PlanSpawns group, int index)
    {
        var template = group.Modes is [MatchModeCategory.DeathMatch] ? Teams.LoneSpawnPoint : Teams.SpawnPoint;
        return new()
        {
            Name = group.Id,
            Index = index,
            DifficultyBlackList = group.Except,
            TemplatePlacements =
            [
                .. group.Points.Select(
                    (point, i) =>
                        new TemplateProxyDetails
                        {
                            AssetReference = template.Reference,
                            Position = point.Position + new Vector3(0, SpawnPoint.GroundClearance, 0),
                            Rotation = point.Rotation,
                            NetworkObject = true,
                            InstanceId = 100 * (index + 1) + i,
                        }
                ),
            ],
        };
    }

    private static SetPieceSpawnParentConfig Parent(PlanSpawns group, int index) =>
        new()
        {
            Name = group.Id,
            SetPieceIndices = [index],
            TeamId = group.Team,
            MatchModeCategories = group.Modes,
            Position = group.Points[0].Position,
        };
}
