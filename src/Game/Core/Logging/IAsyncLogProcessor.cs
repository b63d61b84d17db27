namespace RadazUvodarIderezi.Scripts.App;

/// <summary>A sink of the logger. It gets every entry of every level, on the thread that logged it.</summary>
public interface IAsyncLogProcessor : IAsyncDisposable
{
    void Post(LogEntry entry);
}
