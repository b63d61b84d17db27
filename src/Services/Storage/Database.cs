using System.Diagnostics;
using System.Net;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Services.Storage;

/// <summary>
/// The SQLite file and the one thread that works on it. Each piece of work is all or nothing; those that waited side
/// by side share one trip to the disk, and none is reported done before it is there.
/// </summary>
internal sealed class Database : IDisposable
{
    private static readonly TimeSpan LongestBatch = TimeSpan.FromMilliseconds(10);

    private readonly Turns<IPAddress, IWork> _waiting = new();
    private readonly SqliteConnection _connection;
    private readonly Sql _sql;
    private readonly Thread _thread;
    private readonly SpareCopy? _spareCopy;
    private readonly Action<string, Exception> _logFailure;

    /// <param name="file">Null for a database in memory.</param>
    /// <exception cref="DamagedAccountsException">The file is not what these services have written.</exception>
    /// <exception cref="ServicesException">It cannot be opened for another reason.</exception>
    public Database(string? file, Action<string, Exception> logFailure)
    {
        _spareCopy = file is null ? null : new SpareCopy(file);
        _logFailure = logFailure;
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

            if (_sql.Number($"PRAGMA user_version") == 0 && _spareCopy?.FindTime() is not null)
            {
                throw new InvalidDataException("The file is empty or gone.");
            }

            Schema.Check(_connection);
            Schema.BringUpToDate(_connection);
        }
        catch (Exception cause)
            when (cause
                    is InvalidDataException
                        or SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB }
            )
        {
            Close();
            throw new DamagedAccountsException(file!, cause);
        }
        catch (SqliteException cause) when (cause.SqliteErrorCode == raw.SQLITE_FULL)
        {
            Close();
            throw new ServicesException($"There is no room for the accounts in {file}. Make some on that disk.", cause);
        }
        catch (Exception cause) when (cause is SqliteException or NotSupportedException)
        {
            Close();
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

    /// <param name="caller">Each address has its turn, however much another wants.</param>
    /// <param name="action">Runs on the database's thread.</param>
    public Task<T> RunAsync<T>(IPAddress caller, Func<Sql, T> action)
    {
        var work = new Work<T>(action);
        _waiting.Add(caller, work);
        return work.Task;
    }

    public void Dispose()
    {
        _waiting.Close();
        _thread.Join();
        Close();
    }

    private void Close()
    {
        _sql.Dispose();
        _connection.Dispose();
    }

    private void Serve()
    {
        var batch = new List<IWork>();
        while (_waiting.TryTake(out var first, waits: true))
        {
            batch.Add(first);
            var failure = Commit(batch);
            batch.ForEach(work => work.Finish(failure));
            batch.Clear();
            if (_spareCopy?.IsDue == true)
            {
                MakeSpareCopy();
            }
        }

        if (_sql.Number($"SELECT total_changes()") > 0)
        {
            MakeSpareCopy();
        }
    }

    private void MakeSpareCopy()
    {
        try
        {
            _spareCopy?.Make(_sql);
        }
        catch (Exception problem) when (problem is SqliteException or IOException or UnauthorizedAccessException)
        {
            _logFailure("The accounts could not be copied; the copy that was made before stays.", problem);
        }
    }

    /// <summary>Does what has been begun with, and what waits beside it, for one trip to the disk.</summary>
    private SqliteException? Commit(List<IWork> batch)
    {
        var start = Stopwatch.GetTimestamp();
        try
        {
            if (IsInTransaction)
            {
                // Left over from a batch that the disk refused.
                _sql.Run($"ROLLBACK");
            }

            _sql.Run($"BEGIN");
            do
            {
                _sql.Run($"SAVEPOINT work");
                if (!batch[^1].TryRun(_sql))
                {
                    _sql.Run($"ROLLBACK TO work");
                }

                _sql.Run($"RELEASE work");
            } while (Stopwatch.GetElapsedTime(start) < LongestBatch && TryAddTo(batch));

            _waiting.EndTurn();
            _sql.Run($"COMMIT");
            return null;
        }
        catch (SqliteException failure)
        {
            return failure;
        }
    }

    private bool TryAddTo(List<IWork> batch)
    {
        var isAny = _waiting.TryTake(out var next, waits: false);
        if (isAny)
        {
            batch.Add(next!);
        }

        return isAny;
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
