namespace Content.Levels;

/// <summary>
/// Something that hangs on a wall, which is at z = 0, its middle at x = 0 and the floor at y = 0. The fit's height is the
/// wall's, and its style the room's.
/// </summary>
/// <param name="Low">Where on the wall it begins, and <paramref name="High"/> where it ends.</param>
internal sealed record WallThing(float Width, float Low, float High, Action<LevelBuilder, Fit> Draw)
{
    /// <summary>A room has one of it at most, as all look alike.</summary>
    public bool IsSingle { get; init; }
}
