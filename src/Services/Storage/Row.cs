using Microsoft.Data.Sqlite;

namespace Services.Storage;

/// <summary>The row that a query stands on, by column number.</summary>
internal readonly struct Row(SqliteDataReader reader)
{
    public string Text(int column) => reader.GetString(column);

    public string? TextOrNull(int column) => reader.IsDBNull(column) ? null : Text(column);

    public int Int(int column) => reader.GetInt32(column);

    public long Long(int column) => reader.GetInt64(column);

    public byte[] Bytes(int column) => reader.GetFieldValue<byte[]>(column);

    public byte[]? BytesOrNull(int column) => reader.IsDBNull(column) ? null : Bytes(column);

    public DateTime Time(int column) => new(Long(column), DateTimeKind.Utc);

    public DateTime? TimeOrNull(int column) => reader.IsDBNull(column) ? null : Time(column);
}
