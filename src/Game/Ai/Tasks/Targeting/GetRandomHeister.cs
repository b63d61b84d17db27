/*
 * Collects the agents behind the heisters, shuffles them with a fixed seed and hands the first who
 * is alive and not bleeding out to Enemy.
 */
using Engine.Behaviours;
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>A member of the crew who stands, always the same one until he does not. Fails without any.</summary>
public sealed class GetRandomHeister : ActionTask<AiAgent>
{
    private readonly List<AiAgent> _heisters = new(4);

    [field: Serialized]
    public Parameter<AiAgent> Enemy { get; init; } = new();

    protected override void Start()
    {
        foreach (var member in Agent.TeamManager!.GetHeisters())
        {
            if (member.SceneObject.Get<AiAgent>() is { } heister)
            {
                _heisters.Add(heister);
            }
        }

        _heisters.Shuffle(seed: 0);
        var found = _heisters.Find(static each => each.Status is { IsAliveAndNotBleedingOut: true });
        // On failure the earlier value stays, so Enemy alone does not tell whether somebody was
        // found.
        Enemy.Value = found ?? Enemy.Value;
        End(success: found is not null);
    }

    /// <summary>
    /// Start only adds to the list, so it has to be emptied before the next run.
    /// </summary>
    protected override void Stop(bool interrupted) => _heisters.Clear();
}
