namespace RadazUvodarIderezi.Scripts.PlayFab;

/// <summary>An entity of the backend, in one form for all: each area of its interface has a key class of its own.</summary>
public record struct CommonEntityKey(string? Id, string? Type)
{
    [JsonIgnore]
    public readonly bool IsValid => !string.IsNullOrWhiteSpace(Id) && !string.IsNullOrWhiteSpace(Type);

    public static explicit operator CommonEntityKey(EntityKey key) => key.Convert();

    public static implicit operator EntityKey(CommonEntityKey key) => key.ToClientEntityKey();

    public static implicit operator Backend.AuthenticationModels.EntityKey(CommonEntityKey key) =>
        key.ToAuthenticationEntityKey();

    public static implicit operator Backend.ProfilesModels.EntityKey(CommonEntityKey key) => key.ToProfileEntityKey();

    public static implicit operator Backend.DataModels.EntityKey(CommonEntityKey key) => key.ToDataEntityKey();

    public static implicit operator Backend.GroupsModels.EntityKey(CommonEntityKey key) => key.ToGroupEntityKey();

    public static implicit operator Backend.MultiplayerModels.EntityKey(CommonEntityKey key) =>
        key.ToMultiplayerEntityKey();

    public static implicit operator Backend.CloudScriptModels.EntityKey(CommonEntityKey key) =>
        key.ToCloudScriptEntityKey();

    public readonly EntityKey ToClientEntityKey() => new() { Id = Id, Type = Type };

    public readonly Backend.AuthenticationModels.EntityKey ToAuthenticationEntityKey() =>
        new() { Id = Id, Type = Type };

    public readonly Backend.ProfilesModels.EntityKey ToProfileEntityKey() => new() { Id = Id, Type = Type };

    public readonly Backend.DataModels.EntityKey ToDataEntityKey() => new() { Id = Id, Type = Type };

    public readonly Backend.GroupsModels.EntityKey ToGroupEntityKey() => new() { Id = Id, Type = Type };

    public readonly Backend.MultiplayerModels.EntityKey ToMultiplayerEntityKey() => new() { Id = Id, Type = Type };

    public readonly Backend.CloudScriptModels.EntityKey ToCloudScriptEntityKey() => new() { Id = Id, Type = Type };

    public override readonly int GetHashCode() => (Id?.GetHashCode() ?? 0) ^ unchecked((Type?.GetHashCode() ?? 0) * 13);

    public override readonly string ToString() => $"Id: {Id}, Type: {Type}";
}
