using Engine.Behaviours;
using Engine.Content;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Whether no enemy has a clear view of the nearest friend who lies there unattended: who helps him up before they are gone
/// soon lies beside him. One who would not live to see that is helped all the same.
/// </summary>
public sealed class IsSafeToHelp : ConditionTask<AiAgent>
{
    private static readonly Vector3 Kneeling = new(0, 0.8f, 0);

    /// <summary>Metres at which he takes no notice of them.</summary>
    [field: Serialized]
    public Parameter<float> Range { get; init; } = 25f;

    /// <summary>The share of a fallen friend's time below which nobody waits any longer; a player's friends are less patient.</summary>
    [field: Serialized]
    public Parameter<float> LeastTime { get; init; } = 0.5f;

    /// <inheritdoc cref="LeastTime"/>
    [field: Serialized]
    public Parameter<float> LeastTimeOfPlayers { get; init; } = 0.8f;

    protected override bool Check() =>
        Agent.AiBleederController.GetClosestUnreservedFriendlyBleeder(Agent) is { Status: { } fallen } friend
        && (
            fallen.CurrentNormalizedHealth < (friend.IsPlayer ? LeastTimeOfPlayers : LeastTime).Value
            || !IsInView(fallen.CurrWorldPosition + Kneeling)
        );

    private bool IsInView(Vector3 place)
    {
        foreach (var enemy in Agent.TeamResources.Enemies)
        {
            if (Sees(enemy, place))
            {
                return true;
            }
        }

        return false;
    }

    private bool Sees(AiAgent enemy, Vector3 place) =>
        enemy.Status is { IsAlive: true } status
        && Vector3.Distance(status.BarrelOrigin, place) < Range.Value
        && !Agent.Application.Physics.Linecast(status.BarrelOrigin, place, LayerMaskCache.LineOfSightRaycastLayerMask);
}
