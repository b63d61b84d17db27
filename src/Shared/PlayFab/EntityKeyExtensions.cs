namespace RadazUvodarIderezi.Scripts.PlayFab;

public static class EntityKeyExtensions
{
    public static CommonEntityKey Convert(this EntityKey key) => new(key.Id, key.Type);

    public static CommonEntityKey Convert(this Backend.AuthenticationModels.EntityKey key) => new(key.Id, key.Type);

    public static CommonEntityKey Convert(this Backend.ProfilesModels.EntityKey key) => new(key.Id, key.Type);

    public static CommonEntityKey Convert(this Backend.DataModels.EntityKey key) => new(key.Id, key.Type);

    public static CommonEntityKey Convert(this Backend.GroupsModels.EntityKey key) => new(key.Id, key.Type);

    public static CommonEntityKey Convert(this Backend.MultiplayerModels.EntityKey key) => new(key.Id, key.Type);
}
