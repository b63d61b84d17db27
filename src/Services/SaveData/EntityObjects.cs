namespace Services.SaveData;

/// <summary>An account's named texts, kept as they came. Every player may read them, and their owner writes them.</summary>
public sealed class EntityObjects
{
    private const int Most = 32;

    private const int MostBytes = 128 << 10;
    private const int MostBytesInBatch = 8 << 10;

    private readonly Call _call;
    private readonly long _account;

    internal EntityObjects(Call call, long account) => (_call, _account) = (call, account);

    internal ProfileVersion Version => new(_call.Sql, _account);

    public string? Find(string name) =>
        _call.Sql.Text($"SELECT content FROM objects WHERE account = {_account} AND name = {name}");

    /// <summary>Stores the text, or removes the object for null, and raises the profile version.</summary>
    public void Set(string name, string? content)
    {
        Store(name, content);
        Version.Raise();
    }

    internal List<(string Name, string Content)> All() =>
        _call.Sql.List(
            $"SELECT name, content FROM objects WHERE account = {_account}",
            row => (row.Text(0), row.Text(1))
        );

    /// <summary>The smallest, as many as fit into a batch of profiles: a player's card, and not all that he keeps.</summary>
    internal List<(string Name, string Content)> Smallest() =>
        _call.Sql.List(
            $"""
            SELECT name, content FROM objects AS it WHERE account = {_account} AND {MostBytesInBatch} >= (
                SELECT sum(octet_length(content)) FROM objects AS other
                WHERE account = {_account} AND octet_length(other.content) <= octet_length(it.content))
            """,
            row => (row.Text(0), row.Text(1))
        );

    internal void Store(string name, string? content)
    {
        Refusal.UnlessText(name, "ObjectName", 100);
        if (content is null)
        {
            _call.Sql.Run($"DELETE FROM objects WHERE account = {_account} AND name = {name}");
            return;
        }

        _call.Sql.Run(
            $"INSERT INTO objects VALUES ({_account}, {name}, {content}) ON CONFLICT DO UPDATE SET content = excluded.content"
        );
        if (_call.Sql.Number($"SELECT count(*) FROM objects WHERE account = {_account}") > Most)
        {
            throw Refusal.Invalid($"An entity has {Most} objects at most.");
        }

        RefuseTooLong(
            _call.Sql.Number($"SELECT sum(length(CAST(content AS BLOB))) FROM objects WHERE account = {_account}")
        );
    }

    internal static void RefuseTooLong(long bytes)
    {
        if (bytes > MostBytes)
        {
            throw Refusal.Invalid($"An entity's objects have {MostBytes} bytes at most, all together.");
        }
    }
}
