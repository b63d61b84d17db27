using Engine.Net;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>How much the building knows of the heist.</summary>
public sealed partial class GlobalHeistAlertness : NetworkBehaviour
{
    [Networked]
    public partial bool LoudMode { get; internal set; }
}
