using Engine.Net;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Whose event it is. The team only travels along: keys of one character are equal.</summary>
public readonly record struct CharacterKey(NetworkId NetworkId, NetworkTeamId NetworkTeamId)
{
    public bool Equals(CharacterKey other) => NetworkId == other.NetworkId;

    public override int GetHashCode() => NetworkId.GetHashCode();
}

/// <summary>Which object of the level an event comes from. Keys of one object are equal.</summary>
public readonly record struct GameplayEventKey(NetworkId NetworkId, int Specialization)
{
    public bool Equals(GameplayEventKey other) => NetworkId == other.NetworkId;

    public override int GetHashCode() => NetworkId.GetHashCode();
}
