namespace Support;

public static class Machine
{
    /// <summary>How long a test waits for other threads, sockets and disks. Only a failure takes so long; a busy machine is slow.</summary>
    public static TimeSpan Patience { get; } = TimeSpan.FromMinutes(3);
}
