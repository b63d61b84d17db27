using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;

namespace Services.Storage;

/// <summary>
/// The SQLite file and the one thread that works on it. Each piece of work is all or nothing; those that waited side
/// by side share one trip to the disk, and none is reported done before it is there.
/// </summary>
internal sealed class Database : IDisposable
{
    private const int LargestBatch = 128;

    private readonly BlockingCollection<IWork> _waiting = [];
    private readonly SqliteConnection _connection;
    private readonly Sql _sql;
    private readonly Thread _thread;

    /// <param name="file">Null for a database in memory.</param>
    public Database(string? file)
    {
        var source = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false };
        _connection = new SqliteConnection(source.ToString());
        _sql = new Sql(_connection);
        try
        {
            _connection.Open();
            if (file is not null && !OperatingSystem.IsWindows() && new FileInfo(file).Length == 0)
            {
                // It will hold the guests' device ids, which are their passwords.
                File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
            }

            Schema.BringUpToDate(_connection);
        }
        catch (Exception cause) when (cause is SqliteException or InvalidDataException)
        {
            _connection.Dispose();
            throw new ServicesException(
                $"The accounts in {file} cannot be opened, and are left as they are. {cause.Message}",
                cause
            );
        }

        _thread = new Thread(Serve) { Name = "Database", IsBackground = true };
        _thread.Start();
    }

    private interface IWork
    {
        bool TryRun(Sql sql);

        void Finish(Exception? commitFailure);
    }

    private bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(_connection.Handle) == 0;

    /// <summary>Keeps other programs off the file until the result is disposed or the process ends.</summary>
    public static FileStream Claim(string file)
    {
        var folder = Path.GetDirectoryName(Path.GetFullPath(file))!;
        var claim = $"{file}.lock";
        try
        {
            Directory.CreateDirectory(folder);
            return new FileStream(claim, FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);
        }
        catch (IOException cause) when (File.Exists(claim))
        {
            throw new ServicesException(
                $"Vornak is already running with the data folder {folder}. Close it, or choose another folder with --data.",
                cause
            );
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new ServicesException($"The data folder {folder} cannot be written to. {cause.Message}", cause);
        }
    }

    public Task<T> RunAsync<T>(Func<Sql, T> action)
    {
        var work = new Work<T>(action);
        _waiting.Add(work);
        return work.Task;
    }

    public void Dispose()
    {
        _waiting.CompleteAdding();
        _thread.Join();
        _sql.Dispose();
        _connection.Dispose();
    }

    private void Serve()
    {
        var batch = new List<IWork>();
        foreach (var first in _waiting.GetConsumingEnumerable())
        {
            batch.Add(first);
            while (batch.Count < LargestBatch && _waiting.TryTake(out var next))
            {
                batch.Add(next);
            }

            var failure = Commit(batch);
            batch.ForEach(work => work.Finish(failure));
            batch.Clear();
        }
    }

    private SqliteException? Commit(List<IWork> batch)
    {
        try
        {
            if (IsInTransaction)
            {
                // Left over from a batch that the disk refused.
                _sql.Run($"ROLLBACK");
            }

            _sql.Run($"BEGIN");
            foreach (var work in batch)
            {
                _sql.Run($"SAVEPOINT work");
                if (!work.TryRun(_sql))
                {
                    _sql.Run($"ROLLBACK TO work");
                }

                _sql.Run($"RELEASE work");
            }

            _sql.Run($"COMMIT");
            return null;
        }
        catch (SqliteException failure)
        {
            return failure;
        }
    }

    private sealed class Work<T>(Func<Sql, T> action)
        : TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously),
            IWork
    {
        private T? _result;
        private Exception? _failure;

        public bool TryRun(Sql sql)
        {
            try
            {
                _result = action(sql);
                return true;
            }
            catch (Exception failure)
            {
                _failure = failure;
                return false;
            }
        }

        public void Finish(Exception? commitFailure)
        {
            if ((commitFailure ?? _failure) is { } failure)
            {
                SetException(failure);
            }
            else
            {
                SetResult(_result!);
            }
        }
    }
}
