using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Where any of the team's enemies is, each as likely. Fails if it has none.</summary>
public sealed class GetRandomEnemyPosition : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        var enemies = Agent.TeamResources.Enemies;
        if (enemies.Count > 0 && enemies.Random().Status is { } enemy)
        {
            Position.Value = enemy.CurrWorldPosition;
            End(success: true);
        }

        End(success: false);
    }
}
