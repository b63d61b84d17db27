using System.Runtime.CompilerServices;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Marks the body of a method for a profiler. Profiling is off, so a scope records nothing and costs nothing.</summary>
public static class ProfilerUtils
{
    public static Scope AutoProfileScope<T>(T parent, [CallerMemberName] string callerMemberName = "") => default;

    public readonly struct Scope : IDisposable
    {
        public void Dispose() { }
    }
}
