using Engine.Rendering;

namespace Content.Lighting;

/// <summary>The glows in the air around a level's lamps, room by room.</summary>
internal static class LevelHalos
{
    private const int TextureSize = 64;

    public static void AddTo(LevelLighting level, IEnumerable<Lamp> lamps)
    {
        var glow = new Material("Halo", Shaders.Additive) { Albedo = Paint() };
        foreach (var room in lamps.Where(lamp => lamp.Halo > 0).GroupBy(lamp => level.NearestRoom(lamp.Position)))
        {
            Halo[] halos = [.. room.Select(lamp => new Halo(lamp.Position, lamp.Halo, lamp.Color.WithAlpha(0.45f)))];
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

    /// <summary>A bright core and a long, faint skirt; colour and opacity each carry a part, so that the skirt has no steps.</summary>
    private static Texture Paint()
    {
        var texture = new Texture(TextureSize, TextureSize) { Name = "Halo", Repeats = false };
        for (var i = 0; i < texture.Pixels.Length; i++)
        {
            var squared = (
                new Vector2(i % TextureSize, i / TextureSize) / (TextureSize - 1) * 2 - Vector2.One
            ).LengthSquared();
            var strength = MathF.Pow(Math.Max(0, 1 - squared), 2) / (1 + 24 * squared);
            texture.Pixels[i] = Color32.From(new Vector4(MathF.Pow(strength, 1 / 3.2f)));
        }

        return texture;
    }
}
