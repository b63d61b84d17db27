namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class PhaseManager
{
    /// <summary>How far an assault of the police has come.</summary>
    public enum Phase
    {
        None = 0,
        Staging = 1,
        Engaging = 2,
        Regrouping = 3,
    }
}
