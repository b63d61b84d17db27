using Engine.Mathematics;
using Engine.Rendering;

namespace Content.Lighting;

/// <summary>The glows in the air around a level's lamps and the beams below them, room by room.</summary>
internal static class LevelHalos
{
    private const int TextureSize = 64;
    private const float BallStrength = 0.45f;
    private const float BeamStrength = 0.4f;

    /// <summary>The width of a beam at its lamp, for one at its end.</summary>
    private const float BeamWidth = 0.2f;

    public static void AddTo(LevelLighting level, IEnumerable<Lamp> lamps)
    {
        var glow = new Material("Halo", Shaders.Additive) { Albedo = Paint() };
        foreach (
            var room in lamps
                .Where(lamp => lamp.Halo > 0 || lamp.Beam > 0)
                .GroupBy(lamp => level.NearestRoom(lamp.Position))
        )
        {
            Halo[] halos = [.. room.SelectMany(Of)];
            level
                .SceneObject.AddChild("Halos")
                .Add(
                    new HaloRenderer
                    {
                        Halos = halos,
                        SharedMaterial = glow,
                        RoomIndex = room.Key,
                    }
                );
        }
    }

    private static IEnumerable<Halo> Of(Lamp lamp)
    {
        if (lamp.Halo > 0)
        {
            yield return new Halo(lamp.Position, lamp.Halo, lamp.Color.WithAlpha(BallStrength))
            {
                Part = new Rect(0, 0, 0.5f, 1),
            };
        }

        if (lamp.Beam > 0)
        {
            var width = lamp.Beam * MathF.Tan(float.DegreesToRadians(Math.Min(lamp.SpotAngle, 50)) / 2);
            yield return new Halo(lamp.Position, width, lamp.Color.WithAlpha(BeamStrength))
            {
                Beam = lamp.Direction.Normalized * lamp.Beam,
                Part = new Rect(0.5f, 0, 0.5f, 1),
            };
        }
    }

    /// <summary>A ball beside a beam; colour and opacity each carry a part, so that their skirts have no steps.</summary>
    private static Texture Paint()
    {
        var texture = new Texture(2 * TextureSize, TextureSize) { Name = "Halo", Repeats = false };
        for (var y = 0; y < TextureSize; y++)
        {
            for (var x = 0; x < TextureSize; x++)
            {
                var at = new Vector2(x, y) / (TextureSize - 1);
                texture[x, y] = Shown(Ball(at * 2 - Vector2.One));
                texture[TextureSize + x, y] = Shown(Beam(at.X * 2 - 1, at.Y));
            }
        }

        return texture;

        static Color32 Shown(float strength) => Color32.From(new Vector4(MathF.Pow(strength, 1 / 3.2f)));
    }

    /// <summary>A bright core and a long, faint skirt.</summary>
    private static float Ball(Vector2 at)
    {
        var squared = at.LengthSquared();
        return MathF.Pow(Math.Max(0, 1 - squared), 2) / (1 + 24 * squared);
    }

    /// <summary>Light that spreads and thins out on its way.</summary>
    private static float Beam(float aside, float along)
    {
        var width = float.Lerp(BeamWidth, 1, along);
        var across = Math.Max(0, 1 - aside * aside / (width * width));
        return across * across * MathF.Pow(1 - along, 1.3f) * Math.Min(1, along * 12) * MathF.Sqrt(BeamWidth / width);
    }
}
