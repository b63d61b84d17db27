using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>The police's answer to a heist.</summary>
public sealed partial class PhaseManager : NetworkBehaviour
{
    /// <summary>Whether the assaults have begun.</summary>
    [Networked]
    public partial bool LoudModeStarted { get; internal set; }
}
