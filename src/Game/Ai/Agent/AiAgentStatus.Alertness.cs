namespace RadazUvodarIderezi.Scripts.Ai;

// Of guards and civilians, who have to find out first that there is a heist.
public sealed partial class AiAgentStatus
{
    private readonly IHeistAlertness? _heistAlertnessIndicator = character.Get<IHeistAlertness>();

    public bool Alerted => _heistAlertnessIndicator?.Alerted ?? false;
    public bool Suspicious => _heistAlertnessIndicator?.Suspicious ?? false;
    public float SuspiciousAlertnessLevel => _heistAlertnessIndicator?.SuspiciousAlertnessLevel ?? 1;
    public PerceptionEntry? MaxPerceptionEntry => _heistAlertnessIndicator?.MaxPerceptionEntry;
    public Vector3 MostRecentStimulusLocation => _heistAlertnessIndicator?.MostRecentStimulusLocation ?? default;

    public Vector3 InvestigationStartPosition { get; private set; }

    /// <summary>Metres.</summary>
    public float DistanceTravelledDuringInvestigation { get; private set; }

    public void SetIsInvestigating(bool isInvestigating)
    {
        if (_heistAlertnessIndicator is { } indicator && indicator.IsInvestigating != isInvestigating)
        {
            (indicator.IsInvestigating, InvestigationStartPosition) = (isInvestigating, CurrWorldPosition);
        }
    }

    public void TryAlertEveryone() => _heistAlertnessIndicator?.TryAlertEveryone();

    public void CancelAlertingEveryone() => _heistAlertnessIndicator?.CancelAlertingEveryone();

    private void FollowInvestigation(Vector3 position) =>
        DistanceTravelledDuringInvestigation = _heistAlertnessIndicator is { IsInvestigating: true }
            ? DistanceTravelledDuringInvestigation + Vector3.Distance(position, CurrWorldPosition)
            : 0;
}
