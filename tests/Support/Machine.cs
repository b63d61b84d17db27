namespace Support;

public static class Machine
{
    /// <summary>How long a test waits for other threads, sockets and disks, which a busy machine may hold up.</summary>
    public static TimeSpan Patience { get; } = TimeSpan.FromMinutes(3);
}
