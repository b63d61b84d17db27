using Content.Geometry;

namespace Content.Levels;

/// <summary>Sections of mouldings, as (out from the wall, up).</summary>
internal static class Profiles
{
    public static Vector2[] Skirting(float height) => Sized(height, 0, 0, 0.16f, 0, 0.16f, 0.85f, 0.06f, 1, 0, 1);

    public static Vector2[] Rail(float height) => Sized(height, 0, 0, 0.45f, 0.25f, 0.6f, 0.8f, 0.4f, 1, 0, 1);

    /// <summary>Three steps outwards.</summary>
    public static Vector2[] Cornice(float height) =>
        Sized(height, 0, 0, 0.15f, 0, 0.15f, 0.3f, 0.4f, 0.42f, 0.4f, 0.62f, 0.75f, 0.78f, 0.75f, 1, 0, 1);

    /// <summary>Of a frame, as (outwards from what it frames, out from the wall).</summary>
    public static Vector2[] Casing(float width) =>
        Sized(width, -0.03f, 0, -0.03f, 0.14f, 0.4f, 0.14f, 0.5f, 0.26f, 0.9f, 0.3f, 1, 0.22f, 1, 0);

    private static Vector2[] Sized(float size, params float[] coordinates) =>
        Array.ConvertAll(Outlines.Of(coordinates), point => point * size);
}
