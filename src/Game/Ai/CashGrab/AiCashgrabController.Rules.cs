using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Ai;

// What a bot does next. The first rule that has an answer decides.
public sealed partial class AiCashgrabController
{
    private const float DefendersGoAsFar = 15;
    private const float OthersGoAsFar = 40;
    private const float WorthADetour = 20;

    /// <summary>Metres within which one thing is beside another.</summary>
    private const float Near = 15;

    public Priority DecidePriority(AiAgent agent)
    {
        var mind = agent.CashgrabStatus!;
        if (SafesOrTheValuesHaveNotBeenInitializedYet(mind))
        {
            InitValues(agent);
        }

        if (agent.Status is not { IsAliveAndNotBleedingOut: true })
        {
            CancelInteractableLocks(agent);
            return Priority.Idle;
        }

        if (CashGrabSafes.Count < 2)
        {
            return Priority.Idle;
        }

        if (PriorityAttack(agent))
        {
            CancelInteractableLocks(agent);
            return Priority.Attack;
        }

        if ((PriorityRevive(agent) ?? PriorityDeploy(agent)) is { } duty)
        {
            return duty;
        }

        if (mind.IsDefendingSafe && LootBags.Count == 0)
        {
            CancelInteractableLocks(agent);
            return Priority.Defend;
        }

        if (PriorityLootBagPickup(agent))
        {
            return Priority.PickupBag;
        }

        CancelInteractableLocks(agent);
        return PriorityCashGrab(agent);
    }

    private static bool PriorityAttack(AiAgent agent)
    {
        var target = agent.CashgrabStatus!.OperationalTarget;
        return IsSeenBy(agent, agent.TeamResources.RecommendedTarget)
            || IsSeenBy(agent, target)
            || HasTargetTriggeredRecentStimulus(agent, target);
    }

    /// <summary>Whether the other looks at him, which is reason enough.</summary>
    private static bool IsSeenBy(AiAgent agent, AiAgent? other) =>
        other is { Status.IsAlive: true } && agent.PerceptionController.IsTargetVisible(agent, other);

    /// <summary>Somebody has just made himself noticed right beside him.</summary>
    private static bool HasTargetTriggeredRecentStimulus(AiAgent agent, AiAgent? target)
    {
        const float Recent = 1;
        const float Beside = 3;
        return target is { Status.IsAliveAndNotBleedingOut: true, Perceived: { } perceived }
            && target != agent
            && agent.Perceiver is { } perceiver
            && agent.PerceptionController.GetCurrentPerceptionOfTarget(perceiver, perceived)
                is { Awareness: > 0.5f } entry
            && entry.GetLatestStimuli() is { } latest
            && agent.Runner.SimulationTime - latest.TimeStamp < Recent
            && DistanceAgentObject(agent, latest.WorldPosition) < Beside;
    }

    private Priority? PriorityRevive(AiAgent agent)
    {
        var mind = agent.CashgrabStatus!;
        if (GetClosestBleeder(agent) is not { } closest)
        {
            return null;
        }

        GoFor(agent, closest);
        if (mind.IsCarryingLoot && !BleedersNearby(agent, 10))
        {
            return Priority.CarryHome;
        }

        if (
            mind is { EnemySafe: { IsEmpty: false } safe, EncumbranceIsFull: false, IsCarryingRecommendedAmount: false }
            && DistanceAgentObject(agent, safe) < Near
            && !BleedersNearby(agent, Near)
        )
        {
            return Priority.StealCash;
        }

        if (InteractableIsBeingInteractedByMe(agent))
        {
            return Priority.Revive;
        }

        var farthest = mind.IsDefendingSafe ? DefendersGoAsFar : OthersGoAsFar;
        if (
            GetClosestBleeder(agent, IsAtRest) is not { } waiting
            || DistanceAgentObject(agent, waiting) >= farthest
            || GetClosestBleeder(agent, IsFreeFor) is not { } free
        )
        {
            return null;
        }

        GoFor(agent, free);
        if (!agent.IsPlayer)
        {
            mind.ReservedBleeder?._interactable.GiveBack(agent.Object.Id);
            mind.ReservedBleeder = free.Status!.PlayerBleedOut;
            mind.Interactable!.ReservedAgent = agent.Object.Id;
        }

        return Priority.Revive;
    }

    private Priority? PriorityDeploy(AiAgent agent)
    {
        if (!agent.Status!.TriedDeployable)
        {
            return agent.CanDeploy(Deploy.DeployType.Ability) ? Priority.UseDeployAbility
                : agent.CanDeploy(Deploy.DeployType.Throwable) ? Priority.UseDeployThrowable
                : null;
        }

        if (agent.Runner.SimulationTime > agent.Status.LastDeployTime + SecondsUntilNextDeploy)
        {
            agent.Status.TriedDeployable = false;
        }

        return null;
    }

