using Content.Materials;
using Engine.Mathematics;

namespace Content.Lighting;

/// <summary>
/// What years leave on walls and floors: blotches, runs of water, and dirt where mops and brushes do not reach. It lies over
/// the baked light, so a frame pays nothing for it, and it never repeats as a texture does.
/// </summary>
internal static class Patina
{
    private const float FootHeight = 0.9f;
    private const float HeadHeight = 0.7f;

    /// <summary>What soil takes of each colour: it is brown.</summary>
    private static readonly Vector3 Soil = new(0.85f, 1, 1.15f);

    public static Arrival[] Over(Arrival[] light, Sample[] samples, List<RoomPlan> rooms)
    {
        var result = new Arrival[light.Length];
        Parallel.For(0, light.Length, index => result[index] = Over(light[index], samples[index], rooms));
        return result;
    }

    private static Arrival Over(in Arrival light, in Sample sample, List<RoomPlan> rooms)
    {
        var (place, room) = (sample.Position, rooms[sample.Room].Bounds);
        var blotches = 0.6f * Blotches(place / 1.9f) + 0.4f * Blotches(place / 0.7f);
        var soil = 0.2f * (blotches - 0.5f);
        if (MathF.Abs(sample.Normal.Y) < 0.5f)
        {
            var (foot, head) = (
                Scalars.Clamp01(1 - (place.Y - room.Min.Y) / FootHeight),
                Scalars.Clamp01(1 - (room.Max.Y - place.Y) / HeadHeight)
            );
            var runs = Blotches(place * new Vector3(2.7f, 0.35f, 2.7f));
            soil +=
                (0.3f * foot * foot + 0.2f * head * head) * blotches + 0.2f * Scalars.SmoothStep(0.58f, 0.95f, runs);
        }

        return light with
        {
            Light = light.Light * (Vector3.One - soil * Soil),
        };
    }

    private static float Blotches(Vector3 at)
    {
        var corner = new Vector3(MathF.Floor(at.X), MathF.Floor(at.Y), MathF.Floor(at.Z));
        var within = at - corner;
        var ease = within * within * (new Vector3(3) - 2 * within);
        var (x, y, z) = ((int)corner.X, (int)corner.Y, (int)corner.Z);
        return float.Lerp(Layer(z), Layer(z + 1), ease.Z);

        float Layer(int depth) =>
            float.Lerp(
                float.Lerp(Noise.Hash(x, y, depth), Noise.Hash(x + 1, y, depth), ease.X),
                float.Lerp(Noise.Hash(x, y + 1, depth), Noise.Hash(x + 1, y + 1, depth), ease.X),
                ease.Y
            );
    }
}
