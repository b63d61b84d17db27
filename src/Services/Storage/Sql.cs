using System.Globalization;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Services.Storage;

/// <summary>Runs statements. What is interpolated into one becomes a parameter, never text, and each is prepared once.</summary>
internal sealed class Sql(SqliteConnection connection) : IDisposable
{
    private readonly Dictionary<string, SqliteCommand> _prepared = [];

    /// <summary>How many rows have been changed since the start. To ask costs nothing.</summary>
    public long Changes => raw.sqlite3_total_changes(connection.Handle);

    /// <summary>Answers how many rows were changed.</summary>
    public int Run(FormattableString statement) => Bind(statement).ExecuteNonQuery();

    /// <summary>The first column of the first row as a number; 0 if there is none.</summary>
    public long Number(FormattableString query) => Bind(query).ExecuteScalar() as long? ?? 0;

    public string? Text(FormattableString query) => Bind(query).ExecuteScalar() as string;

    public byte[]? Bytes(FormattableString query) => Bind(query).ExecuteScalar() as byte[];

    public T? First<T>(FormattableString query, Func<Row, T> read)
        where T : class
    {
        using var reader = Bind(query).ExecuteReader();
        return reader.Read() ? read(new Row(reader)) : null;
    }

    public List<T> List<T>(FormattableString query, Func<Row, T> read)
    {
        using var reader = Bind(query).ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
        {
            rows.Add(read(new Row(reader)));
        }

        return rows;
    }

    public void Dispose()
    {
        foreach (var command in _prepared.Values)
        {
            command.Dispose();
        }
    }

    private SqliteCommand Bind(FormattableString statement)
    {
        if (!_prepared.TryGetValue(statement.Format, out var command))
        {
            var names = Enumerable.Range(0, statement.ArgumentCount).Select(index => $"$p{index}").ToArray();
            command = _prepared[statement.Format] = connection.CreateCommand();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, statement.Format, names);
            command.Parameters.AddRange(names.Select(name => new SqliteParameter { ParameterName = name }));
        }

        for (var index = 0; index < statement.ArgumentCount; index++)
        {
            command.Parameters[index].Value = statement.GetArgument(index) switch
            {
                null => DBNull.Value,
                DateTime time => time.Ticks,
                Enum named => named.ToString(),
                var value => value,
            };
        }

        return command;
    }
}
