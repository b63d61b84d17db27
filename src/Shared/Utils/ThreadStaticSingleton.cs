namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>One instance for each thread, made on its first use there.</summary>
public static class ThreadStaticSingleton<T>
    where T : class, new()
{
    [field: ThreadStatic]
    public static T Instance => field ??= new();
}
