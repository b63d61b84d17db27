/*
 * Declares the lobby state and the record for one player in it, with IBL_LobbyState holding the
 * BO_LobbyObject entries in its Players list.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(85)]
public interface IBL_LobbyState : IState
{
    /// <summary>
    /// There is no setter and the list type offers no way to add or remove, so changes are made on
    /// the properties of the entries.
    /// </summary>
    [Length(8)] IReadOnlyList<BO_LobbyObject> Players { get; }
    [Range(0, 60, 10)] float RemainingTime { get; set; }
    [Range(0, 15)] int DataVersion { get; set; }
    [Range(-1, 14)] int MapNameIndex { get; set; }
}

[Record(91)]
public sealed partial class BO_LobbyObject
{
    [Ascii] public partial string? PlayFabID { get; set; }
    [Range(0, 127)] public partial int IconID { get; set; }
    public partial string? Name { get; set; }
    [Range(0, 2)] public partial int State { get; set; }
    [Range(0, 2)] public partial int Side { get; set; }
    [Range(0, 31)] public partial int RankID { get; set; }
    [Range(0, 2047)] public partial int EliteRankPosition { get; set; }
    public partial bool IsBot { get; set; }
}
// csharpier-ignore-end
