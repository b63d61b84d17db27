using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Places on all the ground within a walk of his. The search for it takes until the next update.</summary>
public abstract class NavMeshTraversalGenerator : PositionGenerator
{
    private NavigationFlood? _flood;

    protected List<NavigationNode> TraversedNodes => _flood!.Nodes;

    protected abstract Vector3 GetTraversalStart();

    /// <summary>Metres.</summary>
    protected abstract float GetTraversalLength();

    protected override void Start()
    {
        _flood = Agent.Application.Navigation.Rent<NavigationFlood>();
        _flood.Setup(GetTraversalStart(), (uint)(GetTraversalLength() * NavigationSearch.CostPerMetre));
        _flood.AllowedTags = Agent.MovementController.AllowedTags;
        Agent.Application.Navigation.Start(_flood);
    }

    protected override void Update()
    {
        if (_flood is { IsDone: true })
        {
            base.Update();
        }
    }

    protected override void Stop(bool interrupted)
    {
        _flood!.Cancel();
        _flood.Release();
        _flood = null;
    }
}

/// <summary>About one place for each square of <see cref="Spacing"/>, and at least one on each piece of ground.</summary>
public sealed class GridGenerator : NavMeshTraversalGenerator
{
    [field: Serialized]
    public Parameter<Vector3> CentralPos { get; init; } = new();

    [field: Serialized]
    public Parameter<float> Radius { get; init; } = 10f;

    [field: Serialized]
    public Parameter<float> Spacing { get; init; } = 1f;

    protected override Vector3 GetTraversalStart() => CentralPos.Value;

    protected override float GetTraversalLength() => Radius.Value;

    protected override bool Generate(List<Position> positions)
    {
        var random = Agent.Application.Random;
        foreach (var node in TraversedNodes)
        {
            // Those of links are no ground.
            var count = node.Link is null ? MathF.Ceiling(node.Area / (Spacing.Value * Spacing.Value)) : 0;
            for (var index = 0; index < count; index++)
            {
                positions.Add(new(node.RandomPoint(random), node));
            }
        }

        return true;
    }
}
