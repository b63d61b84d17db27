/*
 * Lets an agent's behaviours ask for nearby danger and pick a spot to run to. Both tasks look up
 * the DamageDealerProxiesDetector among the agent's children in Init, and neither reports an error
 * if there is none. The action takes the average place of the danger, heads straight away from it
 * and accepts the spot only if the navigation can reach it.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Whether something near him is about to hurt. Always true for one who cannot notice.</summary>
public sealed class IsNearDamageDealerProxy : ConditionTask<AiAgent>
{
    private DamageDealerProxiesDetector? _detector;

    public override string Label => "Is Near Damage Dealer Proxy";

    protected override string? Init()
    {
        _detector = Agent.SceneObject.GetInChildren<DamageDealerProxiesDetector>();
        return null;
    }

    protected override bool Check() => _detector?.HasNearbyDamageDealerProxy ?? true;
}

/// <summary>Ground away from it. Leaves the variable as it was if there is none that he can reach.</summary>
public sealed class GetLocationAwayFromDamageDealerProxies : ActionTask<AiAgent>
{
    private DamageDealerProxiesDetector? _detector;

    [field: Serialized]
    public Parameter<float> DistanceFromProxy { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> SafeLocation { get; init; } = new();

    protected override string? Init()
    {
        _detector = Agent.SceneObject.GetInChildren<DamageDealerProxiesDetector>();
        return null;
    }

    protected override void Start()
    {
        if (_detector?.TryGetAverageLocationOfProxies(out var danger) == true)
        {
            Flee(danger);
        }

        // Succeeds even without a new place, so later tasks may read the old SafeLocation.
        End(success: true);
    }

    private void Flee(Vector3 danger)
    {
        var (navigation, place) = (Agent.Application.Navigation, Agent.Status!.CurrWorldPosition);
        // Only the level direction counts: at x 3, with the danger at x 1 and a distance of 5, the
        // wanted place is x 8.
        var wanted = place + (place - danger).Flat.Normalized * DistanceFromProxy.Value;
        // Both ends are moved to the nearest navigation ground first, because reach is tested
        // between nodes.
        if (
            navigation.FindNearest(place) is { } here
            && navigation.FindNearest(wanted) is { } there
            && here.Node.CanReach(there.Node)
        )
        {
            SafeLocation.Value = there.Position;
        }
    }
}
