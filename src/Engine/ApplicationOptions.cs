using Engine.Device;
using Engine.Diagnostics;

namespace Engine;

/// <summary>What an application is told about the world outside. The defaults touch no file and print nothing.</summary>
public sealed record ApplicationOptions
{
    public DeviceInfo Device { get; init; } = new();
    public EngineLog Log { get; init; } = new();
    public int RandomSeed { get; init; } = Random.Shared.Next();

    /// <summary>The date at the first frame; from there it moves with the frames.</summary>
    public DateTimeOffset StartTime { get; init; } = DateTimeOffset.UtcNow;
}
