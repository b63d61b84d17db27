using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Where a profiling build starts and stops its profiler. No other build does anything here.</summary>
public static class CpuProfilerUtils
{
    public static void StartProfiling(ILogger logger) { }

    public static void StopProfiling(ILogger? logger = null) { }
}
