using Engine.Device;
using Support;

namespace Gallery;

internal static class StageServices
{
    /// <summary>
    /// Services of its own, which know nobody. With a data folder that has been used before, the game would ask whether the
    /// player really wants another account, and wait.
    /// </summary>
    public static TestServices StartServices(this Stage stage)
    {
        stage.Application.Credentials.Delete("DeviceId");
        var services = new TestServices();
        services.Serve(stage.Application);
        return services;
    }
}
