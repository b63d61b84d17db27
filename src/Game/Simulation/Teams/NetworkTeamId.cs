namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>A team's number, as networked state holds it. 0 is no team yet; players' teams count up from 3.</summary>
public readonly record struct NetworkTeamId(int Id)
{
    public const int InvalidId = 0;
    public const int CiviliansId = 1;
    public const int CopsId = 2;
    public const int MinimumCustomTeamId = 3;

    public static NetworkTeamId Invalid => new(InvalidId);
    public static NetworkTeamId Civilians => new(CiviliansId);
    public static NetworkTeamId Cops => new(CopsId);
    public static NetworkTeamId Heisters => new(MinimumCustomTeamId);

    public bool IsValid => Id != InvalidId;

    public bool IsNPC => IsNPCId(Id);

    public static NetworkTeamId FromId(int id) => new(id);

    public static bool IsNPCId(int id) => id is CiviliansId or CopsId;

    /// <summary>Whether <paramref name="a"/> is against <paramref name="b"/>. Civilians are against players, but not players against them.</summary>
    public static bool AreOpponents(int a, int b) =>
        a != b
        && (
            a == InvalidId
            || b == InvalidId
            || (IsNPCId(a) && b >= MinimumCustomTeamId)
            || (a >= MinimumCustomTeamId && b >= CopsId)
        );

    /// <inheritdoc cref="AreOpponents(int, int)"/>
    public static bool AreOpponents(NetworkTeamId a, NetworkTeamId b) => AreOpponents(a.Id, b.Id);

    /// <summary>Whether <paramref name="other"/> passes a filter, as seen from <paramref name="own"/>.</summary>
    public static bool IsValidTeamType(TeamType filter, int own, int other) =>
        filter switch
        {
            TeamType.Friendlies => other == own,
            TeamType.NonFriendlies => other != own,
            TeamType.Civilians => other == CiviliansId,
            TeamType.Cops => other == CopsId,
            TeamType.NPCs => IsNPCId(other),
            TeamType.Heisters => !IsNPCId(other),
            TeamType.HostileNonCivilians => other != CiviliansId && other != own,
            _ => true,
        };

    /// <inheritdoc cref="IsValidTeamType(TeamType, int, int)"/>
    public static bool IsValidTeamType(TeamType filter, NetworkTeamId own, NetworkTeamId other) =>
        IsValidTeamType(filter, own.Id, other.Id);

    public bool IsOpponentTeamOf(NetworkTeamId other) => AreOpponents(Id, other.Id);

    public override int GetHashCode() => Id;

    public override string ToString() => $"[Team: {Id}]";
}
