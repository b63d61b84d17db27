using Engine.Net;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whose hero this is: a player's account, name and level, or a bot's.</summary>
public sealed partial class PlayFabDataBehaviour : NetworkBehaviour
{
    /// <summary>The player's title account; empty for a bot.</summary>
    [Networked(Capacity = 16)]
    public partial string EntityId { get; set; }

    [Networked(Capacity = 16)]
    public partial string DisplayName { get; set; }

    [Networked]
    public partial int Level { get; set; }

    /// <summary>The player's master account, which only the authority knows.</summary>
    public string PlayFabId { get; set; } = "";

    public bool IsRealPlayer => EntityId.Length > 0;

    public CommonEntityKey EntityKey => new TitlePlayerAccountId(EntityId).ToEntityKey();
}
