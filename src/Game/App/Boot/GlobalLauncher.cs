using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.App;

public enum BootMode
{
    None = 0,
    Client = 1,
    DedicatedServer = 2,
}

/// <summary>Starts the routine that this build is for. The lazy resolver knows the global state by this type.</summary>
public sealed class GlobalLauncher(GlobalStateMachine globalStateMachine, ILogger logger)
{
    public static BootMode GetScriptingDefinedBootMode() => BootMode.Client;

    public Task Boot() => Boot(GetScriptingDefinedBootMode());

    internal Task Boot(BootMode mode)
    {
        logger.LogInformation("Booting as {0}", mode);
        return mode switch
        {
            BootMode.Client => globalStateMachine.BootClientAsync(),
            BootMode.DedicatedServer => globalStateMachine.BootDedicatedServerAsync(),
            _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, "No such way to boot."),
        };
    }
}
