using Engine;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Decides for every bot of a match for cash what it does next, and claims for it the bag, the friend or the place that
/// it needs for that. It knows all bags that lie about and all who are down.
/// </summary>
public sealed partial class AiCashgrabController
{
    private const float SecondsUntilNextDeploy = 30;

    private bool _initializeValues;

    public List<LootBag> LootBags { get; } = [];

    /// <summary>Of all teams, players too.</summary>
    public List<AiAgent> Bleeders { get; } = [];

    public List<CashGrabSafe> CashGrabSafes { get; private set; } = [];

    public void LoadSafes() => CashGrabSafes = Application.Current.Scenes.FindAll<CashGrabSafe>();

    public void AddLootBag(LootBag bag)
    {
        if (!LootBags.Contains(bag))
        {
            LootBags.Add(bag);
        }
    }

    public void RemoveLootBag(LootBag bag) => LootBags.Remove(bag);

    public void AddBleeder(AiAgent agent)
    {
        if (!Bleeders.Contains(agent))
        {
            Bleeders.Add(agent);
            CancelInteractableLocks(agent);
        }
    }

    public void RemoveBleeder(AiAgent agent) => Bleeders.Remove(agent);

    /// <summary>Gives back whatever it has claimed.</summary>
    public void CancelInteractableLocks(AiAgent agent)
    {
        if (agent.CashgrabStatus is { } mind)
        {
            mind.ReservedLootBag?._interactable.GiveBack(agent.Object.Id);
            mind.ReservedBleeder?._interactable.GiveBack(agent.Object.Id);
            (mind.ReservedLootBag, mind.ReservedBleeder) = (null, null);
        }
    }

    /// <summary>-1 while it has nothing to work on.</summary>
    public float GetCurrentInteractionSeconds(AiAgent agent) =>
        agent.CashgrabStatus?.Interactable?.GetInteractionSeconds(0) ?? -1;

    public CashGrabSafe? GetTeamSafe(AiAgent agent) => WorkOn(agent, FindSafe(agent, isOwn: true));

    public CashGrabSafe? GetEnemySafe(AiAgent agent) => WorkOn(agent, FindSafe(agent, isOwn: false));

    /// <summary>Finds out where it can stand at its own safe or at the other. Of the latter's places it gets one for itself.</summary>
    public void GetPickupLocation(AiAgent agent, bool team)
    {
        if ((team ? GetTeamSafe(agent) : GetEnemySafe(agent)) is not { } safe)
        {
            return;
        }

        // Where all are taken, two stand at one.
        var place =
            safe.GetPickupLocation(agent.Object.Id, forSteal: !team)
            ?? safe.GetPickupLocation(null, forSteal: !team)
            ?? safe.PickupLocations.Random();
        if (!team)
        {
            place.Lock(agent.Object.Id);
        }

        agent.CashgrabStatus!.PickupLocation = place;
    }

    public static float DistanceAgentObject(AiAgent agent, Component other) =>
        DistanceAgentObject(agent, other.Transform.Position);

    public static float DistanceAgentObject(AiAgent agent, Vector3 position) =>
        Vector3.Distance(agent.Transform.Position, position);

    private CashGrabSafe? FindSafe(AiAgent agent, bool isOwn)
    {
        foreach (var safe in CashGrabSafes)
        {
            if (safe.Team == agent.TeamId == isOwn)
            {
                return safe;
            }
        }

        return null;
    }

    /// <summary>Some of each team stay at home.</summary>
    private void InitValues(AiAgent agent)
    {
        if (agent.TeamAiManager?.GetTeamData(agent) is not { } team)
        {
            return;
        }

        var teammates = team.Teammates.ConvertAll(static member => member.AiAgent);
        ChooseDefenders(team.Enemies);
        ChooseDefenders(teammates);
        foreach (var other in (IEnumerable<AiAgent>)[.. teammates, .. team.Enemies])
        {
            if (other.CashgrabStatus is { } mind)
            {
                (mind.EnemySafe, mind.TeamSafe) = (GetEnemySafe(other), GetTeamSafe(other));
            }
        }

        _initializeValues = agent.CashgrabStatus is { EnemySafe: not null, TeamSafe: not null };
    }

    private static void ChooseDefenders(List<AiAgent> team)
    {
        var count = Math.Min(Application.Current.Random.Range(1, 3), team.Count);
        for (var index = 0; index < count; index++)
        {
            team[index].CashgrabStatus?.IsDefendingSafe = true;
        }
    }

    private static CashGrabSafe? WorkOn(AiAgent agent, CashGrabSafe? safe)
    {
        if (safe is not null)
        {
            agent.CashgrabStatus!.WorkOn(safe.Interactable);
        }

        return safe;
    }
}
