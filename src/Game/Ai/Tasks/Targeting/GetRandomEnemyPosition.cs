using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where any of the team's enemies is, known or not, each as likely. Fails if it has none.</summary>
public sealed class GetRandomEnemyPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        var enemy = Agent.TeamAiManager?.GetMyTeamEnemies(Agent) is { Count: > 0 } enemies ? enemies.Random() : null;
        if (enemy is not null)
        {
            Position.Value = enemy.Transform.Position;
        }

        End(success: enemy is not null);
    }
}
