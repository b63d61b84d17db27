namespace Engine.Desktop;

/// <summary>A PNG file to be written when a run is so many seconds old.</summary>
public readonly record struct PictureRequest(string File, double Seconds);

/// <summary>What is to happen in a run. With pictures, every frame lasts one tick, so that they come out the same.</summary>
public sealed record RunPlan
{
    public IReadOnlyList<PictureRequest> Pictures { get; init; } = [];

    /// <summary>When the run ends by itself; null for after the last picture, or else never.</summary>
    public double? Seconds { get; init; }

    /// <summary>Keeps fixed steps from outrunning disks and servers, which work in real time.</summary>
    public bool KeepsToRealTime { get; init; } = true;
}
