using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>
/// Chooses a spot a few steps away from which to go on fighting: with a clear shot, at a fair distance, and apart from
/// the other officers. Fails if there is no room.
/// </summary>
public sealed class PickFiringSpot : ActionTask<Lookout>
{
    private const int Tries = 16;
    private const float ShortestMove = 2;
    private const float LongestMove = 5;
    private const float FairDistance = 7;
    private const float EyeHeight = 1.65f;

    /// <summary>What each flaw counts, in metres off the fair distance.</summary>
    private const float Flaw = 3;

    [field: Serialized]
    public Parameter<Vector3> Spot { get; init; } = new();

    protected override void Start()
    {
        var (application, least) = (Agent.Application, float.MaxValue);
        if (application.Navigation.FindNearest(Agent.Transform.Position) is not { } here)
        {
            End(success: false);
            return;
        }

        for (var attempt = 0; attempt < Tries; attempt++)
        {
            var way = application.Random.OnUnitSphere().Flat.Normalized;
            var wanted = here.Position + way * application.Random.Range(ShortestMove + 0.5f, LongestMove);
            here.Node.Graph.Linecast(here.Position, wanted, out var spot, here.Node);
            if (Vector3.Distance(spot, here.Position) >= ShortestMove && CostOf(spot) is var cost && cost < least)
            {
                (Spot.Value, least) = (spot, cost);
            }
        }

        End(success: least < float.MaxValue);
    }

    private float CostOf(Vector3 spot)
    {
        var (feet, eye) = Agent.LastKnown;
        var hasShot = Agent.IsClear(spot + new Vector3(0, EyeHeight, 0), Vector3.Lerp(feet, eye, 0.7f));
        return Math.Abs(Vector3.Distance(spot, feet) - FairDistance)
            + (hasShot ? 0 : Flaw)
            + (Agent.IsTaken(spot) ? 2 * Flaw : 0);
    }
}
