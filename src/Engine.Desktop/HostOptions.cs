namespace Engine.Desktop;

public sealed record HostOptions
{
    public string Title { get; init; } = "Vornak";

    /// <summary>The picture in pixels; null for a window that suits the display, or 1280x720 offscreen.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>Needs no display and makes no sound; pictures come out as in a window.</summary>
    public bool IsOffscreen { get; init; }

    public bool IsMuted { get; init; }

    /// <summary>Who draws, in this order.</summary>
    public IReadOnlyList<DrawerFactory> Drawers { get; init; } = Desktop.Drawers.Standard;
}
