using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Whom his squad is after: the same one until he falls, and then whoever of the crew has been hunted least, of whom players
/// have more to bear than bots until they have had their share. Fails if nobody stands.
/// </summary>
public sealed class GetLeastHuntedHeister : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<AiAgent> Target { get; init; } = new();

    /// <summary>How many squads come for a player for each that comes for a bot.</summary>
    [field: Serialized]
    public Parameter<float> SquadsForPlayers { get; init; } = 5f;

    protected override void Start()
    {
        var (hunted, hunts) = (
            Agent.TeamResources.Squad?.TargetHeister,
            Agent.TeamAiManager!.GetTeamData(Agent)!.Hunts
        );
        if (hunted is { Status.IsAliveAndNotBleedingOut: true })
        {
            Target.Value = hunted;
        }
        else
        {
            if (hunted is { IsPlayer: true })
            {
                // Whoever has just been helped up has had his share, and is left to breathe.
                hunts[hunted] = hunts.GetValueOrDefault(hunted) + (int)SquadsForPlayers.Value;
            }

            Target.Value = FindNext(hunts);
        }

        End(success: Target.Value is not null);
    }

    private AiAgent? FindNext(Dictionary<AiAgent, int> hunts)
    {
        var (next, least) = (default(AiAgent), float.MaxValue);
        foreach (var member in Agent.TeamManager!.GetHeisters())
        {
            if (member.SceneObject.Get<AiAgent>() is { Status.IsAliveAndNotBleedingOut: true } heister)
            {
                // With the one at hand, or all would begin with the same.
                var isSpared = !heister.IsPlayer || heister.Status.HasHadItsShare;
                var share = (hunts.GetValueOrDefault(heister) + 1) / (isSpared ? 1 : SquadsForPlayers.Value);
                (next, least) = share < least ? (heister, share) : (next, least);
            }
        }

        if (next is not null)
        {
            hunts[next] = hunts.GetValueOrDefault(next) + 1;
        }

        return next;
    }
}
