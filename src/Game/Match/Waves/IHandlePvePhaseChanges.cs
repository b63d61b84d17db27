namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>A component beside the <see cref="PhaseManager"/> that does something else in each phase of an assault.</summary>
public interface IHandlePvePhaseChanges
{
    void OnPvePhaseChanged(PhaseManager.Phase previousPhase, PhaseManager.Phase newPhase);
}
