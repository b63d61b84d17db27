using Engine.Injection;
using Engine.Net;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Marks a stretch of a match in the logs of all peers of a development build, to line up a profile with.</summary>
public sealed partial class CpuProfilerInstance : SimulationBehaviour
{
    [Inject]
    private ILogger _logger = null!;

    [Rpc(nameof(OnStart))]
    public static partial void RPC_StartServerProfile(NetworkRunner runner);

    [Rpc(nameof(OnStop))]
    public static partial void RPC_StopServerProfile(NetworkRunner runner);

    private static void OnStart(NetworkRunner runner) => Mark(runner, "Started Profiling on Server");

    private static void OnStop(NetworkRunner runner) => Mark(runner, "Stopped Profiling on Server");

    private static void Mark(NetworkRunner runner, string message)
    {
        if (runner.Application.Device.IsDevelopmentBuild)
        {
            runner.Application.Scenes.FindFirst<CpuProfilerInstance>()?._logger.LogInformation(message);
        }
    }
}
