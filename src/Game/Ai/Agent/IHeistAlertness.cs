namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Turns what a guard or a civilian perceives into doubt, and doubt into alarm.</summary>
public interface IHeistAlertness
{
    bool Alerted { get; }

    bool Suspicious { get; }

    /// <summary>The awareness from which he is suspicious.</summary>
    float SuspiciousAlertnessLevel { get; }

    /// <summary>What he is most aware of.</summary>
    PerceptionEntry? MaxPerceptionEntry { get; }

    Vector3 MostRecentStimulusLocation { get; }

    bool IsInvestigating { get; set; }

    void TryAlertEveryone();

    void CancelAlertingEveryone();
}
