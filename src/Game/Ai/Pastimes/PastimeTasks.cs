using Engine.Behaviours;
using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Something has just happened that nobody overlooks. Fails if he has seen it, or there is nothing to see.</summary>
public sealed class NoticeSpectacle : ActionTask<AiAgent>
{
    private Spectacle? _seen;

    [field: Serialized]
    public Parameter<Vector3> Place { get; init; } = new();

    /// <summary>A few steps closer.</summary>
    [field: Serialized]
    public Parameter<Vector3> Nearer { get; init; } = new();

    protected override void Start()
    {
        var here = Agent.Status!.CurrWorldPosition;
        foreach (var spectacle in Agent.MatchResources.Spectacles)
        {
            if (spectacle != _seen && spectacle.IsSeenFrom(here))
            {
                (_seen, Place.Value) = (spectacle, spectacle.Transform.Position);
                Nearer.Value = here + (Place.Value - here).Flat.Normalized * Spectacle.Steps;
                End(success: true);
                return;
            }
        }

        End(success: false);
    }
}

/// <summary>Another of the places where he likes to be, and what he looks at there. Fails if he has none.</summary>
public sealed class GetPastime : ActionTask<AiAgent>
{
    private const float Reach = 1;
    private const float Distance = 20;
    private static readonly Vector3 Eyes = new(0, 1.5f, 0);

    private Haunt? _haunt;
    private Transform? _current;

    /// <summary>Where he began.</summary>
    [field: Serialized]
    public Parameter<Vector3> Home { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> Place { get; init; } = new();

    [field: Serialized]
    public Parameter<Vector3> View { get; init; } = new();

    protected override void Start()
    {
        _haunt ??= Agent.MatchResources.Haunts.Find(haunt =>
            Vector3.Distance(haunt.Transform.Position, Home.Value) < Reach
        );
        if (_haunt is null)
        {
            End(success: false);
            return;
        }

        var places = _haunt._places;
        var next = Agent.Application.Random.Range(0, places.Count);
        _current = places[next] == _current ? places[(next + 1) % places.Count] : places[next];
        Place.Value = _current.Position;
        View.Value = _current.Position + Eyes + _current.Forward * Distance;
        End(success: true);
    }
}