    private bool PriorityLootBagPickup(AiAgent agent)
    {
        var mind = agent.CashgrabStatus!;
        if (mind.EncumbranceIsFull || GetClosestLootbag(agent) is not { } closest)
        {
            return false;
        }

        GoFor(agent, closest);
        var isWorthIt =
            DistanceAgentObject(agent, closest) < WorthADetour
            || (mind is { IsDefendingSafe: true, TeamSafe: { } home } && IsNear(closest, home))
            || mind.EnemySafe is { IsEmpty: true };
        if (!isWorthIt || InteractableIsBeingInteractedByMe(agent))
        {
            return isWorthIt;
        }

        if (GetClosestLootbag(agent, IsAtRest) is null || GetClosestLootbag(agent, IsFreeFor) is not { } free)
        {
            return false;
        }

        GoFor(agent, free);
        if (!agent.IsPlayer)
        {
            mind.ReservedLootBag?._interactable.GiveBack(agent.Object.Id);
            (mind.ReservedLootBag, free._interactable.ReservedAgent) = (free, agent.Object.Id);
        }

        return true;
    }

    private static Priority PriorityCashGrab(AiAgent agent)
    {
        var mind = agent.CashgrabStatus!;
        return mind.IsCarryingLoot && TeamSafeCloserThanEnemySafe(agent) ? Priority.CarryHome
            : mind
                is {
                    IsCarryingRecommendedAmount: false,
                    EncumbranceIsFull: false,
                    IsDefendingSafe: false,
                    EnemySafe.IsEmpty: false
                }
                ? Priority.StealCash
            : Priority.Defend;
    }

    private bool SafesOrTheValuesHaveNotBeenInitializedYet(AiAgentCashgrabStatus mind) =>
        !_initializeValues || mind is { EnemySafe: null } or { TeamSafe: null };

    private static bool TeamSafeCloserThanEnemySafe(AiAgent agent) =>
        agent.CashgrabStatus is { TeamSafe: { } home, EnemySafe: { } away }
        && DistanceAgentObject(agent, home) < DistanceAgentObject(agent, away);

    /// <summary>Of any team.</summary>
    private bool BleedersNearby(AiAgent agent, float distance)
    {
        foreach (var bleeder in Bleeders)
        {
            if (DistanceAgentObject(agent, bleeder) < distance)
            {
                return true;
            }
        }

        return false;
    }

    private static bool InteractableIsBeingInteractedByMe(AiAgent agent) =>
        agent.CashgrabStatus!.Interactable is { } hand
        && hand.ReservedAgent == agent.Object.Id
        && hand.HasValidObject()
        && hand.InteractionInProgress;

    private static bool IsAtRest(AiAgent agent, Interactable interactable) => !interactable.InteractionInProgress;

    private static bool IsFreeFor(AiAgent agent, Interactable interactable) =>
        interactable.ReservedAgent is not { } owner || owner == agent.Object.Id;

    private static bool IsNear(LootBag bag, CashGrabSafe safe) =>
        Vector3.Distance(bag.Transform.Position, safe.Transform.Position) < Near;

    private static void GoFor(AiAgent agent, AiAgent bleeder)
    {
        agent.CashgrabStatus!.CurrentBleederTarget = bleeder;
        agent.CashgrabStatus.WorkOn(bleeder.Status!.PlayerBleedOut!._interactable);
    }

    private static void GoFor(AiAgent agent, LootBag bag)
    {
        agent.CashgrabStatus!.CurrentLootBagTarget = bag;
        agent.CashgrabStatus.WorkOn(bag._interactable);
    }

    private LootBag? GetClosestLootbag(AiAgent agent, Func<AiAgent, Interactable, bool>? counts = null)
    {
        var (nearest, least) = (default(LootBag), float.MaxValue);
        foreach (var bag in LootBags)
        {
            if (
                counts?.Invoke(agent, bag._interactable) != false
                && DistanceAgentObject(agent, bag) is var distance
                && distance < least
            )
            {
                (nearest, least) = (bag, distance);
            }
        }

        return nearest;
    }

    /// <summary>Of its own team.</summary>
    private AiAgent? GetClosestBleeder(AiAgent agent, Func<AiAgent, Interactable, bool>? counts = null)
    {
        var (nearest, least) = (default(AiAgent), float.MaxValue);
        foreach (var bleeder in Bleeders)
        {
            if (
                bleeder.TeamId == agent.TeamId
                && bleeder != agent
                && bleeder.Status?.PlayerBleedOut is { } bleedOut
                && counts?.Invoke(agent, bleedOut._interactable) != false
                && DistanceAgentObject(agent, bleeder) is var distance
                && distance < least
            )
            {
                (nearest, least) = (bleeder, distance);
            }
        }

        return nearest;
    }
}
