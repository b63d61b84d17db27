using Engine.Behaviours;
using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Ai;

// What the trees of guards and civilians exchange with their alertness. Each is done at once.

public sealed class UpdateAlertness : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<bool> Suspicious { get; init; } = new();

    [field: Serialized]
    public Parameter<bool> Alerted { get; init; } = new();

    protected override void Update()
    {
        (Suspicious.Value, Alerted.Value) = (Agent.Status!.Suspicious, Agent.Status.Alerted);
        End(success: true);
    }
}

/// <summary>Tells everybody that he is looking for something, or has stopped.</summary>
public sealed class UpdateInvestigateVars : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<bool> IsInvestigating { get; init; } = new();

    protected override void Start()
    {
        Agent.Status!.SetIsInvestigating(IsInvestigating.Value);
        End(success: true);
    }
}

public sealed class GetInvestigateDetails : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> InvestigatingStartPosition { get; init; } = new();

    [field: Serialized]
    public Parameter<float> DistanceTravelledDuringInvestigation { get; init; } = new();

    protected override void Start()
    {
        InvestigatingStartPosition.Value = Agent.Status!.InvestigationStartPosition;
        DistanceTravelledDuringInvestigation.Value = Agent.Status.DistanceTravelledDuringInvestigation;
        End(success: true);
    }
}

/// <summary>Where the strongest sign came from. A sign that is too weak leaves the place as it is.</summary>
public sealed class UpdateSuspiciousLocation : ActionTask<AiAgent>
{
    [field: Serialized]
    public Parameter<Vector3> SuspiciousLocation { get; init; } = new();

    protected override void Start()
    {
        var status = Agent.Status!;
        if (status.MaxPerceptionEntry is not { Stimuli: [var first, ..] } entry)
        {
            SuspiciousLocation.Value = status.MostRecentStimulusLocation;
        }
        else if (entry.Awareness > status.SuspiciousAlertnessLevel)
        {
            SuspiciousLocation.Value = first.WorldPosition;
        }

        End(success: true);
    }
}
