using Services.SaveData;

namespace Services.Accounts;

/// <summary>A player's account, for the length of a call. Whatever is changed through it is stored at once.</summary>
public sealed class Account
{
    public const string EntityType = "title_player_account";

    private readonly Call _call;

    internal Account(Call call, long key, string playFabId, string entityId) =>
        (_call, Key, PlayFabId, EntityId) = (call, key, playFabId, entityId);

    /// <summary>The id of the master account.</summary>
    public string PlayFabId { get; }
    public string EntityId { get; }
    public string? DisplayName => _call.Sql.Text($"SELECT name FROM accounts WHERE id = {Key}");
    public DateTime Created =>
        new(_call.Sql.Number($"SELECT created FROM accounts WHERE id = {Key}"), DateTimeKind.Utc);

    public Balances Balances => new(_call, Key);
    public Items Items => new(_call, Key);
    public EntityObjects Objects => new(_call, Key);
    public Statistics Statistics => new(_call, Key);
    public PrivateValues Private => new(_call, Key);

    /// <summary>The account's row in the database.</summary>
    internal long Key { get; }

    internal DateTime? LastLogin =>
        _call.Sql.List($"SELECT last_login FROM accounts WHERE id = {Key}", row => row.TimeOrNull(0))[0];

    public bool Is(Account other) => Key == other.Key;

    /// <summary>Removes the account with all that it has, its tokens and its places in others' lists.</summary>
    public void Delete()
    {
        _call.Sql.Run($"DELETE FROM accounts WHERE id = {Key}");
        _call.RemovedEntities.Add(EntityId);
    }
}
