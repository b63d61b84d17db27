/*
 * Casts twelve rays in a level circle from the agent's barrel origin, scores each by its free
 * length, its direction and some chance, and stores the end of the best one in Position. All of it
 * happens in Start, so the task ends at once.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A point far off in plain view, rather on his enemies' side: whoever watches for them looks there, and at no wall.</summary>
public sealed class GetLookout : ActionTask<AiAgent>
{
    private const int Headings = 12;
    private const float Farthest = 25;

    [field: Serialized]
    public Parameter<Vector3> Position { get; init; } = new();

    protected override void Start()
    {
        var (eye, random, most) = (Agent.Status!.BarrelOrigin, Agent.Application.Random, 0f);
        // Without a team manager or any enemies, the way he faces stands in for the direction to a
        // random enemy.
        var expected = Agent.TeamAiManager?.GetMyTeamEnemies(Agent) is { Count: > 0 } enemies
            ? (enemies.Random().Transform.Position - eye).Flat.Normalized
            : Agent.Status.ForwardDir;
        for (var heading = 0; heading < Headings; heading++)
        {
            var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, heading * 360f / Headings));
            var view = Agent.Application.Physics.Raycast(
                eye,
                way,
                Farthest,
                LayerMaskCache.LineOfSightRaycastLayerMask,
                out var hit
            )
                ? hit.Distance
                : Farthest;
            // For unit vectors the middle factor runs from 0.3 behind to 2.3 straight ahead, so 10
            // m towards the enemies (23) beats an open 25 m away from them (7.5), whatever the
            // random factor.
            var worth = view * (1.3f + Vector3.Dot(way, expected)) * random.Range(0.7f, 1);
            if (worth > most)
            {
                (most, Position.Value) = (worth, eye + way * view);
            }
        }

        End(success: true);
    }
}
