/*
 * Goes through the heisters of the team manager, keeps the nearest one played by a human and
 * writes him and his position to the blackboard. If there is none, both variables keep their old
 * values and the task fails, with an error in the log while the match is in progress.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>The nearest member of the crew whom a human plays. Fails without one.</summary>
public sealed class FindClosestTeammatePlayer : ActionTask<AiAgent>
{
    /// <summary>
    /// Limits the error to one for each instance of the task, which may fail again and again.
    /// </summary>
    private bool _hasComplained;

    [field: Serialized]
    public Parameter<AiAgent> ClosestPlayer { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> ClosestPlayerPosition { get; init; } = new();

    protected override void Start()
    {
        // Starts at the largest float, so that the first player measured takes the lead; at equal
        // distances the earlier one keeps it.
        var (nearest, least) = (default(AiAgent), float.MaxValue);
        foreach (var member in Agent.TeamManager!.GetHeisters())
        {
            if (
                member.SceneObject.Get<AiAgent>() is { IsPlayer: true } player
                && Agent.DistanceTo(player) is { } distance
                && distance < least
            )
            {
                (nearest, least) = (player, distance);
            }
        }

        if (nearest is not null)
        {
            (ClosestPlayer.Value, ClosestPlayerPosition.Value) = (nearest, nearest.Status!.CurrWorldPosition);
        }
        else if (!_hasComplained && Agent.MatchResources.MatchState == MatchMode.State.InProgress)
        {
            _hasComplained = true;
            // Tells a crew made up without players from an empty list of heisters.
            var whom =
                Agent.TeamManager.GetHeisters().Count > 0
                    ? "could not find real players"
                    : "TeamManager could not find heisters";
            Agent.Application.Log.Error($"AiAgent FindClosestTeammatePlayer ActionTask : {whom}", Agent);
        }

        End(success: nearest is not null);
    }
}
