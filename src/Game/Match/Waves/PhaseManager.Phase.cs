namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class PhaseManager
{
    /// <summary>Where an assault stands.</summary>
    public enum Phase
    {
        None = 0,
        Staging = 1,
        Engaging = 2,
        Regrouping = 3,
    }
}
