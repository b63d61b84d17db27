using Engine.Files;
using Microsoft.Data.Sqlite;

namespace Services.Storage;

/// <summary>A copy of the accounts beside them, for the day when they are damaged.</summary>
internal sealed class SpareCopy(string accounts)
{
    private static readonly TimeSpan Interval = TimeSpan.FromDays(1);

    private readonly string _file = $"{accounts}.copy";
    private DateTime _madeOrTriedAt = File.GetLastWriteTimeUtc($"{accounts}.copy");

    public bool IsDue => DateTime.UtcNow - _madeOrTriedAt > Interval;

    /// <summary>When it was made; null if there is none that can be used.</summary>
    public DateTime? FindTime()
    {
        if (!File.Exists(_file))
        {
            return null;
        }

        var source = new SqliteConnectionStringBuilder
        {
            DataSource = _file,
            Mode = SqliteOpenMode.ReadOnly,
            Pooling = false,
        };
        using var connection = new SqliteConnection(source.ToString());
        try
        {
            connection.Open();
            Schema.Check(connection);
            return File.GetLastWriteTimeUtc(_file);
        }
        catch (Exception problem) when (problem is SqliteException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Reads every account, so a damage that has come since the start fails it and leaves the older copy.</summary>
    public void Make(Sql sql)
    {
        _madeOrTriedAt = DateTime.UtcNow;
        AtomicFile.Write(_file, draft => sql.Run($"VACUUM INTO {draft}"), ownerOnly: true);
    }

    /// <summary>Puts the copy in the accounts' place, or nothing if it cannot be used. The damaged file stays beside it.</summary>
    public void Restore()
    {
        var isUsable = FindTime() is not null;
        foreach (var part in (string[])["", "-wal"])
        {
            if (File.Exists(accounts + part))
            {
                File.Move(accounts + part, $"{accounts}.damaged{part}", overwrite: true);
            }
        }

        if (isUsable)
        {
            AtomicFile.Write(accounts, draft => File.Copy(_file, draft, overwrite: true), ownerOnly: true);
        }
    }
}
