using Engine;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace Legacy.Arcade.Match;

/// <summary>Where a shot ends. The server decides by it, and clients show the same.</summary>
internal static class Ballistics
{
    public const float Range = 60;

    private const float BodyRadius = 0.4f;
    private const float AboveEyes = 0.25f;
    private const float HeadHeight = 0.15f;

    /// <summary>The first opponent on a line, or the wall before which it ends.</summary>
    public static Impact Trace(IEnumerable<IFigure> figures, ArcadeSide shooter, Vector3 from, Vector3 way)
    {
        var physics = Application.Current.Physics;
        var impact = physics.Raycast(from, way, Range, LayerMask.All, out var wall)
            ? new Impact(wall.Point, wall.Distance, null, wall)
            : new Impact(from + way * Range, Range, null, null);
        foreach (var figure in figures)
        {
            if (figure.Side == shooter || figure.IsDown)
            {
                continue;
            }

            // Seen from above a body is a disc, in the middle of which the shot is nearest to it.
            var (feet, flat) = (figure.Feet - from, way.Flat);
            var distance = Vector3.Dot(feet, flat) / MathF.Max(flat.LengthSquared(), 1e-6f);
            var miss = way * distance - feet;
            if (
                distance > 0
                && distance < impact.Distance
                && new Vector2(miss.X, miss.Z).Length() < BodyRadius
                && miss.Y > 0
                && miss.Y < figure.Eyes.Y - figure.Feet.Y + AboveEyes
            )
            {
                impact = new(from + way * distance, distance, figure, null);
            }
        }

        return impact;
    }

    /// <summary>Whether nothing solid is between two places.</summary>
    public static bool IsInSight(Vector3 from, Vector3 to) =>
        !Application.Current.Physics.Linecast(from, to, LayerMask.All);

    /// <summary>Turns a way by up to so many degrees.</summary>
    public static Vector3 Spread(Vector3 way, float degrees)
    {
        var tangent = MathF.Tan(float.DegreesToRadians(degrees));
        return (way + Application.Current.Random.InsideUnitSphere() * tangent).Normalized;
    }

    public readonly record struct Impact(Vector3 Place, float Distance, IFigure? Victim, RaycastHit? Wall)
    {
        public bool IsHead => Victim is { } victim && Place.Y > victim.Eyes.Y - HeadHeight;
    }
}
