using Backend.ProfilesModels;

namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>A player's account in this game: the entity that owns the save data.</summary>
public readonly record struct TitlePlayerAccountId(string? Value)
{
    public CommonEntityKey ToEntityKey() => new(Value, "title_player_account");
}

/// <summary>A player's account with the publisher: a login's <see cref="AuthenticationOutput.PlayFabId"/>.</summary>
public readonly record struct MasterPlayerAccountId(string? Value);

public static class PlayFabIdExtensions
{
    public static MasterPlayerAccountId GetMasterPlayerAccountId(this EntityProfileBody profile) =>
        new(profile.Lineage?.MasterPlayerAccountId);

    public static TitlePlayerAccountId GetTitlePlayerAccountId(this EntityProfileBody profile) =>
        new(profile.Lineage?.TitlePlayerAccountId);
}

public sealed class EntityKeyEqualityComparer : IEqualityComparer<CommonEntityKey>
{
    public bool Equals(CommonEntityKey x, CommonEntityKey y) => x == y;

    public int GetHashCode(CommonEntityKey key) => key.GetHashCode();
}
